namespace Vell.Client;

public static partial class VellEventHandler
{
    public static void SetVideoTimer(long seconds) =>
        Start("VideoTimer", seconds, left => Values.BonusState.NextVideoTime = (int)left, () => Values.BonusState.VideoRemaining = 1, tickAtStart: false);
}
