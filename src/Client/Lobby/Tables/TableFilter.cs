namespace Vell.Client;

/// <summary>Which tables the list shows, and in what order.</summary>
readonly record struct TableFilter(bool HideEmpty, bool HideFull)
{
    public List<RoomItemInfo> AtStake(IEnumerable<RoomItemInfo> tables, StakeItem? level) =>
        [.. Sorted(tables.Where(table => table.MinBuy == level?.MinBuy))];

    /// <summary>All stakes, with a header before each game.</summary>
    public List<RoomItemInfo> ByGame(IEnumerable<RoomItemInfo> tables) =>
        [.. Sorted(tables).GroupBy(table => table.Mode).SelectMany(game => game.Prepend(new() { isRoomListMarker = true, Mode = game.Key }))];

    IEnumerable<RoomItemInfo> Sorted(IEnumerable<RoomItemInfo> tables) =>
        tables.Where(Admits).OrderBy(table => table.Mode).ThenByDescending(table => table.SmallBlind);

    bool Admits(RoomItemInfo table) => !(HideEmpty && table.SitsFilled == 0) && !(HideFull && table.SitsFilled >= table.MaxPlayers);
}
