/*
 * Keeps the stored wait for the daily bonus in step with its timer, and moves the calendar on when
 * it ends.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static event Action<float>? OnNextDailyTick;
    public static event Action? OnDailyReady;

    public static void NextDaily() => Start("Daily", Values.BonusState.Daily, left =>
    {
        Values.BonusState.Daily = (int)left;
        OnNextDailyTick?.Invoke(left);
    }, () =>
    {
        CircleNotifications.Check(CircleType.Daily);
        CircleNotifications.Check(CircleType.RewardCenter);
        // Moves on before OnDailyReady, whose listeners read the new day.
        if (++Values.BonusState.DailyCurrent > 29) Values.BonusState.DailyCurrent = 0;
        OnDailyReady?.Invoke();
    });
}
