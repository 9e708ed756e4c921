namespace Vell.Server;

/// <summary>How long a player's boosters run.</summary>
sealed class BoosterEnds
{
    /// <summary>Of each kind.</summary>
    const int Kept = 50;

    /// <summary>Each holds what was left of the one before it. That still counts on its own if the clock was ahead in between.</summary>
    public List<Run> Started { get; set; } = [];

    /// <summary>As an earlier version of the game noted them: each could begin more than once.</summary>
    public List<Repeated> Runs { set => Started.AddRange(value.SelectMany(run => run.Beginnings, (run, start) => new Run(run.Type, start, run.Seconds))); }

    /// <summary>As the version before that did: when they end by <see cref="GiftClock.Now"/>.</summary>
    public Dictionary<BoostType, long> At { get; set; } = [];

    public void Add(Run run)
    {
        Started.Add(run);
        var begun = Started.FindAll(other => other.Type == run.Type && other.Start <= run.Start); // one that lies ahead has yet to be used
        if (begun.Count > Kept) Started.Remove(begun[0]);
    }

    public sealed record Run(BoostType Type, long Start, long Seconds);

    public sealed record Repeated(BoostType Type, long Seconds, List<long> Beginnings);
}
