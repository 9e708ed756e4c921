/*
 * Checks where elements land when they are placed by anchors, by order among siblings, under
 * another parent, or by a flight to an element elsewhere. Position and anchors count upwards while
 * Bounds and TranslatePoint count downwards, so a y changes its sign between the two. Near allows
 * a millionth of difference, since turning and scaling round.
 */
namespace Vell.Stage.Tests;

public class PlacementTests : SteppedTest
{
    /// <summary>
    /// The panel is 1920 by 1080. In the first case the pivot lies at (960 + 10, 540 - 20) from the
    /// top left, and half the size less gives (920, 500). Size is added to the span between the
    /// anchors, so the third is 1920 - 100 = 1820 wide; with null the element fills the span.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("0.5,0.5", "0.5,0.5", "0.5,0.5", "100,40", "920,500,100,40")]
    [InlineData("0,1", "0,1", "0,1", "100,40", "10,-20,100,40")]
    [InlineData("0,0", "1,0", "0.5,0", "-100,40", "60,1020,1820,40")]
    [InlineData("0,0", "1,0.5", "0.5,0.5", null, "10,520,1920,540")]
    public void Anchors_pivot_position_and_size_give_the_place(string min, string max, string pivot, string? size, string expected)
    {
        var panel = Show(new Anchored());
        var child = panel.Add(new Border { Pivot = Point.Parse(pivot) }, new Point(10, 20));
        Anchored.SetAnchorMin(child, Point.Parse(min));
        Anchored.SetAnchorMax(child, Point.Parse(max));
        Anchored.SetSize(child, size is null ? null : Vector.Parse(size));
        Clock.Step();
        Assert.Equal(Rect.Parse(expected), new Rect(child.TranslatePoint(default, panel)!.Value, child.Bounds.Size));
    }

    [AvaloniaFact]
    public void A_new_order_among_siblings_is_drawn()
    {
        var (red, blue) = (new Decorator { Child = new Border { Background = Brushes.Red } }, new Border { Background = Brushes.Blue });
        using var screen = new Snapshot(new Panel { Children = { red, blue } });
        Assert.Equal(Colors.Blue, screen[50, 50]);
        red.BringToFront();
        Assert.Equal(Colors.Red, screen[50, 50]);
    }

    [AvaloniaFact]
    public void Another_parent_changes_nothing_on_the_screen()
    {
        var root = new Anchored();
        Show(new Scaled { Child = root, Width = 1280, Height = 720 });
        var seat = root.Add(new Anchored { Scale = 2, Angle = 90 }, new Point(300, 100));
        var pot = root.Add(new Canvas { Width = 200, Height = 100, Scale = 0.5, Angle = -30 }, new Point(-50, 0));
        var chip = seat.Add(new Border { Width = 40, Height = 20 }, new Point(10, 0));
        chip.WhenHidden(Note("hidden"));
        // Turned by 90 and doubled, (10, 0) becomes (0, 20), which added to (300, 100) gives this
        // point.
        Near(new Point(300, 120), chip.WorldPosition);
        var corner = chip.TranslatePoint(default, Window)!.Value;

        chip.SetParent(pot);
        // The corner depends on angle and scale as well as position, so the chip must make up for
        // both panels' turns and scales.
        Near(corner, chip.TranslatePoint(default, Window)!.Value);
        Near(new Point(10, 0), seat.ToLocal(chip.WorldPosition));
        Assert.Empty(Log);
    }

    [AvaloniaFact]
    public void An_element_that_is_still_hidden_flies_to_one_in_another_panel()
    {
        var root = Show(new Anchored());
        var counter = root.Add(new StackPanel { Width = 100, Height = 200 }, new Point(500, 400)).Add(new Border { Height = 50 });
        var coin = root.Add(new Border { Width = 30, Height = 30, IsVisible = false });
        coin.MoveTo(counter, 1);
        Clock.Step(1);
        // The stack's top is at 400 + 100 = 500, and the counter's middle is 25 below it.
        Near(new Point(500, 475), coin.Position);

        coin.IsVisible = true;
        coin.WhenHidden(Note("hidden"));
        coin.SendToBack();
        Assert.Same(coin, root.Children[0]);
        Assert.Empty(Log);
    }

    static void Near(Point expected, Point actual) => Assert.True(Point.Distance(expected, actual) < 1e-6, $"{actual} is not {expected}");
}
