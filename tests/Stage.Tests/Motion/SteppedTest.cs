/*
 * Gives each test the shared Clock freshly reset, and gathers faults in Reported instead of
 * passing them on. Show puts a control into a window of 1920 by 1080 and ties it to the Clock.
 * Dispose restores what was changed and fails if Reported is not empty, so a test that expects
 * faults must clear it.
 */
namespace Vell.Stage.Tests;

/// <summary>A test on the stepped clock, in which a fault in any callback counts as a failure.</summary>
public abstract class SteppedTest : IDisposable
{
    readonly Action<string, Exception> _report = Faults.Report;
    Window? _window;

    protected SteppedTest()
    {
        Clock.Reset();
        Faults.Report = (_, fault) => Reported.Add(fault);
    }

    protected List<Exception> Reported { get; } = [];
    protected List<string> Log { get; } = [];
    protected Window Window => _window!;

    protected Action Note(string text) => () => Log.Add(text);

    protected T Show<T>(T content) where T : Control
    {
        _window = new Window { Width = 1920, Height = 1080, Content = content };
        _window.Show();
        Clock.Attach(_window);
        return content;
    }

    public void Dispose()
    {
        _window?.Close();
        Clock.Reset();
        Faults.Report = _report;
        // Last, because a failure here would skip the clean-up above.
        Assert.Empty(Reported);
    }
}
