namespace Vell.Server;

/// <summary>
/// The jackpot of spin poker. It grows with the clock up to a limit, and somebody in town wins it whenever it gets
/// there.
/// </summary>
sealed class SpinPokerPot
{
    public const long Least = 40 * MiniStakes.B, Most = 90 * MiniStakes.B;

    const long GrowthPerSecond = 193_717;

    /// <summary>What the players have taken out of it, in all.</summary>
    public long Paid { get; set; }

    public long At(long now) => Least + (now * GrowthPerSecond - Paid) % (Most - Least);

    /// <summary>The house makes up for what a win takes beyond the least amount.</summary>
    public void Pay(long chips, long now) => Paid += Math.Min(chips, At(now) - Least);
}
