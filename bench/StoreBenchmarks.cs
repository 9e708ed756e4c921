/*
 * Measures the chip store in two ways. Opening runs in the whole game and opens the store several
 * times, keeping the first time apart from the later ones. Scrolling shows only a store with
 * sample products in a bare window and moves its shelf without end while WindowBench measures the
 * frames.
 */
using System.Diagnostics;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class StoreBenchmarks
{
    /// <summary>
    /// At least two, because the averages leave out the first opening and Average throws on an
    /// empty sequence.
    /// </summary>
    const int Openings = 6;

    /// <summary>The second frame is the first that the player sees; the parts follow in the next ones.</summary>
    [Benchmark("store: opening, 1920 x 1080")]
    static void Opening() => WholeGame.Play(async () =>
    {
        await Clock.Wait(8); // a player looks around first
        List<(double Begun, double Whole, double Processor)> times = [];
        var thread = new ThreadTime();
        for (var opening = 0; opening < Openings; opening++)
        {
            // Drops the processor time used since the last reading, so that the Lap after the
            // opening covers the opening alone.
            thread.Lap();
            var watch = Stopwatch.StartNew();
            Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");
            // Each of these short waits lets a frame pass; the two together reach the second
            // frame.
            await Clock.Wait(0.001);
            await Clock.Wait(0.001);
            var begun = watch.Elapsed.TotalMilliseconds;
            while (!Viewers.ChipStore.Spray.IsShown) await Clock.Wait(0.001);
            times.Add((begun, watch.Elapsed.TotalMilliseconds, thread.Lap()));
            // A full second without a new popup, so that the next opening starts from a quiet
            // lobby.
            await WholeGame.CloseAll(quiet: 1);
        }

        Figure.Print("to the second frame, the first time in a run", $"{times[0].Begun:0} ms", "200 ms");
        Figure.Print("to the second frame, from then on", $"{times.Skip(1).Average(time => time.Begun):0} ms", "100 ms");
        Figure.Print("to the last of its parts: first, later", $"{times[0].Whole:0}, {times.Skip(1).Average(time => time.Whole):0} ms");
        // Unlike the averages above, "later" is here the last opening alone.
        Figure.Print("processor time of the window's thread: first, later", $"{times[0].Processor:0}, {times[^1].Processor:0} ms");
    });

    [Benchmark("store: shelf scrolled without a pause, 1920 x 1080")]
    static void Scrolling() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var store = StoreSamples.Chips();
        // The second argument runs through 0 to 5 again and again: the tile at place 7 gets 1.
        store.Row.Show([.. Values.Products!.Take(15).Select((product, place) => new ProductTile(product, place % 6))]);
        // Yoyo runs back from 2000 instead of jumping to 0, so the shelf moves at a steady speed
        // without a break.
        Tween.Value(0, 2000, 2, offset => store.Row.Offset = new(offset, 0)).Ease(Ease.Linear).Forever(Loop.Yoyo).On(store);
        return store;
    });
}
