using Avalonia.Input;

namespace Vell.Client.Tests;

/// <summary>A test of controls that are put on the canvas by themselves.</summary>
public abstract class OnCanvasTest() : WindowTest(new Size(960, 540))
{
    protected T Show<T>(T control) where T : Control
    {
        Window.Root.Children.Add(control);
        Window.UpdateLayout();
        return control;
    }

    protected void Click(Control control) => Window.Click(control);

    protected void Press(PhysicalKey key) => Window.Press(key);
}
