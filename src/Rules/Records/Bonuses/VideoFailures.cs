namespace Vell.Rules;

/// <summary>How many of the next videos the stand-in of the ad service fails to fetch, and to play.</summary>
public sealed class VideoFailures
{
    public int Loads { get; set; }
    public int Shows { get; set; }
}
