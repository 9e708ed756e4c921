namespace Vell.Client;

/// <summary>How tables and stake levels are called on the screen.</summary>
static class TableNames
{
    static readonly string[] Cities = ["Rio", "Macau", "London", "Dubai", "Vegas"];
    static readonly (string Rank, string Glow)[] EliteRanks =
        [("Pro", "Green"), ("Expert", "Red"), ("Champion", "Blue"), ("Master", "Orange"), ("Legend", "Purple")];

    /// <summary>Where the sit-and-go of a stake level is played.</summary>
    public static string City(int level) => Cities.ElementAtOrDefault(level) is { } city ? Use.ToListedName(city) : "";

    /// <summary>As markup: a sit-and-go is named after its city, and an elite table's rank glows.</summary>
    public static string Of(string tableName, PokerMode mode)
    {
        var name = Markup.Literal(tableName);
        foreach (var (city, group) in Cities.Zip(Values.GroupNames))
        {
            if (mode.IsTournaments() && name.StartsWith(group, StringComparison.Ordinal)) return name.Replace(group, Use.ToListedName(city));
        }
        return WithStakes(name);
    }

    /// <summary>A name that begins with a stake group, with that in the player's language, and an elite one in its glowing letters.</summary>
    public static string WithStakes(string name)
    {
        foreach (var (rank, glow) in EliteRanks)
        {
            if (name.StartsWith($"ELITE-{rank}", StringComparison.Ordinal))
                return name.Replace(
                    $"ELITE-{rank}",
                    $"<font=\"BebasNeue Book SDF\" material=\"BebasNeue Book {glow} Glow SDF\">{Use.ToListedName($"ELITE {rank}")}</font> ");
        }
        return Values.GroupNames.FirstOrDefault(group => name == group || name.StartsWith(group + " ", StringComparison.Ordinal)) is { } stone
            ? Use.ToListedName(stone) + name[stone.Length..]
            : name;
    }

    /// <summary>The game that a king's table plays.</summary>
    public static string? KingLabel(PokerMode mode) => mode switch
    {
        PokerMode.KingOfTable => "HOLDEM",
        PokerMode.KingVellRoyal => "VELL ROYAL",
        PokerMode.KingRoyal => "ROYAL",
        PokerMode.KingVell => "VELL",
        _ => null,
    };

    /// <summary>What a host of this VIP level gets back of the rake. The top level's share is a secret of those who have it.</summary>
    public static string HostShare(int vipLevel)
    {
        if (vipLevel == HouseRules.TopVipLevel && Values.MyInfo.VipInfo.VipLevel < vipLevel) return "??";
        return Use.ToPercentText(Math.Round(Values.SettingsOrDefaults.Config.Ratios.RakeShare(vipLevel), 4));
    }
}
