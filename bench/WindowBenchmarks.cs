/*
 * Measures basic cases in the real window: seats in motion, a table at rest, a long list and the
 * time to the first frame. All but the last go through WindowBench.Measure, which warms up and
 * then watches. Start needs no warm-up and uses WindowBench.Run directly.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class WindowBenchmarks
{
    [Benchmark("window: nine seats in motion, 1920 x 1080")] static void Seats() => WindowBench.Measure(WindowBench.Large, SeatSamples.Motion, warmUp: 7);

    /// <summary>
    /// The goal "0" also turns off the pixel that forces frames, so each frame counted is one the
    /// table caused.
    /// </summary>
    [Benchmark("window: idle")]
    static void Idle() => WindowBench.Measure(WindowBench.Large, RestingTable, frames: "0", processor: "below 1 %", warmUp: 8);

    [Benchmark("window: idle, with a countdown that shows nothing")]
    static void Waiting() => WindowBench.Measure(WindowBench.Large, () =>
    {
        // The callback changes nothing on the screen, so against the idle table this shows what
        // the timer alone costs.
        Clock.Every(1, () => { });
        return RestingTable();
    }, frames: "0", processor: "below 1 %", warmUp: 8);

    [Benchmark("window: list of 10,000 rows, scrolled 1,500 units a second")]
    static void List() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var list = ListSamples.Ranking();
        (list.Width, list.Height) = (1200, 960);
        Clock.EachFrame(seconds => list.Offset += 1500 * seconds);
        return new Panel { Children = { new StageBackdrop(), list } };
    });

    [Benchmark("window: start")]
    static void Start() => WindowBench.Run(WindowBench.Large, () => Samples.Open("hand-all-in"), async () =>
    {
        using var meter = new FrameMeter();
        // Counts from the start of the process, so the loading of the runtime is included.
        Figure.Print("from the start of the process to the first frame",
            $"{(await meter.FirstFrame - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s", "within 1 s");
    });

    /// <summary>
    /// Without the later pushes the table is set up and then stays as it is.
    /// </summary>
    internal static HandReplay RestingTable() => new([.. HandReplay.Read("all-in").Where(push => push.At == 0)]);
}
