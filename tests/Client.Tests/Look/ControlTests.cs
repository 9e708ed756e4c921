/*
 * Tries out the client's controls in a headless window, from amounts and player rows to the stock
 * inputs under the game's own templates. A test places its control with Show, which also lays it
 * out, then drives it by properties, mouse or keys and steps the clock where something moves.
 * OnCanvasTest gives each test a new window and a reset clock, and its Dispose fails the test if a
 * fault was reported meanwhile.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class ControlTests : OnCanvasTest
{
    /// <summary>
    /// Digits give way as the width shrinks: the same amount is written in full at 400, as $45.12B
    /// at 120 and as $45B at 60. long.MinValue is included because its positive counterpart doesn't
    /// fit in a long, so plain negation would overflow.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(45_123_456_789, 400, "$45,123,456,789")]
    [InlineData(45_123_456_789, 120, "$45.12B")]
    [InlineData(45_123_456_789, 60, "$45B")]
    [InlineData(-2_500_000, 100, "$-2.5M")]
    [InlineData(long.MinValue, 900, "$-9,223,372,036,854,775,808")]
    public void An_amount_is_as_exact_as_its_room_allows(long amount, double room, string written) =>
        Assert.Equal(written, Show(new AmountText { Amount = amount, MaxWidth = room }).Written);

    [AvaloniaFact]
    public void The_top_bar_shows_its_first_amount_at_once_and_ends_at_the_last_one()
    {
        var bar = Show(new TopBar());
        var chips = (AmountText)bar.ChipsBalance.Content!;
        bar.Chips = 1000;
        Assert.Equal((1000, false), (chips.Amount, bar.GoldBalance.IsVisible));
        bar.Chips = 9000;
        Clock.Step(0.2);
        Assert.InRange(chips.Amount, 1001, 8999);
        // Hidden in the middle of its count and then given a new amount, the bar must still end at
        // that last amount.
        bar.IsVisible = false;
        bar.Chips = 50;
        Clock.Step(1);
        Assert.Equal(50, chips.Amount);
    }

    [AvaloniaFact]
    public void A_row_shows_outside_text_as_it_is_and_forgets_the_face_of_the_player_before()
    {
        // The name holds markup and the country looks like a path. The first must show as plain
        // characters, the second must cause no fault.
        var row = Show(new PlayerRow { PlayerName = "<size=900>Eve", Country = "../x", Reference = "Vell" });
        var face = row.FindDescendantOfType<Avatar>()!;
        Assert.NotNull(face.Source);
        Assert.Equal("<size=900>Eve", Markup.Plain(row.FindDescendantOfType<RichText>()!.Text!));
        // A row is reused for other players, so clearing the reference has to remove the picture
        // at once.
        row.Reference = "";
        Assert.Null(face.Source);
        row.Reference = "Vell";
        Assert.NotNull(face.Source);
    }

    [AvaloniaFact]
    public void A_face_keeps_its_colour_when_the_picture_host_moves()
    {
        // The three references differ only in their port, so equal walls show that the host has no
        // part in choosing the colour.
        int[] walls = [.. new[] { 5001, 5002, 5003 }.Select(port => WallOf($"http://127.0.0.1:{port}/pictures/faces/1f98a.webp"))];
        Assert.Single(walls.Distinct());

        int WallOf(string reference) => Show(new Avatar { Reference = reference }).FindDescendantOfType<AvatarDisc>()!.Wall;
    }

    [AvaloniaFact]
    public void A_label_reads_in_the_direction_of_its_text()
    {
        // The first letter is Latin, yet the label must read right to left, so the first letter
        // alone can't decide the direction.
        var label = Show(new TextBlock { Text = "12M ليلى!" });
        Assert.Equal(FlowDirection.RightToLeft, label.FlowDirection);
        label.Text = "Lola";
        Assert.Equal(FlowDirection.LeftToRight, label.FlowDirection);
    }

    [AvaloniaFact]
    public void A_loading_ring_asks_for_frames_only_while_it_is_shown()
    {
        var holder = Show(new Border { Child = new LoadingRing() });
        Assert.True(Clock.IsMoving);
        // Hides the parent, which leaves the ring's own IsVisible true. The ring has to notice
        // that it is out of sight all the same.
        holder.IsVisible = false;
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void A_flyout_eases_in()
    {
        var words = new TextBlock { Text = "Hello" };
        new Flyout { Content = words }.ShowAt(Show(new Button()));
        // The presenter exists only once the flyout is shown, so it is looked up from the content
        // inside it.
        var sheet = words.FindAncestorOfType<FlyoutPresenter>()!;
        Clock.Step(0.05);
        Assert.InRange(sheet.Opacity, 0.1, 0.9);
        Clock.Step(0.5);
        Assert.Equal((1, 1), (sheet.Opacity, sheet.Scale));
    }

    [AvaloniaFact]
    public void The_thumb_of_a_list_follows_though_the_mouse_first_moves_sideways_and_the_list_grows()
    {
        var list = new RecycledList { Width = 400, Height = 400 }.Row<int, TextBlock>((row, number) => row.Text = $"{number}");
        Show(list);
        list.Show(Enumerable.Range(0, 1000));
        Clock.Step(0.1);
        var thumb = Window.MiddleOf(list.FindDescendantOfType<Thumb>()!);
        Window.MouseDown(thumb, MouseButton.Left);
        Window.MouseMove(thumb + new Point(1, 0));
        // The list grows by one row while the thumb is held, which must not break the drag.
        list.Show(Enumerable.Range(0, 1001));
        Clock.Step(0.1);
        Window.MouseMove(thumb + new Point(1, 100));
        Clock.Step(0.1);
        // Positions count from where the thumb was pressed, so the whole drag is 120 units down
        // and not 100 plus 120.
        Window.MouseMove(thumb + new Point(1, 120));
        Clock.Step(0.1);
        Window.MouseUp(thumb + new Point(1, 120), MouseButton.Left);
        Assert.InRange(list.FirstIndex, 600, 750);
    }

    [AvaloniaFact]
    public void The_inputs_work_under_our_own_templates()
    {
        var slider = new Slider { Orientation = Orientation.Vertical, Height = 300 };
        var choice = new ComboBox { ItemsSource = new[] { "one", "two" } };
        var toggle = new ToggleSwitch();
        var field = new TextBox();
        var list = new ListBox { Height = 200, ItemsSource = Enumerable.Range(0, 10_000) };
        Show(new StackPanel { Width = 400, Children = { choice, slider, toggle, field, list } });

        Click(choice);
        // The container of the second choice is there only after the click above has opened the
        // box.
        Click(choice.ContainerFromIndex(1)!);
        // A click lands in the middle of the control, which is 50 on the slider's default range of
        // 0 to 100.
        Click(slider);
        Click(toggle);
        Click(field);
        Window.KeyTextInput("Hi");
        Window.MouseWheel(list.TranslatePoint(new Point(50, 50), Window)!.Value, new Vector(0, -5));

        Assert.Equal(("two", true, "Hi"), (choice.SelectedItem, toggle.IsChecked, field.Text));
        Assert.Equal(50, slider.Value, tolerance: 2);
        Assert.True(list.Scroll!.Offset.Y > 0);
        // Few of the 10,000 items may have a container, or the template has lost the list's
        // virtualization.
        Assert.InRange(list.GetRealizedContainers().Count(), 1, 10);
        Press(PhysicalKey.F11);
        Assert.Equal(WindowState.FullScreen, Window.WindowState);
    }
}
