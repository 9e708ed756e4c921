using System.Diagnostics;
using Avalonia.Controls;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class StoreBenchmarks
{
    const int Openings = 6;

    [Benchmark("store: opening, 1920 x 1080")]
    static void Opening()
    {
        var scene = new Lazy<Panel>(() => new() { Children = { new StageBackdrop() } });
        WindowBench.Run(WindowBench.Large, () => scene.Value, async () =>
        {
            List<(double Wall, double Processor)> times = [];
            var thread = new ThreadTime();
            for (var opening = 0; opening < Openings; opening++)
            {
                await Clock.Wait(1);
                scene.Value.Children.OfType<ChipStore>().FirstOrDefault()?.Destroy();

                thread.Lap();
                var watch = Stopwatch.StartNew();
                scene.Value.Add(StoreSamples.Chips());
                await Clock.Wait(0.001);
                await Clock.Wait(0.001);
                times.Add((watch.Elapsed.TotalMilliseconds, thread.Lap()));
            }

            Figure.Print("to the second frame, the first time in a run", $"{times[0].Wall:0} ms");
            Figure.Print("to the second frame, from then on", $"{times.Skip(1).Average(time => time.Wall):0} ms", "100 ms");
            Figure.Print("processor time of the window's thread: first, later", $"{times[0].Processor:0}, {times[^1].Processor:0} ms");
        });
    }

    [Benchmark("store: shelf scrolled without a pause, 1920 x 1080")]
    static void Scrolling() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var store = StoreSamples.Chips();
        store.Row.Show([.. Values.Products!.Take(15).Select((product, place) => new ProductTile(product, place % 6))]);
        Tween.Value(0, 2000, 2, offset => store.Row.Offset = new(offset, 0)).Ease(Ease.Linear).Forever(Loop.Yoyo).On(store);
        return store;
    });
}
