namespace Vell.Server;

/// <summary>A person's result in a sit-and-go, once it is booked.</summary>
/// <param name="Place">From 1.</param>
/// <param name="Profit">The prize less the buy-in.</param>
/// <param name="Points">For the ring of the table's stake group.</param>
sealed record FinishedTournament(Account Account, GameTable Table, int Place, long Prize, long Profit, int Points)
{
    public int GroupId => Table.Level.GroupId;

    /// <summary>See <see cref="FinishedHand.IsWonFromTown"/>.</summary>
    public bool IsWonFromTown => Place == 1 && Points > 0;
}
