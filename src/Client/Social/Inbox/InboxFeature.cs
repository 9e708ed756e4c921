/*
 * Turns an arriving bonus state into the inbox counts kept in Values, from which the badge is
 * read.
 */
using System.Globalization;

namespace Vell.Client;

sealed class InboxFeature : Feature
{
    public override IEnumerable<Badge> Badges => [new(CircleType.Inbox, () => Values.InboxCounts)];

    public override void StateArrived(BonusStateResponse state)
    {
        long[] videoRewards = [state.DailyVideo, state.TicketVideo, state.ExchangeVideo, state.LevelUpVideo];
        // Videos count by offer, not by chips: rewards of 500, 0, 200 and 0 add 2.
        Values.InboxBonusCount = state.BonusCount + videoRewards.Count(reward => reward > 0);
        Values.InboxGiftsCount = state.GiftsCount;
        AnalyticsEvents.SetUserProperty("gifts", state.GiftsCount.ToString(CultureInfo.InvariantCulture));
        VellEventHandler.SetEndOfDay();
    }
}
