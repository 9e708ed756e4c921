namespace Vell.Client;

public static partial class VellEventHandler
{
    /// <summary>The wait to the next video, of which more may be left than one.</summary>
    public static void SetVideoTimer(long seconds) => Start("VideoTimer", seconds,
        left => Values.BonusState.NextVideoTime = (int)left,
        () => Values.BonusState.VideoRemaining = Math.Max(1, Values.BonusState.VideoRemaining),
        tickAtStart: false);
}
