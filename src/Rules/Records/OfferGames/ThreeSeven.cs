/*
 * Holds the seven-day offer as plain values.
 */
namespace Vell.Rules;

/// <summary>The state of the seven-day offer.</summary>
public sealed class ThreeSeven
{
    public int TotalTimeLeft { get; set; }
    public int CurrentStep { get; set; }
    public ThreeSevenState[] States { get; set; } = [];
    /// <summary>
    /// Seven entries, but the reward arrays below start with five, so an index of 5 or 6 fits here
    /// and overruns those.
    /// </summary>
    public int[] DailyTimesLeft { get; set; } = new int[7];
    public long[] ChipRewards { get; set; } = new long[5];
    public long[] GoldRewards { get; set; } = new long[5];
    public long Chip { get; set; }
    public long Gold { get; set; }
    public int OfferTime { get; set; }
}
