namespace Vell.Server;

sealed partial class Tables
{
    /// <summary>The stake that the lobby proposes risks at most this part of the balance.</summary>
    const int SafeShare = 5;

    /// <summary>The tables that the townsfolk have left for a player's sake, with the number of those who sat there.</summary>
    readonly Dictionary<GameTable, int> _deserted = [];

    /// <summary>
    /// The lobby proposes the highest stake at which somebody sits and which the player can just afford. So the townsfolk leave their idle
    /// tables that would risk too much, and come back to them when the player is poorer or richer.
    /// </summary>
    public void SeatCrowdFor(Account player, PokerMode mode)
    {
        var chips = player.Info.Chip;
        foreach (var table in All.Where(table => (mode < 0 || table.Info.Mode == mode) && table is { IsOfTown: true, Visitors.Count: 0 }))
        {
            var isTooDear = table.Level.GroupId > 0 && table.Info.MinBuy <= chips && table.Info.MinBuy > chips / SafeShare;
            if (isTooDear && table.Seats is [_, ..] seats)
            {
                _deserted[table] = seats.Count;
                seats.ForEach(table.StandUp);
            }
            else if (!isTooDear && _deserted.Remove(table, out var count))
            {
                table.Bots.Add(count - table.Seats.Count);
            }
        }
    }
}
