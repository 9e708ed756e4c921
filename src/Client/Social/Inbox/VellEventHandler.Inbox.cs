/*
 * Keeps the countdown to the end of the day; when it runs out, BeginDay resets the daily limits
 * and starts the next countdown one real second later.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static void SetEndOfDay() =>
        Start("EndOfDayForServer", Values.BonusState.EndOfDay, left => Values.BonusState.EndOfDay = (int)left, BeginDay, tickAtStart: false);

    /// <summary>Friends' gifts and rewarded videos are limited by the day.</summary>
    static void BeginDay()
    {
        (Values.BonusState.EndOfDay, Values.BonusState.GiftCollected) = (86_400, 0);
        VideoSeries.Begin();
        Values.SetInboxCounts();
        Clock.After(1, SetEndOfDay, realTime: true);
    }
}
