using Avalonia.Threading;

namespace Vell.Stage;

/// <summary>Calls the clock when it is needed: with the window's frames while something moves, else by a timer that draws nothing.</summary>
sealed class WindowDriver : IDisposable
{
    readonly Action _tick;
    readonly Action<TimeSpan> _frame;
    readonly DispatcherTimer _timer;
    bool _frameAsked, _tickAsked;
    TimeSpan? _frameBefore;

    public WindowDriver(TopLevel window, Action tick, Action<double> drawn)
    {
        Window = window;
        _tick = () =>
        {
            Interlocked.Exchange(ref _tickAsked, false);
            tick();
        };
        _timer = new DispatcherTimer(DispatcherPriority.Default);
        _timer.Tick += (_, _) =>
        {
            _timer.Stop();
            tick();
        };
        _frame = time =>
        {
            _frameAsked = false;
            if (_frameBefore is { } before) drawn((time - before).TotalSeconds);
            tick();
            _frameBefore = _frameAsked ? time : null;
        };
    }

    public TopLevel Window { get; }

    /// <summary>From any thread. A burst of calls makes one tick.</summary>
    public void TickSoon()
    {
        if (!Interlocked.Exchange(ref _tickAsked, true)) Window.Dispatcher.Post(_tick);
    }

    public void TickIn(double seconds)
    {
        _timer.Interval = TimeSpan.FromMilliseconds(Math.Ceiling(Math.Clamp(seconds, 0, 3600) * 1000));
        _timer.Start();
    }

    public void AskForFrame()
    {
        if (_frameAsked) return;
        _frameAsked = true;
        Window.RequestAnimationFrame(_frame);
    }

    public void Dispose() => _timer.Stop();
}
