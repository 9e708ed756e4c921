namespace Vell.Client;

/// <summary>Where the stake slider starts: at first by the player's chips, then at the highest busy table that does not risk too many of them.</summary>
public sealed class StakeAdvisor
{
    const int ComfortableBuyIns = 10, FreshSeconds = 60;

    readonly Dictionary<PokerMode, (long lastUpdated, RoomItemInfo? Table)> _playersInRoomDic = [];

    public static bool IsComfortable(StakeItem level) => Values.MyInfo.Chip / ComfortableBuyIns >= level.MinBuy;

    public static int ByChips(IReadOnlyList<StakeItem> levels) => LastOrFirst(levels, IsComfortable);

    /// <summary>None when the mode's tables have to be asked for.</summary>
    public int? ByTables(PokerMode mode, IReadOnlyList<StakeItem> levels) =>
        _playersInRoomDic.GetValueOrDefault(mode) is (var updated, { } table) && Math.Abs(Use.GetTime - updated) < FreshSeconds
        && IsSafe(table)
            ? LastOrFirst(levels, level => level.Stake.SequenceEqual(table.Stake))
            : null;

    /// <summary>Tells whether the player could join a game at any of these tables of one mode.</summary>
    public bool Learn(List<RoomItemInfo> tables)
    {
        if (tables is not [{ Mode: var mode }, ..]) return false;
        var best = tables.Where(table => table.SitsFilled > 0 && IsSafe(table)).MaxBy(table => table.SmallBlind);
        _playersInRoomDic[mode] = (Use.GetTime, best);
        return best is not null;
    }

    static bool IsSafe(RoomItemInfo table) => table.MinBuy <= HouseRules.ChipsToRisk(Values.MyInfo.Chip);

    static int LastOrFirst(IReadOnlyList<StakeItem> levels, Func<StakeItem, bool> fits) => levels.Index().LastOrDefault(level => fits(level.Item)).Index;
}
