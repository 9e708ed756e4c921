/*
 * Checks where top banners come to hang and what they leave free: keys of a page, the bet
 * countdown, other banners, notices and a toast. Each test puts controls on the canvas, slides
 * banners in, steps Clock until they rest and compares rectangles from AreaOf. Tests that need a
 * scene set Window.Scene before anything is shown over it. Two tests look at presses instead: when
 * a banner begins to take them, and when a received prize leaves.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client.Tests;

public class TopBannerTests : OnCanvasTest
{
    [AvaloniaFact]
    public void A_banner_leaves_the_keys_free_also_of_a_screen_that_opens_under_it()
    {
        var banner = new TopBanner { Content = new Border { Width = 480, Height = 140 } };
        Show(banner).SlideIn();
        Clock.Step(1);
        // 960 is the middle of a canvas 1920 wide; the banner may be off by up to 20.
        Assert.Equal(960, AreaOf(banner).Center.X, 20.0);

        // The key sits at the top of the page, where the banner already hangs, so one of the two
        // has to give way.
        var page = new PageView { Content = new Button { Width = 300, Height = 200, VerticalAlignment = VerticalAlignment.Top } };
        page.Open();
        Clock.Step(2);
        var key = (Button)page.Content;
        Assert.False(AreaOf(banner).Intersects(AreaOf(key)));
        var pressed = false;
        key.Click += (_, _) => pressed = true;
        Click(key);
        Assert.True(pressed);
    }

    [AvaloniaFact]
    public void A_banner_does_not_hide_how_long_the_player_may_still_bet()
    {
        Window.Scene = Show(new Panel { Width = 1920, Height = 1080 });
        var countdown = Window.Scene.Add(new BetCountdown
        {
            Margin = new(1140, 60, 0, 0), HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Top,
        });
        countdown.Run(10, 10, new Point());
        var banner = Show(new TopBanner { Content = new Border { Width = 480, Height = 140 } });
        banner.SlideIn();
        Clock.Step(1);
        Assert.False(AreaOf(banner).Intersects(AreaOf(countdown)));
    }

    [AvaloniaFact]
    public void A_banner_takes_presses_only_once_it_hangs()
    {
        var (pressed, key) = (0, new Button { Width = 480, Height = 140 });
        key.Click += (_, _) => pressed++;
        Show(new TopBanner { Content = key }).SlideIn();
        // At 0.2 s the banner is still on its way and the press must be lost; at 0.5 s the same
        // press counts.
        Clock.Step(0.2);
        Click(key);
        Assert.Equal(0, pressed);
        Clock.Step(0.3);
        Click(key);
        Assert.Equal(1, pressed);
    }

    [AvaloniaFact]
    public void A_banner_that_is_a_part_of_the_scene_does_not_flee_from_itself()
    {
        Window.Scene = Show(new Panel { Width = 1920, Height = 1080 });
        // The banner is a child of the scene it has to keep clear of. If it counted itself as an
        // obstacle it would go on moving, so its place is compared after another 0.7 s.
        var banner = Window.Scene.Add(new TopBanner { Content = new Button { Width = 480, Height = 140 } });
        banner.SlideIn();
        Clock.Step(1);
        var place = AreaOf(banner);
        Clock.Step(0.7);
        Assert.Equal(place, AreaOf(banner));
    }

    [AvaloniaFact]
    public void Two_banners_do_not_cover_each_other()
    {
        TopBanner[] banners = [.. Enumerable.Range(0, 3).Select(_ => new TopBanner { Content = new Border { Width = 480, Height = 140 } })];
        foreach (var banner in banners) Show(banner).SlideIn();
        Clock.Step(2);
        // Neighbours are compared, first with second and second with third.
        Assert.False(AreaOf(banners[0]).Intersects(AreaOf(banners[1])) || AreaOf(banners[1]).Intersects(AreaOf(banners[2])));
    }

    [AvaloniaFact]
    public void A_win_flies_into_the_balances_of_the_page_under_a_popup_and_its_amounts_lie_side_by_side()
    {
        Window.Scene = Show(new Panel { Width = 1920, Height = 1080 });
        new PageView { Content = new Panel() }.Open();
        new PopupView { Content = new Border { Height = 700 }, FrameWidth = 1280 }.Open();
        var banner = Show(new TopBanner { Content = new Border { Width = 480, Height = 140 } });
        banner.SlideIn();
        Clock.Step(1);
        RewardShow.Play(new() { Chips = 250_000_000, Gold = 5 });
        Clock.Step(2);
        Assert.Single(Window.VisibleParts.OfType<Balances>());
        // The reward has chips and gold, which gives two SpendingPopups beside the banner, three
        // notices in all.
        Control[] notices = [banner, .. Window.VisibleParts.OfType<SpendingPopup>()];
        Assert.Equal(3, notices.Length);
        // Each pair is tested both ways. Taking 4 off every side of one rectangle lets the edges
        // touch or overlap slightly.
        foreach (var one in notices)
            Assert.DoesNotContain(notices, other => other != one && AreaOf(other).Deflate(4).Intersects(AreaOf(one)));

        // Closing the popup while the chips are in the air takes their target away. Nothing is
        // asserted afterwards; the steps must merely run through without an exception.
        RewardShow.Play(new() { Chips = 5 });
        Clock.Step(0.5);
        PopupView.Opened[0].Close(); // and with it the balances that the chips fly to
        Clock.Step(3);
    }

    [AvaloniaFact]
    public void A_line_of_news_leaves_the_key_free_that_closes_a_popup()
    {
        // With these margins the key covers 1700 to 1764 across and 116 to 180 down on a canvas
        // 1920 wide, the corner in which the toast could get in its way.
        var key = Show(new Button
        {
            Width = 64, Height = 64, Margin = new(0, 116, 156, 0), HorizontalAlignment = HorizontalAlignment.Right, VerticalAlignment = VerticalAlignment.Top,
        });
        Window.Scene = (Panel)key.Parent!;
        Toast.Show("📡", "Something that has to be told in a line or two");
        Clock.Step(1);
        var toast = Window.VisibleParts.OfType<HeaderedContentControl>().Single(part => part.Classes.Contains("toast"));
        Assert.False(AreaOf(toast).Intersects(AreaOf(key)));
    }

    [AvaloniaFact]
    public void A_prize_that_has_been_seen_leaves_with_the_next_press()
    {
        Viewers.ChipReceive.Show(new() { Type = PlayerRequestType.CoinFlip, Chip = 5 });
        Clock.Step(1);
        Window.Click(Window.OnCanvas(100, 1000));
        // Neither the first press nor a whole minute removes the prize; it takes the second press.
        Clock.Step(60);
        Assert.True(Viewers.ChipReceive.IsVisible);
        Window.Click(Window.OnCanvas(100, 1000));
        Clock.Step(1);
        Assert.False(Viewers.ChipReceive.IsVisible);
    }

    /// <summary>
    /// Turns the control's own size into a rectangle in root coordinates, so that controls with
    /// different parents can be compared. The control must be in the window's visual tree, or there
    /// is no transform and the call throws.
    /// </summary>
    Rect AreaOf(Control control) => new Rect(control.Bounds.Size).TransformToAABB(control.TransformToVisual(Window.Root)!.Value);
}
