/*
 * Runs the countdown of the rush pass: each tick stores the time left before telling the
 * subscribers.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static event Action? OnRushTimeLeft;

    public static void SetRushInfo() => Start("RushInfoTimer", Values.RushInfo.TimeLeft, left =>
    {
        Values.RushInfo.TimeLeft = left;
        OnRushTimeLeft?.Invoke();
    }, tickAtStart: false);
}
