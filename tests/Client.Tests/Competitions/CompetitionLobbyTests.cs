/*
 * Plays the lobby's competitions: daily and video challenges, the rush pass, the leaderboards, the
 * sit-and-go and its clips. The tests press named keys or call a screen's methods, then let time
 * pass with Pass or RunUntil, because rewards are booked at once but shown later. Several provoke
 * failures or early closing and then check that the books still agree.
 */
using Avalonia.Interactivity;
using static Vell.Rules.Leaders;

namespace Vell.Client.Tests;

public class CompetitionLobbyTests : RewardsTest
{
    [AvaloniaFact]
    public void A_swap_keeps_the_tab_and_a_failed_or_refused_one_gives_the_card_back()
    {
        Press("ChallengesKey");
        Press("Mode_Omaha");
        var screen = Challanges.Instance!;
        Assert.Equal(PokerMode.SitNGo, screen.Tabs[^1].mode);

        var before = Find<DailyTask>().Task;
        // The two failures must leave the card as it was, which is checked at the start of the
        // next round. The third command does no harm, so that swap goes through and is checked
        // after the loop.
        foreach (var trouble in new[] { "failweb 1 Skip", "refuse", "tasks on" })
        {
            Assert.Equal(before.ToArry(), Find<DailyTask>().Task.ToArry());
            Command(trouble);
            Press("skipButton");
            Press("StartButton");
            Pass(1);
        }
        CatchUp();
        var card = Find<DailyTask>();
        // The new task still counts as the same by IsSame although its type differs below, so the
        // card keeps its place in the list. It has lost its skip button.
        Assert.Equal((PokerMode.Omaha, true, false, true), (screen.ChosenMode, card.Task.IsSame(before), card.skipButton.IsVisible, card.IsEnabled));
        Assert.NotEqual(before.Type, card.Task.Type);
    }

