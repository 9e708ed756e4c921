/*
 * Drives RecycledList, SnapStrip and Reel, mostly in a box of 340 by 500 at the window's top left
 * corner, and checks where their children end up. NewList builds a list that must measure its rows
 * to know their height, and counts in _made how many are built. Drag plays a pull of the mouse
 * over several frames, since speed decides what a release does. The Clock has to be stepped after
 * a change before places are read.
 */
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Stage.Tests;

public class ListTests : SteppedTest
{
    int _made;

    /// <summary>
    /// The list is 500 high. Item 5000 is 30 high, so align 0.5 gives (500 - 30) / 2 = 235. Item
    /// 9999 is the last and cannot rise above 470. Item 2 has just 30 + 70 = 100 above it, so it
    /// cannot sink lower.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(5000, 0, 0, 0)]
    [InlineData(5000, 0.5, 0.3, 235)]
    [InlineData(9999, 0, 0.3, 470)]
    [InlineData(2, 1, 0, 100)]
    public void Scrolling_to_an_item_among_rows_of_unknown_height_is_exact_and_needs_few_rows(int index, double align, double seconds, double top)
    {
        var list = NewList(number => number % 3 == 1 ? 70 : 30);
        list.Show(Enumerable.Range(0, 10_000));
        list.ScrollTo(index, align, seconds);
        Clock.Step(1);
        Assert.Equal((index, top), (list.RowOf(index)!.DataContext, list.RowOf(index)!.Bounds.Top));
        Assert.All(list.Rows.Zip(list.Rows.Skip(1)), pair => Assert.Equal(pair.First.Bounds.Bottom, pair.Second.Bounds.Top));
        Assert.InRange(_made, 1, 45);
    }

    [AvaloniaFact]
    public void What_is_in_sight_stays_when_items_come_and_go_before_it()
    {
        var list = NewList(_ => 60);
        list.Show(Enumerable.Range(0, 100));
        Clock.Step();
        // Item 21 starts at 21 * 60 = 1260, 40 below this offset, and its row must stay there
        // though thirty items come in before it and item 20 goes.
        list.Offset = 1220;
        Clock.Step();
        var row = list.RowOf(21)!;
        list.Show(Enumerable.Range(-30, 130).Where(number => number != 20));
        Clock.Step();
        Assert.Equal((21, 40), (row.DataContext, row.Bounds.Top));

        list.Show(new[] { 500, 501 });
        Clock.Step();
        Assert.Equal([0, 60], list.Rows.Select(shown => shown.Bounds.Top));
        list.Show(Array.Empty<int>());
        Clock.Step();
        Assert.Empty(list.Rows);
    }

    [AvaloniaFact]
    public void A_chat_follows_new_lines_until_the_player_scrolls_back()
    {
        var list = NewList(number => 40 + number % 4 * 20);
        list.SticksToEnd = true;
        foreach (var count in new[] { 3, 50, 51 })
        {
            list.Show(Enumerable.Range(0, count));
            Clock.Step();
        }
        Assert.Equal(500, list.RowOf(50)!.Bounds.Bottom);
        // One notch back leaves the end, so the nine lines added next must move nothing.
        Window.MouseWheel(new Point(50, 50), new Vector(0, 1));
        Clock.Step(1);
        var top = list.RowOf(46)!.Bounds.Top;
        list.Show(Enumerable.Range(0, 60));
        Clock.Step(1);
        Assert.Equal((top, false, false), (list.RowOf(46)!.Bounds.Top, list.IsAtEnd, Clock.IsMoving));
    }

    [AvaloniaFact]
    public void A_header_has_a_line_of_a_grid_to_itself()
    {
        var list = NewList(_ => 50).Row<string, Border>((row, _) => row.Height = 20, header: true);
        (list.Columns, list.Spacing, list.Padding) = (3, 10, new Thickness(10));
        list.EndReached += Note("end");
        list.Show(new object[] { "first", 1, 2, 3, 4, "second", 5 });
        Clock.Step(0.1);
        // Three columns share 320 - 2 * 10 = 300 pixels. The second header starts a new line
        // although item 4 left two columns free.
        Assert.Equal(["10,10,320,20", "10,40,100,50", "120,40,100,50", "230,40,100,50", "10,100,100,50", "10,160,320,20", "10,190,100,50"],
            list.Rows.Select(row => row.Bounds.ToString().Replace(" ", "")));
        Assert.Equal(["end"], Log);
    }

