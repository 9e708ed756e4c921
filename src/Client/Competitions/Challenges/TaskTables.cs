namespace Vell.Client;

/// <summary>Which table a task sends the player to.</summary>
public static class TaskTables
{
    /// <summary>A table is comfortable when the player has this many of its least buy-ins.</summary>
    const int BuyInsInHand = 5;

    /// <summary>The open table counts for the task, is playing, and has a seat.</summary>
    public static bool MayStay(Challenge task, GameMode game, RoomInfo? here, List<RoomItemInfo> tables) =>
        here is not null && here.Mode == game.Mode && here.GroupId >= task.GroupId
        && tables.Find(table => table.RoomId == here.RoomId) is { } listed
        && listed.SitsFilled >= here.StartPlayers && listed.SitsFilled < listed.MaxPlayers;

    /// <summary>
    /// The dearest table with a free seat and company that the player can afford, else the dearest of any kind. Where one that counts for the task
    /// risks only a fifth of the chips, the dearer ones are passed over.
    /// </summary>
    public static RoomItemInfo? Choose(Challenge task, GameMode game, List<RoomItemInfo> tables, long chips)
    {
        var dearestFirst = tables.OrderByDescending(table => table.MinBuy).ToList();
        var least = game.Stakes.Find(level => level.GroupId >= task.GroupId);
        var open = dearestFirst.FindAll(table => least is not null && table.Mode == game.Mode && table.MinBuy < chips
            && table.SitsFilled < table.MaxPlayers && (table.Mode.IsDealerTable() || table.SitsFilled > 0));
        return open.Find(table => table.MinBuy >= least!.MinBuy && table.MinBuy * BuyInsInHand <= chips)
            ?? open.FirstOrDefault()
            ?? dearestFirst.Find(table => table.MinBuy <= chips);
    }
}
