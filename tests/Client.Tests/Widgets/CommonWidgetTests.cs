/*
 * Tests the general widgets one at a time: carousel, movable piece, notice, repeating button,
 * slider events, background and endless decorations. Each test puts its widget on the canvas of
 * WidgetTest, acts on it by calls or window input, and moves the animations on with Clock.Step, so
 * the moments checked depend on stepped time. Where Clock.IsMoving is asserted false, the widget
 * must have stopped asking for further steps.
 */
using Avalonia.Headless;
using Avalonia.Input;

namespace Vell.Client.Tests;

public class CommonWidgetTests : WidgetTest
{
    /// <summary>
    /// In window coordinates, unlike those that Put takes. An element put at (0, 0) lies under this
    /// point, so the mouse tests can press here.
    /// </summary>
    static readonly Point Middle = new(480, 270);

    [AvaloniaFact]
    public void A_carousel_spreads_its_items_and_lifts_the_middle_one()
    {
        var carousel = Put(new ScrollScalerSimple { Width = 800, Height = 200, ContentWidth = 800, ScaleAnimAmount = 0.4, PositionAnimY = 20 });
        List<int> changes = [];
        carousel.OnChanged += changes.Add;
        carousel.Initialize([.. Enumerable.Range(0, 5).Select(_ => new Border())]);
        // The items stand 200 apart, so item 2 comes to rest at 2 * 200 - 400 = 0. There it gets
        // the full lift of 20 and a scale of 1 + 0.4, while its neighbours keep 0 and 1. OnChanged
        // tells index 2 once.
        carousel.GoToPosition(-400);
        Clock.Step(0.5);
        Assert.Equal([(-200, 0, 1), (0, 20, 1.4), (200, 0, 1)], carousel.Children.Skip(1).Take(3).Select(item => (item.X, item.Y, item.Scale)));
        Assert.Equal([2], changes);
        Assert.Equal(-400, carousel.ClosestXPosition());
    }

    [AvaloniaFact]
    public void A_carousel_takes_no_item_or_one()
    {
        var carousel = Put(new ScrollScalerSimple { ContentWidth = 800 });
        carousel.Initialize([]);
        carousel.Initialize([new Border()]);
        // A single item has nowhere to scroll to: the request for -300 leaves it at the origin,
        // and 0 is the closest resting place.
        carousel.GoToPosition(-300, instant: true);
        Assert.Equal((default, 0), (carousel.Children[0].Position, carousel.ClosestXPosition()));
    }

