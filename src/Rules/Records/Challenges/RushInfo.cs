namespace Vell.Rules;

/// <summary>The player's rush pass. Levels count from 1.</summary>
public sealed class RushInfo
{
    [JsonPropertyName("ex")] public long Expire { get; set; }
    [JsonPropertyName("t")] public long TimeLeft { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }

    /// <summary>Points gathered toward the next level.</summary>
    [JsonPropertyName("c")] public long Current { get; set; }

    /// <summary>Points that the next level needs.</summary>
    [JsonPropertyName("e")] public long End { get; set; } = 25;

    /// <summary>The highest level claimed on the free track.</summary>
    [JsonPropertyName("f")] public int Free { get; set; }

    /// <summary>The highest level claimed on the premium track.</summary>
    [JsonPropertyName("p")] public int Premium { get; set; }

    /// <summary>The premium pass is bought.</summary>
    [JsonPropertyName("a")] public bool IsActive { get; set; }

    [JsonPropertyName("o")] public string ProductId { get; set; } = "";
    [JsonPropertyName("pc")] public long ProductChip { get; set; }
    [JsonPropertyName("pg")] public long ProductGold { get; set; }
    [JsonPropertyName("tp")] public long TotalPrize { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("s")] public long StartChip { get; set; }
    [JsonPropertyName("vr")] public double VipRatio { get; set; }
    [JsonPropertyName("lr")] public double LeagueRatio { get; set; }
    [JsonPropertyName("sg")] public int Segment { get; set; }

    public static long Premium_Chip(int level, RushInfo pass) => PaysGold(level) ? 0 : level * pass.StartChip;

    public static long Premium_Gold(int level, long gold) => PaysGold(level) ? gold : 0;

    public static long Free_Chip(int level, Rush rules) => PaysGold(level) || level % 2 != 0 ? 0 : level * rules.Free_Chip;

    public static long Free_Gold(int level) => PaysGold(level) ? level / 10 : 0;

    public static long Point(int level, Rush rules) => (int)(rules.NextPoint[0] * level * rules.NextPoint[1]);

    /// <summary>The product id under which a level's side products are listed; the status is "_Free" or "_Premium".</summary>
    public static string SideProductId(int level, int segment, string status) => $"rushpass_{segment}_{level}{status}";

    /// <summary>The row of one level, its side products looked up by their product id.</summary>
    public static RushPassItemModel RushModel(int level, RushInfo pass, Rush rules, Func<string, SideProductModel> sideProducts)
    {
        var free = sideProducts(SideProductId(level, pass.Segment, "_Free"));
        var premium = sideProducts(SideProductId(level, pass.Segment, "_Premium"));
        var hasFreeReward = level >= 2 && (Free_Chip(level, rules) > 0 || Free_Gold(level) > 0);
        return new()
        {
            ItemId = level,
            fillAmount = level <= pass.Level ? 1 : level == pass.Level + 1 && pass.End > 0 ? (float)pass.Current / pass.End : 0,
            Premium_Chip = Premium_Chip(level, pass),
            Premium_Gold = Premium_Gold(level, pass.ProductGold),
            Free_Chip = Free_Chip(level, rules),
            Free_Gold = Free_Gold(level),
            IsCollectable = level <= pass.Level && ((hasFreeReward && pass.Free < level) || (pass.IsActive && pass.Premium < level)),
            FreeAlbumPackItem = free.AlbumPack,
            PremiumAlbumPackItem = premium.AlbumPack,
            FreeBooster = free.Boost,
            PremiumBooster = premium.Boost,
        };
    }

    /// <summary>How many rewards wait to be claimed: every second level on the free track, every level on the premium one.</summary>
    public int CollectableBonus(Rush rules)
    {
        var free = Free <= rules.JackpotLevel ? Level / 2 - Free / 2 : 0;
        var premium = IsActive && Premium <= rules.JackpotLevel ? Level - Premium : 0;
        return Math.Max(free, 0) + Math.Max(premium, 0);
    }

    static bool PaysGold(int level) => level % 10 == 0;
}
