/*
 * Checks the countdowns and notifications that keep offers, leagues, the album box and the badges
 * up to date. A test puts its state into Values, starts a countdown through VellEventHandler,
 * steps the clock and reads what has changed. The event handlers are static, so a test that
 * subscribes must unsubscribe again or its counter would hear later tests.
 */
namespace Vell.Client.Tests;

public class TimedEventTests : CoreTest
{
    /// <summary>
    /// A stored show time of 77 survives while its entry has not expired. With expireTime 1 it is
    /// long past and starts again from 0. An unreadable list also starts from 0 and costs one
    /// report.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("""[{"id":"kept","showTime":77,"expireTime":9999999999},{"id":"over"}]""", 77, 0)]
    [InlineData("""[{"id":"kept","showTime":77,"expireTime":1}]""", 0, 0)]
    [InlineData("{broken", 0, 1)]
    public void Offers_keep_their_show_time_and_tick_whatever_is_stored(string stored, long showTime, int reports)
    {
        LocalSettings.Set("GetOffer", stored);
        // "over" has no time left, so it must drop out of the stored list even where an entry for
        // it was saved.
        Values.BonusState.Offers = [
            new() { OfferId = "kept", ScheduleId = "a", Type = ProductType.Offer1, TimeLeft = 90_000 },
            new() { OfferId = "new", ScheduleId = "b", Type = ProductType.Offer2, TimeLeft = 2 },
            new() { OfferId = "over", Type = ProductType.Offer3 }];
        RichText time = new();
        var listener = new TimeLeftListener { offerKeyToListen = "new", timer = time, disableOnEnd = true };
        var window = new Window { Content = listener };
        window.Show();

        VellEventHandler.SetSpecialOffers();
        Assert.Equal([("kept", showTime), ("new", 0)], StoredList.Read<OfferShowSequence>("GetOffer").Select(entry => (entry.Id, entry.ShowTime)));
        Assert.Equal(("00:00:02", true), (time.Text, listener.IsVisible));
        // Uses up the 2 seconds of "new", which hides its listener, and takes the same 2 from
        // "kept": 90,000 becomes 89,998.
        Clock.Step(2);
        Assert.False(listener.IsVisible);
        Assert.Equal(89_998, Values.BonusState.Offers[0].TimeLeft);
        Assert.Equal(reports, Reports.Count);
        window.Close();
    }

    /// <summary>
    /// With a safe zone of 100, 99 chips drop the player from league 1 to 0, while exactly 100 keep
    /// the place. League 0 has nothing below it, so the player stays there.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1, 99, 0)]
    [InlineData(1, 100, 1)]
    [InlineData(0, 0, 0)]
    public void Below_the_safe_zone_the_player_drops_a_league_and_a_new_period_begins(int league, long chips, int after)
    {
        Values.GameSettings = new() { League = { Leagues = [new() { Id = 0, SafeZone = 10 }, new() { Id = 1, SafeZone = 100 }] } };
        Values.MyInfo.League = new() { Id = league, CurrentChip = chips, TimeLeft = 2 };
        VellEventHandler.SetLeague();
        // Runs past the 2 seconds left and into the next period. The chips are back at 0, and
        // 172,795 is two days in seconds less 5.
        Clock.Step(8);
        Assert.Equal((after, 0L, 172_795L), (Values.MyInfo.League.Id, Values.MyInfo.League.CurrentChip, Values.MyInfo.League.TimeLeft));
    }

    [AvaloniaFact]
    public void The_album_box_counts_to_the_second_and_no_longer_than_its_event_runs()
    {
        Values.BonusState.Events = [new()
        {
            // The box was last played 63 seconds ago and repeats after 100, so the ticks begin at
            // 37.
            TimeLeft = 1000,
            Event = { Type = PokerEventType.AlbumEvent, Config = { RepeatTime = 100 } },
            UserEvent = new() { Data = Json.ToElement(new BoxUserEvent { LastPlayTime = Use.GetTime - 63, State = BoxStatus.Completed }) },
        }];
        List<(long, bool)> ticks = [];
        void Tick(string schedule, long left, bool free, bool paid, bool shut) => ticks.Add((left, free));
        VellEventHandler.OnAlbumEventTick += Tick;
        VellEventHandler.SetPokerEvents();
        Clock.Step(1);
        // Removing the event brings one closing tick of 0, and the 2 seconds that follow must add
        // none.
        Values.BonusState.Events = [];
        VellEventHandler.SetPokerEvents();
        Clock.Step(2);
        VellEventHandler.OnAlbumEventTick -= Tick;
        Assert.Equal([(37, false), (36, false), (0, false)], ticks);
    }

    [AvaloniaFact]
    public void Badges_follow_the_counters_and_the_daily_countdown()
    {
        Values.MyInfo.LevelInfo.Current = 1;
        CircleNotification inbox = new() { Type = CircleType.Inbox }, daily = new() { Type = CircleType.RewardCenter };
        Values.BonusState = new() { IsReady = true, Daily = 2, DailyCurrent = 29, GiftLimit = 1, EndOfDay = 2, VideoStreak = 10 };
        var window = new Window { Content = new Panel { Children = { inbox, daily } } };
        Assert.False(inbox.IsVisible || daily.IsVisible);

        (Values.InboxGiftsCount, Values.InboxBonusCount) = (98, 2);
        // 98 gifts and 2 bonuses make 100, which is shown as "99+".
        Assert.Equal(("99+", true), (inbox.Content, inbox.IsVisible));
        // Reaches the gift limit of 1, so the gifts stop counting and the 2 bonuses remain.
        Values.BonusState.GiftCollected = 1;
        Values.SetInboxCounts();
        Assert.Equal("2", inbox.Content);

        // Both countdowns end after 2 seconds. The new day makes the gifts count again, which
        // brings back "99+", and clears the video streak.
        VellEventHandler.NextDaily();
        VellEventHandler.SetEndOfDay();
        Clock.Step(2);
        Assert.Equal((true, 0, "99+"), (daily.IsVisible, Values.BonusState.DailyCurrent, inbox.Content));
        Assert.Equal((0, 20), (Values.BonusState.VideoStreak, Values.BonusState.VideoRemaining));
        window.Content = null;
    }

    [AvaloniaFact]
    public void Only_the_current_player_announces_amounts()
    {
        var (old, changes) = (Values.MyInfo, 0);
        void Count() => changes++;
        VellEventHandler.OnAmountChanged += Count;
        // Neither replacing the player object nor a change to the old one may announce anything,
        // so the one call comes from the new player's chips.
        Values.MyInfo = new();
        (old.Chip, Values.MyInfo.Chip) = (5, 7);
        VellEventHandler.OnAmountChanged -= Count;
        Assert.Equal(1, changes);
    }
}
