/*
 * Shows a canvas for widget tests and lays out what Put adds, so that bounds are settled before a
 * test acts.
 */
namespace Vell.Client.Tests;

public abstract class WidgetTest : OnCanvasTest
{
    protected WidgetTest() => Root = Show(new Anchored());

    protected Anchored Root { get; }

    protected T Put<T>(T element, double x = 0, double y = 0) where T : Control
    {
        Root.Add(element, new Point(x, y));
        Window.UpdateLayout();
        return element;
    }
}
