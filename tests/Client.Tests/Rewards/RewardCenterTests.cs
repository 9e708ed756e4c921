/*
 * Runs the reward center's pages against the local server, over many days, past midnight and
 * through refused or failed requests. Arrange and Command set the server up, Press and Watch act
 * as the player, and the results are read from State, Values and Purse. Values.MyInfo holds what
 * is booked and Purse what is on display, and the two may differ until a win is collected.
 */
namespace Vell.Client.Tests;

public class RewardCenterTests : RewardsTest
{
    [AvaloniaFact]
    public void Over_forty_days_with_gaps_calendar_streak_and_come_back_agree_with_the_server()
    {
        int[] missed = [3, 9, 10, 11, 12, 20, 21];
        var claims = 0;
        var streak = 0;
        for (var day = 0; day < 40; day++)
        {
            if (missed.Contains(day)) continue;
            // Days since the last one played. On day 4 that was day 2, so the gap is 2; on day 13
            // it was day 8, so 5. On day 0 the range is empty and the gap 0.
            var gap = day - Enumerable.Range(0, day).LastOrDefault(earlier => !missed.Contains(earlier));
            var before = Values.MyInfo.Chip;
            if (day > 0) Arrange($"days {gap}");
            streak = gap == 1 ? streak + 1 : 0;
            // The come-back bonus is due from a gap of 3 on, here on days 13 and 22. The calendar
            // counts claims, not days: the 33 claims pass 30 once and start over.
            Assert.Equal((gap >= 3, streak, 0, claims % 30), (Values.MyInfo.Chip > before, State.Streak, State.Daily, State.DailyCurrent));

            var promised = DailyBonus.Next.Chip;
            before = Values.MyInfo.Chip;
            Viewers.RewardCenter.Show(RewardPage.Daily);
            Press("ClaimButton");
            Viewers.RewardCenter.Destroy();
            Assert.Equal((before + promised, ++claims % 30), (Values.MyInfo.Chip, DailyBonus.Next.Level));
            // A second either way is allowed, because the client counts down by itself.
            Assert.InRange(State.Daily - Server.World.SecondsToEndOfDay, -1, 1);

            // The day's spin is asked of the server without the wheel's screen, so its reply has
            // to be booked by hand or the books would differ.
            Bonuses.BookEarnings(Ask<BonusResponse>((reply, failed) => Api.Bonus.LuckySpin(0, null, reply, failed)));
            AssertBooksAgree();
        }
    }

    [AvaloniaFact]
    public void Past_midnight_an_open_client_has_the_next_day_and_the_wheel_shows_the_longer_streak()
    {
        Viewers.RewardCenter.Show();
        Press("ClaimButton");
        Press("CollectButton");
        Bonuses.BookEarnings(Ask<BonusResponse>((reply, failed) => Api.Bonus.LuckySpin(0, null, reply, failed)));
        // Goes forward by just the time that the client believes is left of the day.
        Clock.Step(State.Daily);
        Pass(2);
        CatchUp();
        Until(() => ApiRequest.UnderWay == 0);
        Press("ClaimButton");
        Assert.Equal(1, State.DailyCurrent);

        var before = Values.MyInfo.Chip;
        Viewers.LuckyBonus.Show();
        // Settles the slice before the spin is asked for, so that the win is a known number.
        Command("slice 0");
        Press("SpinKey");
        Assert.Equal(55_000_000, Values.MyInfo.Chip - before);
        Assert.StartsWith("$55M ", Viewers.LuckyBonus.Wheel.Of, StringComparison.Ordinal);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_refused_day_changes_nothing_and_a_claimed_one_is_doubled_once_and_shown_when_collected()
    {
        var (chips, inbox) = (Values.MyInfo.Chip, Values.InboxBonusCount);
        var day = DailyBonus.Next.Chip;
        Viewers.RewardCenter.Show();
        // Holds for one request only, so the second press on the same key goes through.
        Command("refuse");
        Press("ClaimButton");
        Assert.Equal((chips, inbox, 0), (Values.MyInfo.Chip, Values.InboxBonusCount, State.DailyCurrent));

        Press("ClaimButton");
        Command("refuse");
        Watch("WatchButton");
        // The refused doubling is not lost: its amount stays in DailyVideo and the inbox counts it
        // as one more bonus.
        Assert.Equal((day, inbox + 1), (State.DailyVideo, Values.InboxBonusCount));
        Watch("WatchButton");
        // Both halves are booked by now, but the purse still shows the old balance until the win
        // is collected.
        Assert.Equal((0, inbox, chips), (State.DailyVideo, Values.InboxBonusCount, Purse.Chips));

        Press("CollectButton");
        Pass(2);
        Assert.Equal(chips + 2 * day, Purse.Chips);
        AssertBooksAgree();
    }

    [AvaloniaTheory]
    [InlineData(RewardPage.Levels, "CollectBtn", "LevelUpReward")]
    [InlineData(RewardPage.Cases, "buyButton", "RedeemRewardCase")]
    [InlineData(RewardPage.Cards, "buyButton", "ExchangeSpecialCard")]
    [InlineData(RewardPage.CashBank, "CashOutButton", "CashPay")]
    public void A_key_comes_back_after_a_refusal_and_a_failure_and_its_win_is_booked_when_the_page_is_gone(RewardPage page, string key, string route)
    {
        // Gives all four pages something to claim, so that one setup serves each case.
        Arrange("level 6", "levelrewards 2", "tickets 40", "specialcards 1 1 1", "cashbank 1b");
        var chips = Values.MyInfo.Chip;
        Viewers.RewardCenter.Show(page);
        // The failure is tied to the page's own route, so that another request cannot use it up.
        foreach (var mishap in new[] { "refuse", $"failweb 1 {route}" })
        {
            Command(mishap);
            Press(key);
            Assert.Equal(chips, Values.MyInfo.Chip);
        }

        // The page is destroyed before the reply is waited for, so the booking must not depend on
        // it.
        Find<Button>(key).RaiseEvent(new(Button.ClickEvent));
        Viewers.RewardCenter.Destroy();
        Until(() => Values.MyInfo.Chip > chips);
        Assert.Equal(Values.MyInfo.Chip, Purse.Chips);
        Assert.Equal(OnServer(account => account.SpecialCards), State.SpecialCardInfo);
        AssertBooksAgree();
    }
}
