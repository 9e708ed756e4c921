/*
 * Checks rewarded videos and scheduled notifications on the game's clock. Register adds a bare
 * control for a placement and lets its callbacks write to _heard, which the tests compare in
 * order. Time has to be moved by Pass or Clock.Step before loads, videos and notifications get
 * anywhere.
 */
namespace Vell.Client.Tests;

public class PhoneServiceTests : ClientTest
{
    readonly List<string> _heard = [];

    [AvaloniaFact]
    public void Failed_loads_are_tried_again_ever_more_slowly()
    {
        TrailerAds.Fail(loads: 3, shows: 0);
        Register("DailyBonus");
        // The waits double after each failed load: 2, 4 and 8 seconds for three failures. At 14
        // seconds the fourth load has not come in yet; two seconds later it has, and the count of
        // retries is back at 0.
        Pass(2 + 4 + 8);
        Assert.False(AdvertisementWatcher.ShowAd("DailyBonus"));
        Pass(2);
        Assert.Equal(["DailyBonus ready"], _heard);
        Assert.Equal(0, AdvertisementWatcher.ad!.retryAttempt);
    }

    [AvaloniaFact]
    public void The_reward_goes_to_the_placement_that_was_shown_and_a_destroyed_key_has_no_video()
    {
        var key = Register("DailyBonus");
        Pass(1);
        Assert.True(AdvertisementWatcher.ShowAd("DailyBonus"));
        // Registered while the first video plays, so a reward sent to the latest placement would
        // go to the wrong key.
        Register("LuckyVideo");
        Pass(Trailer.Seconds + 1);
        Assert.Equal(["DailyBonus Finished"], _heard.Where(line => !line.EndsWith("ready", StringComparison.Ordinal)));

        Register("rewardedVideo");
        key.Destroy();
        Pass(1);
        Assert.Equal((false, true), (AdvertisementWatcher.IsReady("DailyBonus"), AdvertisementWatcher.IsReady("rewardedVideo")));
    }

    [AvaloniaFact]
    public void Keys_that_come_while_a_video_plays_hear_of_the_next_when_it_is_skipped()
    {
        Register("DailyBonus");
        Pass(1);
        AdvertisementWatcher.ShowAd("DailyBonus");
        // Drops the "ready" of the first key, so that only what comes during and after the video
        // is compared.
        _heard.Clear();
        Register("LuckyVideo");
        Register("LuckyVideo");
        Pass(1);
        Assert.Empty(_heard);

        PopupView.Top!.Dismiss();
        Pass(1);
        Assert.Equal(["LuckyVideo ready", "LuckyVideo ready"], _heard);
    }

    [AvaloniaFact]
    public void One_notification_of_each_kind_waits_and_a_daily_one_comes_again()
    {
        var now = Use.GetTime;
        ScheduleNotification.Add(100, NotificationType.DailyBonus, repeat: true);
        ScheduleNotification.Add(50, NotificationType.LuckyBonus, repeat: false);
        ScheduleNotification.Add(20, NotificationType.LuckyBonus, repeat: false);
        ScheduleNotification.Add(1, NotificationType.LuckyBonus, repeat: false);
        // For the same kind the 50 gives way to the earlier 20, but the 1 does not replace it.
        Assert.Equal([700, 20], NotificationCenter.Pending.Select(pending => pending.FireTime - now));

        Clock.Step(750);
        // The single notification is gone, and the daily one moved from 700 to 800, its interval
        // of 100 further on, not counted from the 750 that have passed.
        Assert.Equal([800], NotificationCenter.Pending.Select(pending => pending.FireTime - now));
    }

    static void Pass(double seconds)
    {
        // Small steps let a timer that is started in one step run out in a later one.
        for (var end = Clock.Now + seconds; Clock.Now < end;) Clock.Step(0.1);
    }

    Control Register(string placement)
    {
        var key = Window.Root.Add(new Border());
        AdvertisementWatcher.AddButton(placement, key, () => _heard.Add($"{placement} ready"), (result, _) => _heard.Add($"{placement} {result}"));
        return key;
    }
}
