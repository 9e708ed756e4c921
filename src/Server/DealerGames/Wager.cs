namespace Vell.Server;

/// <summary>One player's bets and cards in a round against the house.</summary>
class Wager(int spots)
{
    /// <summary>In the results of a round: the stake was taken, or it was given back. Anything above is won besides the stake.</summary>
    public const long Lost = 0, Returned = -1;

    /// <summary>The chips that lie on each spot now.</summary>
    public long[] Stakes { get; } = new long[spots];

    public long Ante => Stakes[0];
    public List<Card> Cards { get; } = [];
    public bool IsFolded { get; set; }

    /// <summary>What comes back from a spot, the stake included.</summary>
    public static long Proceeds(long stake, long result) => result == Lost ? 0 : stake + Math.Max(0, result);
}
