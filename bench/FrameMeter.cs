using System.Diagnostics;
using System.Diagnostics.Metrics;

namespace Vell.Bench;

/// <summary>Figures of the frames that the renderer draws. Make it before the warm-up: its own start costs more than an idle screen.</summary>
sealed class FrameMeter : IDisposable
{
    const double TwoFrames = 2000.0 / 60;

    readonly List<(long At, double Drawing)> _frames = new(10_000);
    readonly MeterListener _listener = new();
    volatile bool _isWatching;
    long _start;
    double _seconds, _processor, _garbage;

    public FrameMeter()
    {
        _listener.InstrumentPublished = (instrument, listener) =>
        {
            if (instrument.Name == "avalonia.comp.render.time") listener.EnableMeasurementEvents(instrument);
        };
        _listener.SetMeasurementEventCallback<double>((_, time, _, _) =>
        {
            lock (_frames)
            {
                if (_isWatching) _frames.Add((Stopwatch.GetTimestamp(), time));
            }
        });
        _listener.Start();
    }

    /// <summary>Measures for this long; what was measured before is dropped.</summary>
    public async Task Watch(double seconds)
    {
        lock (_frames) _frames.Clear();
        (_start, var processor, var allocated) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, GC.GetTotalAllocatedBytes());
        _isWatching = true;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        _isWatching = false;
        _seconds = Stopwatch.GetElapsedTime(_start).TotalSeconds;
        (_processor, _garbage) = ((Environment.CpuUsage.TotalTime - processor).TotalSeconds / _seconds, (GC.GetTotalAllocatedBytes() - allocated) / _seconds);
    }

    public void Print(string framesGoal, string processorGoal = "")
    {
        lock (_frames)
        {
            Figure.Print("frames a second", $"{_frames.Count / _seconds:0.0}", framesGoal);
            if (_frames.Count > 1)
            {
                double[] drawing = [.. _frames.Select(frame => frame.Drawing).Order()];
                double[] gaps = [.. Gaps().Select(frame => frame.Gap)];
                Figure.Print("drawing a frame: median, 99 in 100, slowest",
                    $"{drawing[drawing.Length / 2]:0.0}, {drawing[drawing.Length * 99 / 100]:0.0}, {drawing[^1]:0.0} ms", "below 16.7 ms");
                Figure.Print("gaps of two frames or more, and the longest", $"{gaps.Count(gap => gap > TwoFrames)}, {gaps.Max():0} ms", "none");
            }
        }
        Figure.Print("processor", $"{_processor * 100:0.0} % of a core", processorGoal);
        Figure.Print("memory, and garbage a second",
            $"{Environment.WorkingSet >> 20} MB, {_garbage / (1 << 20):0.0} MB");
    }

    /// <param name="happening">What went on at a second of the measurement.</param>
    public void PrintSlowest(int count, Func<double, string> happening)
    {
        lock (_frames)
        {
            foreach (var (gap, at, drawing) in Gaps().OrderByDescending(frame => frame.Gap).Take(count))
            {
                var second = Stopwatch.GetElapsedTime(_start, at).TotalSeconds;
                Figure.Print($"slow frame at {second:0.0} s, after {happening(second)}", $"{gap:0} ms, {drawing:0} of them drawing");
            }
        }
    }

    public void Dispose() => _listener.Dispose();

    IEnumerable<(double Gap, long At, double Drawing)> Gaps() =>
        _frames.Zip(_frames.Skip(1), (one, next) => (Stopwatch.GetElapsedTime(one.At, next.At).TotalMilliseconds, next.At, next.Drawing));
}