    [AvaloniaFact]
    public void A_throw_glides_on_and_presses_no_button()
    {
        var list = Corner(new RecycledList()).Row<int, Button>(() => new Button { Height = 400, Width = 300 });
        list.AddHandler(Button.ClickEvent, (_, _) => Log.Add("click"));
        list.Show(Enumerable.Range(0, 100));
        Drag(new Point(50, 300), new Vector(0, -200), hold: 0);
        Clock.Step(5);
        Assert.True(list.Offset > 500 && !Clock.IsMoving);
        Assert.Empty(Log);
        Drag(new Point(50, 300), new Vector(0, -4), hold: 0);
        Assert.Equal(["click"], Log);
    }

    /// <summary>
    /// The pitch is 200 and the strip starts at 2. Let go at once, 60 pixels are enough for the
    /// next item; after half a second's rest 60 / 200 = 0.3 falls back to 2 and 120 / 200 = 0.6
    /// goes on to 3.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(-60, 0, 3)]
    [InlineData(-60, 0.5, 2)]
    [InlineData(-120, 0.5, 3)]
    [InlineData(60, 0, 1)]
    public void A_carousel_goes_on_when_flicked_and_else_to_the_nearest(double way, double hold, int index)
    {
        var strip = Corner(new SnapStrip { Pitch = 200, MiddleGrowth = 0.5 });
        strip.Children.AddRange(Enumerable.Range(0, 5).Select(_ => new Border { Width = 100 }));
        strip.GoTo(2, instant: true);
        strip.IndexChanged += chosen => Log.Add($"{chosen}");
        Drag(new Point(170, 100), new Vector(way, 0), hold);
        Clock.Step(1);
        Assert.Equal((0, 1.5, 200, 1), (strip.Children[index].X, strip.Children[index].Scale, strip.Children[index + 1].X, strip.Children[index + 1].Scale));
        Assert.Equal(index == 2 ? [] : [$"{index}"], Log);
    }

    [AvaloniaTheory]
    [InlineData(30)]
    [InlineData(-30)]
    public void A_reel_runs_out_on_its_item_without_turning_back(double speed)
    {
        var reel = Corner(new Reel());
        reel.Show("ABCDEFG", () => new TextBlock(), (cell, letter) => cell.Text = $"{letter}");
        reel.Spin(speed);
        Clock.Step(1.23);
        List<double> places = [];
        // Times speed, the places rise in either direction, so sorting them must change nothing.
        reel.StopAt(6, 2).OnUpdate(() => places.Add(reel.Place * speed));
        Clock.Step(2);
        Assert.Equal(places.Order(), places);
        // Y points up, so this reads from the top; G, item 6, is in the middle and A follows it
        // round the end.
        Assert.Equal("EFGAB",
            string.Concat(reel.Children.Cast<TextBlock>().Where(cell => Math.Abs(cell.Y) <= 200).OrderBy(cell => -cell.Y).Select(cell => cell.Text)));
        Assert.Equal((6, false), (reel.Index, reel.IsTurning));
    }

    /// <summary>
    /// The height is set two levels inside the row, so the list learns it by measuring. The first
    /// function runs when a row is built, the second when an item is put into one.
    /// </summary>
    RecycledList NewList(Func<int, double> height) => Corner(new RecycledList()).Row<int, Border>(() =>
    {
        _made++;
        return new Border { Child = new Border { Child = new Border() } };
    }, (row, number) => ((Border)row.Child!).Child!.Height = height(number));

    T Corner<T>(T control) where T : Control
    {
        control.Width = 340;
        control.Height = 500;
        control.HorizontalAlignment = HorizontalAlignment.Left;
        control.VerticalAlignment = VerticalAlignment.Top;
        return Show(control);
    }

    void Drag(Point from, Vector way, double hold)
    {
        Clock.Step();
        Window.MouseDown(from, MouseButton.Left);
        for (var i = 1; i <= 4; i++)
        {
            Clock.Step();
            Window.MouseMove(from + way * i / 4, RawInputModifiers.LeftMouseButton);
        }
        // With no hold the release follows the last move at once and counts as a throw; a rest
        // lets the speed die.
        Clock.Step(hold);
        Window.MouseUp(from + way, MouseButton.Left);
    }
}
