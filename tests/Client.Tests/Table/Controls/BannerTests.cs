/*
 * Drives the table's banners and notices by stepping the clock and clicking with the mouse. Most
 * of the tests check when something leaves or what it covers. The jackpot and kick-vote tests
 * check what reaches the server, the first as a request and the second as a hub call.
 */
namespace Vell.Client.Tests;

public class BannerTests : TableControlTest
{
    [AvaloniaFact]
    public void The_turn_banner_counts_down_starts_anew_and_leaves_at_zero()
    {
        var banner = Viewers.YouTurnBackToGame;
        banner.Show(15);
        // 2.5 seconds are left and the text rounds up to 3. After the restart below, 4.9 left
        // reads 5 and the "loss" class must be gone again.
        Clock.Step(12.5);
        Assert.Equal(("3", true), (banner.TimerValue.Text, banner.TimerValue.Classes.Contains("loss")));
        banner.Show(10);
        Clock.Step(5.1);
        Assert.Equal(("5", false, true), (banner.TimerValue.Text, banner.TimerValue.Classes.Contains("loss"), banner.IsVisible));
        Clock.Step(5.6);
        Assert.False(banner.IsVisible);
    }

    [AvaloniaFact]
    public void The_turn_banner_closes_all_that_covers_the_table_where_side_panels_take_turns()
    {
        Values.Scripts.Room = Room;
        SidePanel first = new(), second = new();
        first.Show();
        second.Show();
        Assert.Equal((false, true), (first.IsOpen, second.IsOpen));
        new PopupView().Open();
        Viewers.YouTurnBackToGame.Show(15);
        Click(Viewers.YouTurnBackToGame.BackButton);
        Assert.Equal((null, null), (PopupView.Top, Room.BackToGame));
    }

    [AvaloniaFact]
    public void The_turn_banner_hangs_beside_a_side_panel()
    {
        Viewers.Settings.Show();
        Clock.Step(1);
        Viewers.YouTurnBackToGame.Show(15);
        Clock.Step(1);
        Assert.All(Viewers.Settings.VisibleParts.OfType<Button>(), key => Assert.False(AreaOf(key).Intersects(AreaOf(Viewers.YouTurnBackToGame))));

        // Bounds are relative to a control's parent, so both areas are brought into window
        // coordinates before they are compared. It throws if the control is not in the window.
        Rect AreaOf(Control control) => new Rect(control.Bounds.Size).TransformToAABB(control.TransformToVisual(Window)!.Value);
    }

    /// <summary>
    /// A text shown alone stays for more than 6.5 seconds, as "third" proves. "second" is gone 3.5
    /// seconds after it came, 7.5 after "first", so replacing a text does not start its time anew.
    /// </summary>
    [AvaloniaFact]
    public void A_second_text_leaves_when_the_first_was_due()
    {
        var banner = Viewers.GenericText;
        banner.Show("first");
        Clock.Step(4);
        banner.Show("second");
        Clock.Step(3.5);
        Assert.False(banner.IsVisible);
        banner.Show("third");
        Clock.Step(6.5);
        Assert.True(banner.IsVisible);
    }

    [AvaloniaFact]
    public void The_jackpot_notice_saves_the_setting()
    {
        Viewers.JackpotNotification.Show();
        // The second press must not save again: Assert.Single below allows one request.
        Click(Viewers.JackpotNotification.Accept, times: 2);
        Until(() => Server.Requests.Count > 0);
        Assert.Contains("\"j\":true", Assert.Single(Server.Requests).Body);
    }

    [AvaloniaTheory]
    [InlineData("me", KickChoice.Pending, "KickChoice[2]")]
    [InlineData("me", KickChoice.Yes, "")]
    [InlineData("other", KickChoice.Pending, "")]
    public void Only_a_voter_who_has_not_voted_is_asked(string voter, KickChoice choice, string sent)
    {
        var vote = Viewers.VoteKickScreen;
        vote.Show(new() { TimeLeft = 20_000, Vote = [new() { UserId = voter, Choice = choice }] });
        // The click helper fails on a hidden control, so the rows without buttons skip the press
        // and expect nothing sent.
        if (vote.Buttons.IsVisible) Click(vote.No, times: 2);
        Assert.Equal(sent, Sent());
    }

    [AvaloniaFact]
    public void The_prize_wheel_stops_on_the_prize_and_makes_way_for_the_game()
    {
        // 3000 stands at index 1 of the payouts, which is the slice the needle must stop on.
        SitNGoPrize.Show(Room, new() { WinningPayout = 3000, Payouts = [2000, 3000, 5000, 10_000] });
        var wheel = Room.Back.Children.OfType<SitNGoPrize>().Single();
        Clock.Step(5.5);
        Assert.Equal((1, true), (wheel.Wheel.Spinner.SliceUnderNeedle, wheel.Prize.IsVisible));
        Clock.Step(2.5);
        Assert.True(wheel.IsGone);
    }
}
