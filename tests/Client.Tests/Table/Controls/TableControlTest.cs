using Avalonia.Headless;

namespace Vell.Client.Tests;

/// <summary>A table of 50/100 whose controls are worked with the mouse, and a server that notes what they send.</summary>
public abstract class TableControlTest : ScriptedTest
{
    protected TableControlTest()
    {
        Connect();
        Window.Root.Children.Add(Room);
        Room.Info = new() { MaxPlayers = 5, Stake = [50, 100, 1000, 10_000] };
    }

    protected Room Room { get; } = new();

    /// <summary>All hub calls since the last time this was asked.</summary>
    protected string Sent()
    {
        CatchUp();
        var calls = string.Join(' ', Link.Calls);
        Link.Calls.Clear();
        return calls;
    }

    protected void Click(Control control, int times = 1)
    {
        var middle = MiddleOf(control);
        for (var press = 0; press < times; press++) Window.Click(middle);
    }

    protected void Wheel(Control control, double notches) => Window.MouseWheel(MiddleOf(control), new(0, notches));

    Point MiddleOf(Control control)
    {
        Window.UpdateLayout();
        Clock.Step(0.4);
        Assert.True(control.IsEffectivelyVisible, $"{control.Name} does not show.");
        return Window.MiddleOf(control);
    }
}
