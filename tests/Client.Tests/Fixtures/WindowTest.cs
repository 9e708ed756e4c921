namespace Vell.Client.Tests;

/// <summary>A fresh run in a window of its own. A fault in any callback fails the test.</summary>
public abstract class WindowTest : CoreTest
{
    readonly Action<string, Exception> _usualReport = Faults.Report;

    protected WindowTest(Size size)
    {
        Faults.Report = (place, fault) => Failures.Add($"{place}: {fault}");
        Window = new(size);
        Window.Show();
    }

    protected GameWindow Window { get; }

    protected List<string> Failures { get; } = [];

    public override void Dispose()
    {
        Window.Root.DestroyChildren();
        Window.Close();
        Faults.Report = _usualReport;
        base.Dispose();
        Clock.Reset();
        Assert.Empty(Failures);
    }
}
