/*
 * Checks how the desktop window treats Enter and Escape, and how the frame rate is measured. The
 * key tests open a popup, let a second pass so that it takes presses, and then strike the real key
 * on the window.
 */
using Avalonia.Input;

namespace Vell.Client.Tests;

public class DesktopTests() : WindowTest(new Size(320, 180))
{
    /// <summary>
    /// "big gold,go," makes three keys, the last without a class, and the gold one is pressed.
    /// "danger,go" leads to the second. With two gold keys none stands out, so clicked stays -1.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("big gold,go,", 0)]
    [InlineData("danger,go", 1)]
    [InlineData("gold,gold", -1)]
    public void Enter_presses_the_one_key_that_stands_out(string looks, int pressed)
    {
        var keys = new StackPanel();
        var clicked = -1;
        foreach (var (index, look) in looks.Split(',').Index())
        {
            var key = keys.Add(new Button { Content = "Key" });
            key.Classes.AddRange(look.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            key.Click += (_, _) => clicked = index;
        }
        new PopupView { Content = keys }.Open();
        Clock.Step(1);
        Window.Press(PhysicalKey.Enter);
        Assert.Equal(pressed, clicked);
    }

    [AvaloniaFact]
    public void Frames_that_follow_each_other_at_once_do_not_raise_the_rate()
    {
        // Each pair takes 1/30 second for two frames, which is 60 a second. The mean of the rates
        // of single frames would be about 5000 instead, as the short one alone counts as 10,000.
        for (var pair = 0; pair < 60; pair++)
        {
            FPSDisplay.Measure(0.0001);
            FPSDisplay.Measure(2 / 60.0 - 0.0001);
        }
        Assert.Equal(60, FPSDisplay.fpsAverage);
        Assert.InRange(FPSDisplay.lastFps, 50, 70);
    }

    [AvaloniaFact]
    public void Escape_closes_a_popup_whose_focused_key_has_been_locked()
    {
        var key = new Button { Content = "Key" };
        var popup = new PopupView { Content = key };
        popup.Open();
        Clock.Step(1);
        // The click gives the key the focus. Locking it then must not keep Escape from reaching
        // the popup.
        Window.Click(key);
        key.Lock();
        Window.Press(PhysicalKey.Escape);
        Assert.False(popup.IsOpen);
    }
}
