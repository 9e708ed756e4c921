/*
 * Turns controls, points and keys into headless window input, each click or key press being a
 * press followed by its release.
 */
using Avalonia.Headless;
using Avalonia.Input;

namespace Vell.Client.Tests;

static class WindowInput
{
    /// <summary>With the mouse, in its middle: whatever lies over it gets the click.</summary>
    public static void Click(this Window window, Control control)
    {
        window.UpdateLayout();
        window.Click(window.MiddleOf(control));
    }

    public static void Click(this Window window, Point point)
    {
        window.MouseDown(point, MouseButton.Left);
        window.MouseUp(point, MouseButton.Left);
    }

    /// <summary>
    /// The centre is taken from the size alone, because TranslatePoint starts from the control's
    /// own coordinates. A control outside the window's tree has no translation, and Value throws.
    /// </summary>
    public static Point MiddleOf(this Window window, Control control) => control.TranslatePoint(new Rect(control.Bounds.Size).Center, window)!.Value;

    public static Point OnCanvas(this GameWindow window, double x, double y) => window.Root.TranslatePoint(new(x, y), window)!.Value;

    public static void Press(this Window window, PhysicalKey key)
    {
        window.KeyPressQwerty(key, RawInputModifiers.None);
        window.KeyReleaseQwerty(key, RawInputModifiers.None);
    }
}
