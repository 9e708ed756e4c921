/*
 * Checks how popups take the mouse and the keys away from what lies behind them and how they
 * close. Tests drive a headless window through Click and Press and move Clock by hand, so a popup
 * stands or is gone after a set time. Open shows a popup and lets half a second pass, and Counting
 * makes buttons that share the counter _clicks.
 */
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Client.Tests;

public class PopupViewTests : OnCanvasTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the count starts at zero without a reset.
    /// </summary>
    int _clicks;

    [AvaloniaFact]
    public void Neither_mouse_nor_keys_reach_what_lies_behind()
    {
        var behind = Show(Counting());
        behind.VerticalAlignment = VerticalAlignment.Top;
        behind.Focus();
        var popup = Open(new PopupView { Content = new TextBlock() });
        Click(behind);
        Press(PhysicalKey.Enter);
        // Several Tabs in a row, so that focus which goes round the popup and out again is caught
        // too.
        for (var i = 0; i < 4; i++)
        {
            Press(PhysicalKey.Tab);
            Assert.False(behind.IsFocused);
        }
        Assert.Equal((0, true), (_clicks, popup.IsOpen));

        popup.Close();
        Clock.Step(0.5);
        Click(behind);
        Clock.Step();
        Assert.Equal((1, true, false), (_clicks, popup.IsGone, Clock.IsMoving));
        Assert.Null(behind.CacheMode);
    }

    [AvaloniaFact]
    public void The_keys_stay_when_the_part_that_had_them_is_hidden_or_locked()
    {
        var behind = Show(Counting());
        // Both ways take the focus from a part inside the popup; the next Tab must find its way
        // back into the popup and not to the button behind.
        foreach (var take in new Action<Control>[] { part => part.IsVisible = false, part => part.IsEnabled = false })
        {
            var (first, second) = (new Button(), new Button());
            var popup = Open(new PopupView { Content = new StackPanel { Children = { first, second } } });
            Click(first);
            take(first);
            Clock.Step(0.1);
            Press(PhysicalKey.Tab);
            Assert.Equal((false, true), (behind.IsFocused, popup.IsKeyboardFocusWithin));
            popup.Close();
            Clock.Step(0.5);
        }
    }

    [AvaloniaFact]
    public void Escape_dismisses_one_at_a_time_but_no_question_that_must_be_answered()
    {
        PopupView[] popups = [Open(new()), Open(new() { CanDismiss = false }), Open(new()), Open(new())];
        Press(PhysicalKey.Escape);
        // Escape closes the topmost. The next press closes the third, and the two after that stop
        // at the second, which can't be dismissed and so shields the first.
        Assert.Equal([true, true, true, false], popups.Select(popup => popup.IsOpen));
        for (var i = 0; i < 3; i++) Press(PhysicalKey.Escape);
        Assert.Equal([true, true, false, false], popups.Select(popup => popup.IsOpen));
    }

    [AvaloniaFact]
    public void A_closing_popup_takes_no_second_press_and_may_be_opened_again()
    {
        var (buy, closed) = (Counting(), 0);
        var popup = Open(new PopupView { Content = buy, KeepWhenClosed = true });
        buy.Click += (_, _) => popup.Close();
        popup.Closed += () => closed++;
        Click(buy);
        Click(buy);
        Press(PhysicalKey.Enter);
        Assert.Equal(1, _clicks);

        // Reopening 0.05 s after Close catches the popup halfway, so Closed must not be raised for
        // that first closing.
        Clock.Step(0.05);
        Open(popup);
        Assert.Equal((true, 0), (popup.IsOpen, closed));
        Click(buy);
        Clock.Step(0.5);
        // KeepWhenClosed leaves the popup hidden but not gone, which is why it can be opened once
        // more.
        Assert.Equal((2, 1, false, false), (_clicks, closed, popup.IsVisible, popup.IsGone));
        Assert.True(Open(popup).IsOpen);
    }

    [AvaloniaFact]
    public void A_popup_still_closes_when_its_screen_is_hidden_meanwhile()
    {
        var (screen, popup, closed) = (Show(new Panel()), new PopupView(), 0);
        popup.Closed += () => closed++;
        popup.Open(screen);
        popup.Close();
        // Hiding the screen during the closing must not hold back Closed or leave the popup as
        // Top.
        screen.IsVisible = false;
        Clock.Step(0.5);
        Assert.Equal((1, true, null), (closed, popup.IsGone, PopupView.Top));
    }

    static PopupView Open(PopupView popup)
    {
        popup.Open();
        Clock.Step(0.5);
        return popup;
    }

    Button Counting()
    {
        var button = new Button();
        button.Click += (_, _) => _clicks++;
        return button;
    }
}
