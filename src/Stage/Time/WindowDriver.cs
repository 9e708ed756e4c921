namespace Vell.Stage;

/// <summary>Calls the clock when it is needed: with the window's frames while something moves, else by a timer that draws nothing.</summary>
sealed class WindowDriver : IDisposable
{
    readonly Action _tick;
    readonly Action<TimeSpan> _frame;
    readonly Timer _timer;
    bool _frameAsked;

    public WindowDriver(TopLevel window, Action tick)
    {
        (Window, _tick) = (window, tick);
        _timer = new Timer(_ => TickSoon());
        _frame = _ =>
        {
            _frameAsked = false;
            tick();
        };
    }

    public TopLevel Window { get; }

    /// <summary>From any thread.</summary>
    public void TickSoon() => Window.Dispatcher.Post(_tick);

    public void TickIn(double seconds) => _timer.Change((int)Math.Ceiling(Math.Clamp(seconds, 0, 3600) * 1000), Timeout.Infinite);

    public void AskForFrame()
    {
        if (_frameAsked) return;
        _frameAsked = true;
        Window.RequestAnimationFrame(_frame);
    }

    public void Dispose() => _timer.Dispose();
}
