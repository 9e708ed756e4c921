namespace Vell.Server;

/// <summary>How long a player's boosters run.</summary>
sealed class BoosterEnds
{
    const int Kept = 20;

    /// <summary>Each holds what was left of the one before it. That still counts on its own if the clock was ahead in between.</summary>
    public List<Run> Runs { get; set; } = [];

    /// <summary>The ends, by <see cref="GiftClock.Now"/>, of those that an earlier version of the game has started and this one has yet to take over.</summary>
    public Dictionary<BoostType, long> At { get; set; } = [];

    public void Add(Run run)
    {
        Runs.RemoveAll(other => (other.Type, other.FirstDay) == (run.Type, run.FirstDay));
        Runs.AddWithin(run, Kept);
    }

    /// <param name="Beginnings">See <see cref="GiftClock.ThatHaveCome"/>.</param>
    public sealed record Run(BoostType Type, long Seconds, List<long> Beginnings)
    {
        public long FirstDay => Beginnings[0] / Amounts.Day;
    }
}
