using Avalonia.Headless;
using Avalonia.Input;

namespace Vell.Client.Tests;

static class WindowInput
{
    /// <summary>With the mouse, in its middle: whatever lies over it gets the click.</summary>
    public static void Click(this Window window, Control control)
    {
        window.UpdateLayout();
        var middle = control.TranslatePoint(new Rect(control.Bounds.Size).Center, window)!.Value;
        window.MouseDown(middle, MouseButton.Left);
        window.MouseUp(middle, MouseButton.Left);
    }

    public static void Press(this Window window, PhysicalKey key)
    {
        window.KeyPressQwerty(key, RawInputModifiers.None);
        window.KeyReleaseQwerty(key, RawInputModifiers.None);
    }
}
