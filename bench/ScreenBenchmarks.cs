/*
 * Measures what opening the game's screens costs, in frame time and in memory, with scripts that
 * run inside the real game through WholeGame.Play. Openings goes through the screens of the lobby,
 * sits down at a table and goes through those of the table, then prints summaries and the slowest
 * screens. The two memory scripts call PrintMemory at fixed points instead. A screen is closed
 * again before the next one opens, so that none pays for another.
 */
using System.Runtime;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>Every screen of the game, opened as by the console.</summary>
static class ScreenBenchmarks
{
    /// <summary>
    /// Seconds for which the meter watches an opening, and the milliseconds that its longest frame
    /// may take; a frame of exactly 50 still meets the goal.
    /// </summary>
    const double Watched = 0.8, Goal = 50;
    const int Listed = 20;

    [Benchmark("screens: the longest frame of each opening, 1920 x 1080")]
    static void Openings() => WholeGame.Play(async () =>
    {
        using var meter = new FrameMeter();
        WindowBench.KeepFramesComing();
        await Clock.Wait(8); // a player looks around first

        List<Opening> openings = [];
        // Arguments are evaluated from left to right, so the first Measure is the first opening,
        // compiling included, and the second shows what remains after that.
        foreach (var name in WholeGame.Screens(atTable: false)) openings.Add(new(name, await Measure(name), await Measure(name)));
        await WholeGame.Sit();
        await Clock.Wait(2);
        foreach (var name in WholeGame.Screens(atTable: true)) openings.Add(new(name, await Measure(name), await Measure(name)));

        Figure.Print(
            "screens above the goal at first; later",
            $"{openings.Count(each => each.First.Work > Goal)}; {openings.Count(each => each.Later.Work > Goal)}", "none");
        Figure.Print(
            "longest frames on average: first, later",
            $"{openings.Average(each => each.First.Work):0}, {openings.Average(each => each.Later.Work):0} ms");
        Figure.Print(
            "the same on the renderer's thread",
            $"{openings.Average(each => each.First.Drawing):0}, {openings.Average(each => each.Later.Drawing):0} ms");
        foreach (var (name, first, later) in openings.OrderByDescending(each => each.First.Work).Take(Listed))
            Figure.Print(
                $"{name}: {first.Methods} methods compiled in {first.Compiling:0} ms",
                $"{first.Work:0}, {later.Work:0} ms", $"{Goal} ms; renderer {first.Drawing:0}, {later.Drawing:0}");

        async Task<Frame> Measure(string name)
        {
            // These counters run on for the life of the thread, so one opening costs the
            // difference between two readings. Only compiling on the window's own thread counts,
            // as that is what delays its frames.
            var (time, methods) = (JitInfo.GetCompilationTime(currentThread: true), JitInfo.GetCompiledMethodCount(currentThread: true));
            ScreenOpeners.Open([name]);
            await meter.Watch(Watched);
            var frame = new Frame(meter.LongestWork, meter.LongestDrawing, (JitInfo.GetCompilationTime(currentThread: true) - time).TotalMilliseconds,
                JitInfo.GetCompiledMethodCount(currentThread: true) - methods);
            // The figures are taken by now, so the work of closing is not in them.
            await WholeGame.CloseAll();
            return frame;
        }
    });

    [Benchmark("memory: every screen, three times over")]
    static void Memory() => WholeGame.Play(async () =>
    {
        PrintMemory("in the lobby", goal: 540);
        // Each round opens the same screens, so a figure that climbs from round to round shows
        // memory that closing does not give back.
        for (var round = 1; round <= 3; round++)
        {
            foreach (var name in WholeGame.Screens(atTable: false))
            {
                ScreenOpeners.Open([name]);
                await Clock.Wait(0.5);
                await WholeGame.CloseAll();
            }
            PrintMemory($"after round {round}", goal: 700);
        }
    });

    [Benchmark("memory: a table")]
    static void MemoryAtTable() => WholeGame.Play(async () =>
    {
        await WholeGame.Sit();
        await Clock.Wait(30);
        PrintMemory("after half a minute", goal: 540);
    });

    static void PrintMemory(string when, int goal)
    {
        // Read before the collection, which may lower it; the second reading follows below.
        // Shifting by 20 turns bytes into megabytes: 734,003,200 becomes 700.
        var resident = Environment.WorkingSet >> 20;
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Objects with finalizers outlive the first collection; this one can free them, now that
        // their finalizers have run.
        GC.Collect();
        var heap = GC.GetGCMemoryInfo();
        Figure.Print($"{when}: resident; without garbage, of it living objects",
            $"{resident}; {Environment.WorkingSet >> 20}, {heap.HeapSizeBytes >> 20} MB", $"{goal} MB");
    }

    /// <summary>Milliseconds of the window's thread and of the renderer's in their longest frames, and what the first compiled during the opening.</summary>
    readonly record struct Frame(double Work, double Drawing, double Compiling, long Methods);

    readonly record struct Opening(string Name, Frame First, Frame Later);
}
