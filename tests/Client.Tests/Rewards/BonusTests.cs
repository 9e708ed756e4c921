/*
 * Claims bonuses through the client's own screens and message handlers, and checks that the client
 * and the local server end with the same balance. A test notes the balance, acts, and lets Pass,
 * Until or RunUntil carry time and replies onward before it compares. Most tests close with
 * AssertBooksAgree, because a correct figure in the client alone does not show that the server
 * booked it too.
 */
namespace Vell.Client.Tests;

public class BonusTests : RewardsTest
{
    [AvaloniaFact]
    public void A_video_closed_early_pays_nothing_and_after_the_last_one_the_wait_ends()
    {
        var chips = Values.MyInfo.Chip;
        Viewers.VideoWatcher.Show();
        Pass(1);
        Window.Click(Find<VideoKey>());
        Pass(2);
        Press("Skip");
        // Waits for the full length of the skipped video, so that a reward paid at its planned end
        // would still be noticed.
        Pass(Trailer.Seconds);
        Assert.Equal(chips, ChipsOnServer);

        for (var video = 0; video < 3; video++) Watch("WatchButton");
        // Only the three videos watched to the end count in the streak; the skipped one does not.
        Assert.Equal((17, 3), (State.VideoRemaining, State.VideoStreak));
        Assert.Equal(chips + 3 * VideoSeries.OneVideo, Values.MyInfo.Chip);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_come_back_bonus_is_kept_although_a_newer_record_outdates_the_state_that_tells_of_it()
    {
        var chips = Values.MyInfo.Chip;
        var held = AccountState.Of<HeldPopups>();
        foreach (var isReady in new[] { true, false }) // the first tells again what was granted with the sign-in
        {
            // While IsReady is true the bonus counts as granted and the balance stays. Only the
            // second round adds 100, so two calls pay once.
            State.IsReady = isReady;
            held.Rescue(new() { ComeBackBonus = new() { Success = 1, Earnings = Earnings.Plain(100) } });
        }
        Assert.Equal(chips + 100, Values.MyInfo.Chip);

        // The new state knows nothing of the bonus; CarryOver has to bring it along so that it can
        // still be shown.
        var next = new BonusStateResponse();
        held.CarryOver(State, next);
        Assert.Equal(100, next.ComeBackBonus?.Earnings?.GrantedReward);
    }

    [AvaloniaFact]
    public void A_wrong_code_locks_the_box_even_when_it_is_opened_anew()
    {
        var chips = Values.MyInfo.Chip;
        Redeem("what/ever?");
        Assert.Equal(Localization.Text("Settings/PromoCodeFail/CodeNotFound"), Find<RichText>("Error").Text);
        Viewers.PromoCode.Destroy();
        Pass(4);
        Redeem("welcome");
        Assert.Equal(chips, ChipsOnServer);

        // The right code was still refused 4 seconds after the wrong one, on a newly opened box,
        // so the lock must not live in the popup. After 7 more seconds it has to be open.
        Pass(7);
        Redeem("welcome");
        Assert.True(Values.MyInfo.Chip > chips);
        AssertBooksAgree();

        void Redeem(string code)
        {
            Viewers.PromoCode.Show();
            Find<TextBox>("Code").Text = code;
            Viewers.PromoCode.Claim();
            Until(() => ApiRequest.UnderWay == 0);
        }
    }

    [AvaloniaFact]
    public void A_pushed_code_is_claimed_and_a_garbled_message_only_reported()
    {
        var gold = Values.MyInfo.Gold;
        // "four" is not a number, so this message ends in a report. The same code with type "4" is
        // claimed below.
        PushNotifications.OnMessageReceived(new(new Dictionary<string, string> { ["type"] = "four", ["code"] = "NUGGET" }));
        Assert.Contains(Reports, report => Use.ToJson(report).Contains("PushNotification OnMessageReceived", StringComparison.Ordinal));

        PushNotifications.OnMessageReceived(new(new Dictionary<string, string> { ["type"] = "4", ["code"] = "NUGGET" }));
        RunUntil(() => Values.MyInfo.Gold > gold);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_chip_box_teaches_itself_once_and_pays_on_both_sides()
    {
        var chips = Values.MyInfo.Chip;
        Command("chipbox 10 20m");
        Until(() => Values.MyInfo.ChipBox.Collectable > 0);
        Viewers.ChipBoxPanel.Show();
        Pass(1);
        PopupView.Top!.Dismiss(); // ends the first hint only
        foreach (var key in new[] { "NextStep", "NextStep", "InfoButton", "NextButton", "NextStep", "CollectButton" }) Press(key);
        Settle();

        // The hints do not come a second time, so the collect key can be clicked at once.
        Viewers.ChipBoxPanel.Show();
        Pass(1);
        Window.Click(Find<Button>("CollectBtn"));
        Until(() => Values.MyInfo.ChipBox.Collectable == 0);
        // The box pays 10 million and the tutorial adds its own chips once; a repeated lesson
        // would show here as a surplus.
        Assert.Equal(chips + 10_000_000 + RewardRules.TutorialChips, Values.MyInfo.Chip);
        AssertBooksAgree();
    }
}