    [AvaloniaTheory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    public void A_piece_comes_back_only_if_it_was_open_or_is_forced(bool open, bool force, bool back)
    {
        var piece = Put(new MovablePiece { IsVisible = open, hidePosition = new(0, 100) });
        // The second Hide meets a piece that is already hidden. It must not overwrite what the
        // first one remembered, or the piece that was open would not come back.
        for (var i = 0; i < 2; i++)
        {
            piece.Hide();
            Clock.Step(0.5);
        }
        Assert.False(piece.IsVisible);
        piece.Show(force: force);
        Clock.Step(0.5);
        // Opacity and Y have to be at their resting values in all three rows, even for the piece
        // that stays invisible.
        Assert.Equal((back, 1, 0), (piece.IsVisible, piece.Opacity, piece.Y));
    }

    [AvaloniaFact]
    public void A_piece_that_is_shown_while_it_leaves_stays_and_an_unseen_one_takes_no_clicks()
    {
        var piece = Put(new MovablePiece());
        piece.Hide();
        // Only a part of the way out, so Show has to cancel the rest of the hiding. If its end
        // still ran, the piece would be invisible a second later.
        Clock.Step(0.1);
        piece.Show();
        Clock.Step(1);
        Assert.True(piece.IsVisible && piece.IsHitTestVisible);
        // IsVisible is still true right after an instant hide, so IsHitTestVisible is what keeps
        // the unseen piece from taking clicks.
        piece.Hide(instant: true);
        Assert.Equal((true, 0, false), (piece.IsVisible, piece.Opacity, piece.IsHitTestVisible));
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Showing_a_notice_twice_takes_it_away_or_restarts_it(bool restart)
    {
        var notice = Put(new PopupShow { RestartAnimOnNewPopup = restart });
        notice.Show();
        Clock.Step(1.5);
        notice.Show();
        Clock.Step(1.5);
        Assert.Equal(restart, notice.IsVisible);
        // A restarted notice was still up 1.5 after its second Show and must be gone at 2.6. The
        // Show that follows has to work whichever way the earlier one ended.
        Clock.Step(1.1);
        Assert.False(notice.IsVisible);
        notice.Show();
        Clock.Step(1);
        Assert.Equal((true, 1), (notice.IsVisible, notice.Scale));
    }

    [AvaloniaFact]
    public void A_held_button_repeats_ever_faster_until_it_is_let_go_or_switched_off()
    {
        var key = Put(new OnPointerPressedConverter { Width = 100 });
        List<double> clicks = [];
        key.Click += (_, _) => clicks.Add(Clock.Now);
        Window.MouseDown(Middle, MouseButton.Left);
        // Steps of 0.001 are fine enough to time each click to within 0.012. The gaps shrink from
        // 0.33 to 0.31, 0.27, 0.25 and so on down to 0.17.
        for (var i = 0; i < 2000; i++) Clock.Step(0.001);
        Assert.Equal([0.33, 0.64, 0.91, 1.16, 1.39, 1.60, 1.79, 1.96], clicks, (a, b) => Math.Abs(a - b) < 0.012);
        Window.MouseUp(Middle, MouseButton.Left);
        Clock.Step(1);
        // The eight repeats and one more click for letting go. The second that has passed adds
        // none.
        Assert.Equal(9, clicks.Count);

        Window.MouseDown(Middle, MouseButton.Left);
        // Switched off while the mouse is still down: no release arrives, so the button itself has
        // to end the repeating.
        key.IsEnabled = false;
        Clock.Step();
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void A_held_button_stops_at_the_last_choice_and_only_a_new_press_goes_round()
    {
        var (key, choice) = (Put(new OnPointerPressedConverter { Width = 100 }), 0);
        key.Click += (_, _) => choice = OnPointerPressedConverter.Next(choice, 1, count: 5);
        // Both rounds start from choice 0. Holding for 3 gives more clicks than the four needed to
        // reach the last of 5 choices, yet the choice waits at 4, also through the release. Only
        // the fresh press, by mouse or by key, takes it to 0.
        foreach (var press in (Action[])[() => Window.Click(Middle), () => Window.Press(PhysicalKey.Enter)])
        {
            Window.MouseDown(Middle, MouseButton.Left);
            for (var i = 0; i < 300; i++) Clock.Step(0.01);
            Window.MouseUp(Middle, MouseButton.Left);
            Assert.Equal(4, choice);
            press();
            Assert.Equal(0, choice);
        }
    }

    [AvaloniaFact]
    public void A_button_may_look_off_and_still_work()
    {
        var button = Put(new ButtonExtended { Classes = { "gold" } });
        var gold = button.Background;
        // Changes the background alone. Without the argument, Set(false) also clears IsEnabled,
        // and Set(true) restores both.
        button.Set(false, alsoSetClickable: false);
        Assert.True(button.IsEnabled && button.Background != gold);
        button.Set(false);
        Assert.False(button.IsEnabled);
        button.Set(true);
        Assert.True(button.IsEnabled && button.Background == gold);
    }

    [AvaloniaFact]
    public void Presses_and_drags_on_a_slider_are_told_in_order()
    {
        var told = "";
        Put(new PointerUpDownHelper
        {
            Child = new Slider { Width = 400 },
            OnPointerDownEvent = _ => told += "down ",
            OnDragStarted = _ => told += "drag ",
            OnPointerUpEvent = _ => told += "up ",
            OnDragEnded = _ => told += "drop",
        });
        Window.MouseDown(Middle, MouseButton.Left);
        // Three moves make a single "drag", and the release tells "up" before "drop".
        foreach (var x in new[] { 3, 40, 80 }) Window.MouseMove(Middle + new Point(x, 0), RawInputModifiers.LeftMouseButton);
        Window.MouseUp(Middle + new Point(80, 0), MouseButton.Left);
        Assert.Equal("down drag up drop", told);
    }

    [AvaloniaFact]
    public void A_background_shows_the_picture_asked_for_last_and_lets_go_of_it_while_hidden()
    {
        var standIn = new Border();
        var background = Put(new RawBackground { assetReference = "Challenge_Icon_0", releaseAtDisable = true, DisableObjects = { standIn } });
        void Shows(string name)
        {
            StepUntil(() => background.IsComplete, seconds: 0);
            Clock.Step(0.4);
            Assert.Equal((name, Colors.White, false), (((Sprite)background.Source!).Name, background.Tint, standIn.IsVisible));
        }

        Assert.Equal(0, background.Tint.A);
        // Asked for before the first picture has come in, so only the later one may appear. Until
        // then the tint is fully transparent.
        background.assetReference = "Challenge_Icon_1";
        background.Get();
        Shows("Challenge_Icon_1");

        // Kept from before the hiding, so that the old handle itself can be asked whether it was
        // released. Showing the background again has to load the picture anew.
        var handle = background.Current!;
        background.IsVisible = false;
        Assert.False(handle.IsValid || background.IsComplete);
        background.IsVisible = true;
        Shows("Challenge_Icon_1");
    }

    [AvaloniaFact]
    public void Endless_decorations_let_the_window_rest_while_they_are_hidden()
    {
        var (glow, pulse) = (Put(new GlowLoop()), Put(new Scale { scalerVec = new(2, 1), repeatRate = 3 }));
        Root.Children.AddRange([new Rotate(), new LoadRingColor(), new TrailMover(), new Particle(), new CoinMaterialController()]);
        Clock.Step(3);
        Assert.Equal(0.5, glow.Opacity, 3);
        Assert.Equal(2, pulse.ScaleX, 3);
        // Only the parent is hidden. One loop that fails to notice this would keep the clock
        // moving.
        Root.IsVisible = false;
        Clock.Step();
        Assert.False(Clock.IsMoving);
    }
}
