using System.Diagnostics;
using System.Diagnostics.Metrics;

namespace Vell.Bench;

/// <summary>Figures of the frames that the renderer has drawn since the meter was made.</summary>
sealed class FrameMeter : IDisposable
{
    readonly List<(long At, double Drawing)> _frames = new(10_000);
    readonly MeterListener _listener = new();
    readonly TaskCompletionSource<DateTime> _first = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly long _start = Stopwatch.GetTimestamp(), _allocated = GC.GetTotalAllocatedBytes();
    readonly TimeSpan _processor = Environment.CpuUsage.TotalTime;

    public FrameMeter()
    {
        _listener.InstrumentPublished = (instrument, listener) =>
        {
            if (instrument.Name == "avalonia.comp.render.time") listener.EnableMeasurementEvents(instrument);
        };
        _listener.SetMeasurementEventCallback<double>((_, time, _, _) =>
        {
            lock (_frames) _frames.Add((Stopwatch.GetTimestamp(), time));
            _first.TrySetResult(DateTime.Now);
        });
        _listener.Start();
    }

    public Task<DateTime> FirstFrame => _first.Task;

    public void Print(string framesGoal, string processorGoal = "")
    {
        var seconds = Stopwatch.GetElapsedTime(_start).TotalSeconds;
        var processor = (Environment.CpuUsage.TotalTime - _processor).TotalSeconds / seconds;
        lock (_frames)
        {
            Figure.Print("frames a second", $"{_frames.Count / seconds:0.0}", framesGoal);
            if (_frames.Count > 1)
            {
                double[] drawing = [.. _frames.Select(frame => frame.Drawing).Order()];
                var gap = _frames.Zip(_frames.Skip(1), (one, next) => Stopwatch.GetElapsedTime(one.At, next.At).TotalMilliseconds).Max();
                Figure.Print("drawing a frame: median, 99 in 100, slowest",
                    $"{drawing[drawing.Length / 2]:0.0}, {drawing[drawing.Length * 99 / 100]:0.0}, {drawing[^1]:0.0} ms");
                Figure.Print("longest time between two frames", $"{gap:0} ms");
            }
        }
        Figure.Print("processor", $"{processor * 100:0.0} % of a core", processorGoal);
        Figure.Print("memory, and garbage a second",
            $"{Environment.WorkingSet >> 20} MB, {(GC.GetTotalAllocatedBytes() - _allocated) / seconds / (1 << 20):0.0} MB");
    }

    public void Dispose() => _listener.Dispose();
}
