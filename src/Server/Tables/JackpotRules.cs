namespace Vell.Server;

/// <summary>
/// How a game's jackpot pays and how far it goes, counted in small blinds, which is what the side bet costs. Between its least and its most amount
/// that bet returns 90 to 99 % to those who play every hand for it.
/// </summary>
/// <param name="Permille">By rank. The best hand takes the whole jackpot, every other a share of its least amount.</param>
/// <param name="Odds">By rank: how often a hand comes, to those who never fold.</param>
sealed record JackpotRules(int[] Permille, double[] Odds)
{
    /// <summary>How much of each bet goes into the jackpot. The rest pays for refilling it to its least amount.</summary>
    public const int FeedPercent = 95;

    const int Whole = 1000;
    const double LeastReturn = 0.9, MostReturn = 0.99;

    static readonly double[] SevenCards = [0, 0, 0, 0, 0, 0, 0.02596, 0.001681, 0.0002785, 0.00003232];

    /// <summary>A second table, for hands of three cards.</summary>
    public int[] MiniPermille { get; init; } = new int[10];

    /// <summary>How often such a hand comes without one of the first table.</summary>
    public double[] MiniOdds { get; init; } = new double[10];

    public long Least => (long)(LeastReturn / (Worth(Permille, Odds) + Worth(MiniPermille, MiniOdds)));

    public long Most => Least + (long)((MostReturn - LeastReturn) / Odds[^1]);

    /// <summary>Null in a game without one. Among the poker games those are the ones where four of a kind is an everyday hand.</summary>
    public static JackpotRules? Of(PokerMode mode) => mode switch
    {
        PokerMode.Holdem or PokerMode.Turbo or PokerMode.Vell => new([0, 0, 0, 0, 0, 0, 10, 50, 250, Whole], SevenCards),
        PokerMode.Holdem357 => new([0, 0, 0, 0, 0, 0, 5, 50, 250, Whole], SevenCards),
        PokerMode.HighCardFlush => new([0, 0, 0, 0, 0, 0, 3, 15, 80, Whole], [0, 0, 0, 0, 0, 0, 0.02098, 0.00378, 0.0006105, 0.00009867]),
        PokerMode.Trio => new([0, 0, 0, 0, 0, 0, 10, 50, 250, Whole], [0, 0, 0, 0, 0, 0, 0.008153, 0.0007203, 0.00008134, 0.000009234])
        {
            MiniPermille = [0, 0, 0, 0, 0, 0, 0, 10, 20, 100],
            MiniOdds = [0, 0, 0, 0, 0, 0, 0, 0.001798, 0.001972, 0.00018],
        },
        // To those who go on drawing for it, at the cost of their other bets.
        PokerMode.BlackJack => new([0, 0, 0, 0, 0, 0, 5, 25, 100, Whole], [0, 0, 0, 0, 0, 0, 0.0165, 0.0031, 0.00029, 0.00008]),
        _ => null,
    };

    /// <summary>The better of a hand's two prizes.</summary>
    public long Prize(JackpotHand hand, long jackpot, long bet) => Share(Math.Max(Permille[hand.Rank], MiniPermille[hand.MiniRank]), jackpot, bet);

    public long Share(int permille, long jackpot, long bet) => permille == Whole ? jackpot : Least * bet * permille / Whole;

    static double Worth(int[] permille, double[] odds) => permille.Zip(odds, (share, chance) => share * chance).Sum() / Whole;
}
