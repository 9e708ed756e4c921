namespace Vell.Server;

/// <summary>Stored, so that a restart does not turn the clock back.</summary>
sealed class SkippedTime
{
    public long Seconds { get; set; }
}
