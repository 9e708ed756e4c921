using Avalonia.Input;

namespace Vell.Client.Tests;

/// <summary>A test in the game's window on the stepped clock, in which a fault in any callback counts as a failure.</summary>
public abstract class OnCanvasTest : IDisposable
{
    readonly Action<string, Exception> _report = Faults.Report;
    readonly List<Exception> _faults = [];

    protected OnCanvasTest()
    {
        Clock.Reset();
        CoreState.Reset();
        Faults.Report = (_, fault) => _faults.Add(fault);
        Window = new GameWindow(new Size(960, 540));
        Window.Show();
    }

    protected GameWindow Window { get; }

    public void Dispose()
    {
        Window.Root.DestroyChildren();
        Window.Close();
        Clock.Reset();
        Faults.Report = _report;
        Assert.Empty(_faults);
    }

    protected T Show<T>(T control) where T : Control
    {
        Window.Root.Children.Add(control);
        Window.UpdateLayout();
        return control;
    }

    protected void Click(Control control) => Window.Click(control);

    protected void Press(PhysicalKey key) => Window.Press(key);
}
