/*
 * Hands out one calendar reward a day by counting claims, not dates. CalendarPlace holds the
 * number of claims and the day of the last one; Wait compares that day with today and decides for
 * Claim and for the state sent to the client. Claim moves the place on, pays what the settings
 * give for that day and offers a video on the same earnings.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>Thirty rewards, one a day. A missed day loses nothing: the calendar waits, as the client's does.</summary>
sealed class DailyCalendar(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /bonus/Daily", call => Claim(call.Account), call => Refuse(call.Account))];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Times.DailyBonusNextEligibleSecond = Day;
        var rewards = settings.Config.Rewards;
        rewards.DailyStart = Income.CalendarStart;
        rewards.DailyNext = Income.CalendarStep;
        rewards.DailyGoldMod = 5;
        rewards.DailyGoldAmount = 3;
        rewards.DailyMultiplier = [1, 2, 3, 4, 5, 6, 10];
        rewards.DailyTicket = [1, 2, 3, 4, 5, 6];
    }

    public override void AddCommands(Commands commands) => commands.AddReward(world, "daily", "DAY", "makes that day of the calendar due", line =>
    {
        var place = line.Account.State<CalendarPlace>();
        // DAY counts from 1 and Claims from 0: 7 becomes 6, so the next claim pays index 6.
        // ClaimedOn 0 lets that claim happen today.
        place.Claims = (int)Math.Clamp(line.Number(0), 1, RewardRules.CalendarDays) - 1;
        place.ClaimedOn = 0;
    });

    public override void AddToState(Account account, BonusStateResponse state)
    {
        state.Daily = Wait(account);
        // After today's claim Claims already points at tomorrow, so one is taken off to keep
        // showing today's: 30 claims with the last one today give 29, and tomorrow 0.
        state.DailyCurrent = (account.State<CalendarPlace>().Claims - (state.Daily > 0 ? 1 : 0)) % RewardRules.CalendarDays;
    }

    BonusResponse Claim(Account account)
    {
        if (Wait(account) > 0) return Refuse(account);
        var place = account.State<CalendarPlace>();
        // Claims keeps growing and the remainder picks the day, so the calendar starts over after
        // its last one.
        var day = place.Claims++ % RewardRules.CalendarDays;
        place.ClaimedOn = world.Gifts.Today;

        var earnings = RewardRules.Daily(world.Settings, account.Info, day);
        var (_, gold, tickets) = world.Settings.Config.Rewards.Daily(day);
        var reply = world.Pay(account, earnings, new() { Gold = gold, Tickets = tickets });
        world.Inbox.OfferVideo(account, PlayerRequestType.DailyVideo, earnings.GrantedReward);
        reply.NextEligibleTime = Wait(account);
        reply.NextVideoTime = day;
        return reply;
    }

    BonusResponse Refuse(Account account)
    {
        var reply = BonusReplies.Refused();
        reply.NextEligibleTime = reply.NextVideoTime = Wait(account);
        return reply;
    }

    /// <summary>
    /// A ClaimedOn later than today, as after the clock went back, counts as claimed too.
    /// </summary>
    int Wait(Account account) => account.State<CalendarPlace>().ClaimedOn >= world.Gifts.Today ? world.SecondsToEndOfDay : 0;
}
