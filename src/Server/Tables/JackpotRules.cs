namespace Vell.Server;

/// <summary>How a game's jackpot pays and grows.</summary>
/// <param name="Permille">The share of the jackpot that a hand wins, by rank.</param>
/// <param name="FeedPercent">How much of each bet goes into the jackpot. The rest pays for refilling it to its floor.</param>
/// <param name="Opening">In small blinds: the least that a table of the house starts with.</param>
sealed record JackpotRules(int[] Permille, int FeedPercent, int Opening)
{
    public int[] MiniPermille { get; init; } = new int[10];

    /// <summary>Null in a game without one. Among the poker games those are the ones where four of a kind is an everyday hand.</summary>
    public static JackpotRules? Of(PokerMode mode) => mode switch
    {
        PokerMode.Holdem or PokerMode.Turbo or PokerMode.Vell => new([0, 0, 0, 0, 0, 0, 10, 50, 250, 1000], FeedPercent: 75, Opening: 2000),
        PokerMode.Trio => new([0, 0, 0, 0, 0, 0, 10, 50, 250, 1000], FeedPercent: 93, Opening: 3000) { MiniPermille = [0, 0, 0, 0, 0, 0, 0, 10, 20, 100] },
        PokerMode.HighCardFlush => new([0, 0, 0, 0, 0, 0, 3, 15, 80, 1000], FeedPercent: 75, Opening: 2500),
        PokerMode.Holdem357 => new([0, 0, 0, 0, 0, 0, 5, 50, 250, 1000], FeedPercent: 88, Opening: 2500),
        PokerMode.BlackJack => new([0, 0, 0, 0, 0, 0, 5, 25, 100, 1000], FeedPercent: 90, Opening: 2000),
        _ => null,
    };

    /// <summary>The better of a hand's two prizes.</summary>
    public long Prize(JackpotHand hand, long jackpot) => Share(jackpot, Math.Max(Permille[hand.Rank], MiniPermille[hand.MiniRank]));

    public static long Share(long jackpot, int permille) => jackpot / 1000 * permille + jackpot % 1000 * permille / 1000;
}
