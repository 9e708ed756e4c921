/*
 * Listens to Avalonia's metric for render time and makes a Frame of each measurement, with the gap
 * and the processor time of two threads since the one before. Watch clears the list, records for a
 * while and works out the load of the whole process; the printing methods and the Longest
 * properties read the result afterwards. The callback runs on the thread that reports the
 * measurement, so the list is used under its own lock.
 */
using System.Diagnostics;
using System.Diagnostics.Metrics;

namespace Vell.Bench;

/// <summary>Figures of the frames that the renderer draws. Make it before the warm-up: its own start costs more than an idle screen.</summary>
sealed class FrameMeter : IDisposable
{
    /// <summary>
    /// 33.3 ms at 60 frames a second. A longer gap counts as a stall, and half of it is the least
    /// that PrintSlowest lists.
    /// </summary>
    const double TwoFrames = 2000.0 / 60;

    /// <summary>
    /// Room for 10,000 frames, over two and a half minutes at 60 a second, so that the list need
    /// not grow and make garbage while it measures.
    /// </summary>
    readonly List<Frame> _frames = new(10_000);
    readonly ThreadTime _window = new();
    readonly MeterListener _listener = new();
    /// <summary>
    /// Volatile because Watch writes it on one thread and the callback reads it on another.
    /// </summary>
    volatile bool _isWatching;
    /// <summary>
    /// Made in the first callback rather than with the meter, so that it starts on the thread that
    /// draws.
    /// </summary>
    ThreadTime? _renderer;
    long _start, _last;
    double _seconds, _processor, _garbage;

    public FrameMeter()
    {
        // Has to be set before Start, which reports the instruments that exist already.
        _listener.InstrumentPublished = (instrument, listener) =>
        {
            if (instrument.Name == "avalonia.comp.render.time") listener.EnableMeasurementEvents(instrument);
        };
        _listener.SetMeasurementEventCallback<double>((_, time, _, _) =>
        {
            // Gaps and laps are taken even when nobody watches; otherwise the first frame of a
            // measurement would carry all the time since the last one.
            var now = Stopwatch.GetTimestamp();
            var frame = new Frame(now, Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds, time, _window.Lap(), (_renderer ??= new()).Lap());
            _last = now;
            lock (_frames)
            {
                if (_isWatching) _frames.Add(frame);
            }
        });
        _listener.Start();
    }

    /// <summary>Milliseconds of the window's thread in one frame.</summary>
    public double LongestWork => Longest(frame => frame.Window);

    /// <summary>Milliseconds of the renderer's thread in one frame.</summary>
    public double LongestDrawing => Longest(frame => frame.Renderer);

    /// <summary>
    /// Milliseconds between two reports, waiting included, so a stall shows even if neither thread
    /// was working.
    /// </summary>
    public double LongestGap => Longest(frame => frame.Gap);

    /// <summary>
    /// Leaves out the first frame, whose gap and times reach back to before the measurement. It is
    /// evaluated lazily, so callers must hold the lock until they have read it through.
    /// </summary>
    IEnumerable<Frame> Following => _frames.Skip(1);

    /// <summary>Measures for this long; what was measured before is dropped.</summary>
    public async Task Watch(double seconds)
    {
        lock (_frames) _frames.Clear();
        (_start, var processor, var allocated) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, GC.GetTotalAllocatedBytes());
        _isWatching = true;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        _isWatching = false;
        // The delay can last longer than asked, so rates are divided by the time that really
        // passed.
        _seconds = Stopwatch.GetElapsedTime(_start).TotalSeconds;
        (_processor, _garbage) = ((Environment.CpuUsage.TotalTime - processor).TotalSeconds / _seconds, (GC.GetTotalAllocatedBytes() - allocated) / _seconds);
    }

    public void Print(string framesGoal, string processorGoal = "")
    {
        lock (_frames)
        {
            Figure.Print("frames a second", $"{_frames.Count / _seconds:0.0}", framesGoal);
            // With a single frame Following is empty, and the spread and the maximum would throw.
            if (_frames.Count > 1)
            {
                PrintSpread("drawing a frame: median, 99 in 100, slowest", frame => frame.Drawing);
                PrintSpread("processor time of the window's thread", frame => frame.Window);
                PrintSpread("processor time of the renderer's thread", frame => frame.Renderer);
                Figure.Print("gaps of two frames or more, and the longest",
                    $"{Following.Count(frame => frame.Gap > TwoFrames)}, {Following.Max(frame => frame.Gap):0} ms", "none");
            }
        }
        // Processor seconds for each second: 0.25 prints as 25 %, and several busy threads can
        // exceed 100 %.
        Figure.Print("processor", $"{_processor * 100:0.0} % of a core", processorGoal);
        Figure.Print("memory, and garbage a second",
            $"{Environment.WorkingSet >> 20} MB, {_garbage / (1 << 20):0.0} MB");
    }

    /// <summary>The longest gaps, and the frames that took the most processor time: only those say something on a busy machine.</summary>
    /// <param name="happening">What went on at a second of the measurement.</param>
    public void PrintSlowest(int count, Func<double, string> happening)
    {
        lock (_frames)
        {
            // Union lists a frame once even if it is among the worst in several ways, so at most
            // three times the count is printed.
            var slowest = Worst(frame => frame.Gap).Union(Worst(frame => frame.Window)).Union(Worst(frame => frame.Renderer));
            foreach (var frame in slowest.OrderBy(frame => frame.At))
            {
                var second = Stopwatch.GetElapsedTime(_start, frame.At).TotalSeconds;
                Figure.Print(
                    $"slow frame at {second:0.0} s, after {happening(second)}",
                    $"{frame.Gap:0} ms", $"window {frame.Window:0}, renderer {frame.Renderer:0}");
            }
        }

        IEnumerable<Frame> Worst(Func<Frame, double> time) => Following.Where(frame => time(frame) > TwoFrames / 2).OrderByDescending(time).Take(count);
    }

    public void Dispose() => _listener.Dispose();

    double Longest(Func<Frame, double> time)
    {
        // Counts the first frame too, and gives 0 when no frame was recorded.
        lock (_frames) return _frames.Select(time).DefaultIfEmpty().Max();
    }

    void PrintSpread(string what, Func<Frame, double> time)
    {
        // Sorted, so that a position is a rank: of 200 times, index 100 is the median, 198 the 99
        // in 100 and 199 the slowest.
        double[] times = [.. Following.Select(time).Order()];
        Figure.Print(what, $"{times[times.Length / 2]:0.0}, {times[times.Length * 99 / 100]:0.0}, {times[^1]:0.0} ms", "below 16.7 ms");
    }

    /// <summary>The gap and the threads' times count from the frame before.</summary>
    readonly record struct Frame(long At, double Gap, double Drawing, double Window, double Renderer);
}
