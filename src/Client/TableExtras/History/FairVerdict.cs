namespace Vell.Client;

public enum FairVerdict
{
    /// <summary>The cards were not shown to all, so the seeds stay secret.</summary>
    Closed,

    /// <summary>The seeds come when the round is over.</summary>
    Waiting,

    /// <summary>The seeds are there, but not all that they have to be held against.</summary>
    Revealed,

    Fair,
    Failed,
}
