/*
 * Runs the two bingo countdowns and writes the seconds left into the shared bonus state, cut to
 * whole numbers; the free one also passes each tick on to its listeners.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static event Action<float>? OnNextFreeBingoTimeTick;

    public static void SetBingo() => Start("BingoTimeLeft", Values.BonusState.Bingo, left => Values.BonusState.Bingo = (int)left, tickAtStart: false);

    public static void NextFreeBingo() => Start("NextFreeBingo", Values.BonusState.FreeBingo, left =>
    {
        Values.BonusState.FreeBingo = (int)left;
        OnNextFreeBingoTimeTick?.Invoke(left);
    }, () => CircleNotifications.Check(CircleType.Bingo));
}
