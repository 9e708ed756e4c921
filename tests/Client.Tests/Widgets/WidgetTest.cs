namespace Vell.Client.Tests;

/// <summary>A window on the stepped clock, in which a fault in any callback counts as a failure.</summary>
public abstract class WidgetTest : CoreTest
{
    readonly Action<string, Exception> _report = Faults.Report;
    readonly List<Exception> _faults = [];

    protected WidgetTest()
    {
        Faults.Report = (_, fault) => _faults.Add(fault);
        Window = new() { Width = 1920, Height = 1080, Content = Root };
        Window.Show();
        Clock.Attach(Window);
    }

    protected Window Window { get; }
    protected Anchored Root { get; } = new();

    protected T Put<T>(T element, double x = 0, double y = 0) where T : Control
    {
        Root.Add(element, new Point(x, y));
        Window.UpdateLayout();
        return element;
    }

    public override void Dispose()
    {
        Window.Close();
        Clock.Reset();
        Faults.Report = _report;
        base.Dispose();
        Assert.Empty(_faults);
    }
}
