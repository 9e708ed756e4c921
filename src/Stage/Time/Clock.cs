using System.Collections.Concurrent;
using System.Diagnostics;

namespace Vell.Stage;

/// <summary>
/// Runs all motion and all waits, on the window's thread. It asks for frames only while something moves: waiting costs nothing.
/// Times are seconds of game time, which follows <see cref="TimeScale"/>, unless real time is asked for.
/// </summary>
public static partial class Clock
{
    /// <summary>Times closer than this are the same: sums of frame lengths are never exact.</summary>
    internal const double Instant = 1e-7;
    public const double FrameLength = 1 / 60.0;
    /// <summary>After a stall motion goes on instead of jumping; and a minimised window, which draws nothing, is still moved this often.</summary>
    const double LongestFrame = 0.1;

    static readonly long Started = Stopwatch.GetTimestamp();
    static readonly Agenda GameAgenda = new(), RealAgenda = new();
    static readonly List<Job> FrameJobs = [];
    static readonly ConcurrentQueue<Action> Posted = new();
    static WindowDriver? _driver;
    static (double Game, double Real) _scaleChanged;
    static double? _lastFrame;
    static bool _ticking;

    /// <summary>With the seconds between two frames of one motion. To listen asks for no frames.</summary>
    public static event Action<double>? FrameDrawn;

    public static double RealNow => _stepped ?? Stopwatch.GetElapsedTime(Started).TotalSeconds;
    public static double Now => _scaleChanged.Game + (RealNow - _scaleChanged.Real) * TimeScale;
    /// <summary>The wall clock; it stands and steps with the rest in manual mode.</summary>
    public static DateTime UtcNow => _stepped is { } seconds ? _steppedFrom.AddMilliseconds(Math.Round(seconds * 1000)) : DateTime.UtcNow;

    /// <summary>Length of the running frame.</summary>
    public static double Delta => RealDelta * TimeScale;
    public static double RealDelta { get; private set; }
    /// <summary>Whether frames are asked for.</summary>
    public static bool IsMoving => RunningTweens.Any || FrameJobs.Exists(job => job.IsActive);

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static double TimeScale
    {
        get;
        set
        {
            _scaleChanged = (Now, RealNow);
            field = Math.Max(0, value);
            Plan();
        }
    } = 1;

    static double UntilNextDue => Math.Min(RealAgenda.NextDue - RealNow, TimeScale > 0 ? (GameAgenda.NextDue - Now) / TimeScale : double.PositiveInfinity);

    public static void Attach(TopLevel window)
    {
        _driver?.Dispose();
        _driver = new WindowDriver(window, TickByWindow, seconds => FrameDrawn?.Invoke(seconds));
        _driver.TickSoon();
    }

    public static Job After(double seconds, Action action, bool realTime = false) => Schedule(new Job(action), seconds, realTime);

    /// <summary>The first call comes after one period.</summary>
    public static Job Every(double seconds, Action action, bool realTime = false)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        return Schedule(new Job(action) { Period = seconds }, seconds, realTime);
    }

    /// <summary>By then what was added to the window has its size and place.</summary>
    public static Job NextFrame(Action action) => AddFrameJob(new Job(action));

    /// <summary>Calls with the length of each frame, and keeps frames coming, until it is cancelled.</summary>
    public static Job EachFrame(Action<double> action) => AddFrameJob(new Job(() => action(Delta)) { Period = 0 });

    /// <summary><c>await Clock.Wait(0.5)</c>; throws when it is cancelled.</summary>
    public static Pause Wait(double seconds, CancellationToken cancel = default) => new(seconds, false, null, cancel);

    public static Pause WaitReal(double seconds, CancellationToken cancel = default) => new(seconds, true, null, cancel);

    /// <summary>Hands work over from any thread; it runs in order, before the next frame.</summary>
    public static void Post(Action action)
    {
        Posted.Enqueue(action);
        if (!IsManual) _driver?.TickSoon();
    }

    static Job Schedule(Job job, double seconds, bool realTime)
    {
        if (!(seconds > 0)) return AddFrameJob(job);
        (realTime ? RealAgenda : GameAgenda).Add(job, (realTime ? RealNow : Now) + seconds);
        Plan();
        return job;
    }

    static Job AddFrameJob(Job job)
    {
        FrameJobs.Add(job);
        Plan();
        return job;
    }

    internal static void Plan()
    {
        if (_driver is null || IsManual || _ticking) return;
        var moving = IsMoving;
        if (moving) _driver.AskForFrame();
        else _lastFrame = null;
        _driver.TickIn(Math.Min(UntilNextDue, moving ? LongestFrame : double.PositiveInfinity));
    }

    static void TickByWindow()
    {
        if (IsManual || _ticking) return;
        LayOut();
        var now = RealNow;
        var length = Math.Min(LongestFrame, now - _lastFrame ?? FrameLength);
        _lastFrame = IsMoving ? now : null;
        Tick(length);
        Plan();
    }

    static void LayOut()
    {
        if (_driver?.Window is { } window && window.CheckAccess()) window.UpdateLayout();
    }

    /// <summary>Whatever is begun during a frame first moves in the next one.</summary>
    static void Tick(double length)
    {
        (_ticking, RealDelta) = (true, length);
        Portions.BeginFrame();
        try
        {
            var frameJobs = FrameJobs.Count;
            RunningTweens.Advance();
            for (var i = 0; i < frameJobs && i < FrameJobs.Count; i++) FrameJobs[i].Run();
            for (var count = Posted.Count; count > 0 && Posted.TryDequeue(out var action); count--) Faults.Guard(nameof(Clock), action);
            RealAgenda.Run(RealNow);
            GameAgenda.Run(Now);
            FrameJobs.RemoveAll(job => !job.IsActive);
        }
        finally { _ticking = false; }
    }
}