    [AvaloniaFact]
    public void A_rush_claim_is_booked_once_whatever_becomes_of_its_page_and_premium_can_be_bought_at_the_second_try()
    {
        Command("rush 1650");
        CatchUp();
        Viewers.RushPass.Show();
        Viewers.RushPass.RushClaim();
        Viewers.RushPass.RushClaim();
        // Two claims are made and the page destroyed before any reply is waited for; the reward
        // must still arrive, and once.
        Viewers.RushPass.Destroy();
        Until(() => Values.RushInfo.Free == 10);
        AssertBooksAgree();

        Viewers.RushPass.Show();
        Viewers.BuyRushPassReward.Show();
        // The first purchase is given up, so the same button must open the sheet a second time.
        foreach (var answer in new[] { "Cancel", "Pay" })
        {
            Pass(1);
            Window.Click(Find<StoreBuyChipButton>());
            RunUntil(() => PopupView.Top is PurchaseSheet);
            Press(answer);
        }
        RunUntil(() => Values.RushInfo.IsActive);
        Viewers.BuyRushPassReward.Close();
        Assert.Equal(VipLeagueMultiplier.Times(Values.RushInfo.VipRatio), RushPass.Instance!.Benefit.vipMultText.Text);

        var shown = Purse.Chips;
        Press("getAllButton");
        // All 45 shares are in the books at once, while the purse on show waits for the collect
        // button.
        Assert.Equal((shown, shown + 45 * Values.RushInfo.StartChip), (Purse.Chips, Values.MyInfo.Chip));
        Press("collectButton");
        Pass(3);
        Assert.Equal((Values.MyInfo.Chip, Values.MyInfo.Gold, null), (Purse.Chips, Purse.Gold, RushPass.Instance!.CollectView));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_video_challenge_ticks_off_its_videos_until_a_new_day_brings_others()
    {
        Press("ChallengesKey");
        Watch("ClickButton");
        Pass(4);
        Assert.Equal((1, 1), (State.VideoStreak, Ticked()));
        AssertBooksAgree();

        Command("videos 10");
        RunUntil(() => Ticked() == 10);
        // One second is left of the day and the timer is set anew, so the two seconds that pass
        // carry it over the end and the ticks start from none.
        State.EndOfDay = 1;
        VellEventHandler.SetEndOfDay();
        Pass(2);
        Assert.Equal((0, true), (Ticked(), Find<VideoChallengeItem>().ClickButton.IsVisible));

        // A video counts as seen when the second child of its tick is visible.
        int Ticked() => Find<VideoChallengeItem>().Ticks.Children.Cast<Panel>().Count(tick => tick.Children[1].IsVisible);
    }

    [AvaloniaFact]
    public void A_video_task_leads_to_the_videos_which_complete_it()
    {
        Command("task Holdem Video 1");
        CatchUp();
        Press("ChallengesKey");
        Challanges.Instance!.mainScrollView.Cards.OfType<DailyTask>().First().ShowStartButton();
        Press("StartButton");
        Assert.IsType<VideoWatcher>(PopupView.Top);
        Watch("WatchButton");
        RunUntil(() => !Values.ChallengeInfov2.Unpack().Exists(task => task is { Mode: PokerMode.Holdem, Type: ChallengeTargetType.Video }));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_own_row_rides_between_the_edges_and_the_board_refreshes_in_place()
    {
        // One chip more than the bot at index 39 of the sorted list, the 40th richest, puts the
        // player on rank 40.
        Arrange($"chips {OnServer(_ => Server.World.Accounts.Bots.Select(bot => bot.Info.Chip).OrderDescending().ElementAt(39)) + 1}");
        Press("LeadersKey");
        var board = Find<LeaderboardLeaderVAV>();
        Assert.Equal(("40", 4), (board.Riding.Index.Text, ((LeaderLine)board.Rows.Items[0]).Rank));

        var lowest = board.Rows.Bounds.Height - board.Riding.Height;
        // The rows begin with rank 4, so rank 40 is row 36. At offset 0 it lies below the edge and
        // sticks to the bottom; 36 heights less 200 puts it at 200; at 6000 it has passed the top
        // and sticks at 0.
        foreach (var (offset, top) in new (double, double)[] { (0, lowest), (36 * board.Riding.Height - 200, 200), (6000, 0) })
        {
            board.Rows.Offset = offset;
            Window.UpdateLayout();
            Pass(0.25);
            Assert.Equal(top, -board.Riding.Y, 1.0);
        }

        Server.Command("chips 1");
        Clock.Step(601);
        RunUntil(() => board.Riding.Index.Text == "100+");
        // The refresh has changed the rank but must not scroll the list back to its start.
        Assert.True(board.Rows.Offset > 5000);
    }

    [AvaloniaFact]
    public void An_overview_sorts_leads_to_the_pressed_row_and_comes_back_without_a_request()
    {
        Press("LeadersKey");
        Press(nameof(LeadersType.AllCountries));
        var page = Viewers.Leaderboards;
        var richest = page.Overview.Items[0];
        Press("SortByChips");
        Press("SortByChips");
        // Two presses turn the order round, so what was the first row is now the last.
        Assert.Equal(((OverviewLine)richest).Id, ((OverviewLine)page.Overview.Items[^1]).Id);

        var poorest = (OverviewLine)page.Overview.Items[0];
        // RowOf needs the rows of the new order to be laid out.
        Window.UpdateLayout();
        ((OverviewItem)page.Overview.RowOf(0)!).OpenButton.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => ApiRequest.UnderWay == 0);
        Assert.Equal([poorest.Id], page.Players.Rows.Items.Cast<LeaderLine>().Select(line => line.Flag).Distinct());

        page.Dismiss();
        // The first Dismiss leads back from the country to the overview, richest first again; the
        // second closes the page.
        Assert.Equal((0, true, ((OverviewLine)richest).Id), (ApiRequest.UnderWay, page.IsOpen, ((OverviewLine)page.Overview.Items[0]).Id));
        page.Dismiss();
        Assert.False(page.IsOpen);
    }

    [AvaloniaFact]
    public void The_sit_and_go_tells_its_race_unmoved_and_opens_its_wings_in_the_middle()
    {
        var games = ModernLobbyGroupsVAV.Instance!;
        Until(() => games.TopCandiditeList.Count > 0);
        var cell = games.snapper.Children.OfType<SitNGoItem>().Single();
        Assert.Contains($"{games.TopCandiditeList[0].Current}/1000", cell.StatusText.Text);
        Assert.Null(games.SitNGoPanel);

        games.OnClick(cell.SiblingIndex);
        RunUntil(() => games.SitNGoPanel?.videoController.IsPlaying == true);
        games.Stakes.Step(2);
        var wings = games.SitNGoPanel!;
        Assert.Equal(("London", "5,000,000,000", "$750,000,000"), (wings.ringTextIcon.Text, wings.jackpotText.Text, wings.prizeText.Content));

        Command("race 2 90");
        Press("ListButton");
        Assert.Contains(wings.Racers.Items.Cast<LeaderLine>(), line => line.IsOwn);
        Localization.SetLanguage("tr-TR");
        // With an empty count the localized text shrinks to what follows the number, which shows
        // that lines already listed changed their language too.
        Assert.All(wings.Racers.Items.Cast<LeaderLine>(), line => Assert.EndsWith(Localization.Text("PointsShort", ("count", "")), line.Figure));
        Press("NextButton");
        Pass(1);
        Assert.False(wings.IsVisible);
    }

    [AvaloniaFact]
    public void A_clip_waits_until_it_is_shown_gives_way_to_a_later_one_and_finishes_once()
    {
        var finished = 0;
        var video = Window.Root.Add(new VideoController { IsVisible = false, hasControlPanel = true, OnFinish = () => finished++ });
        video.SetupVideo("0");
        // Set while the player is hidden, so it replaces the first clip before either has begun to
        // load.
        video.SetupVideo("1");
        Assert.False(video.loaderCircle.IsVisible);

        video.IsVisible = true;
        Until(() => video.IsPlaying);
        Assert.Equal("0:02", video.TimeText.Text);
        video.TrackSlider.Value = 0.5;
        Pass(3);
        // The text counts down: half of a two-second clip leaves 0:01. Moving the slider stops the
        // clip, so three seconds later nothing has changed and nothing has finished.
        Assert.Equal((false, "0:01", 0), (video.IsPlaying, video.TimeText.Text, finished));
        video.PlayOrStop();
        Pass(3);
        // Playing on uses up the last second, and the two seconds beyond it must not report the
        // end again.
        Assert.Equal((false, "0:00", 1), (video.IsPlaying, video.TimeText.Text, finished));
    }
}
