namespace Vell.Server;

/// <summary>What a hand is worth to a table's jackpot.</summary>
/// <param name="Rank">Its entry in the payout table, where 9 is the whole jackpot.</param>
sealed record JackpotHand(int Rank)
{
    /// <summary>Its entry in the second table, which only Trio has.</summary>
    public int MiniRank { get; init; }

    /// <summary>The winning cards, in a game whose screen shows them.</summary>
    public List<Card>? Cards { get; init; }
}
