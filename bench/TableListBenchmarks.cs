using Avalonia.Controls;
using Vell.Client;
using Vell.Rules;
using Vell.Stage;

namespace Vell.Bench;

static class TableListBenchmarks
{
    [Benchmark("window: 5,000 tables, scrolled 1,500 units a second and refreshed every two seconds")]
    static void Scrolling() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var tables = TableListSamples.Tables(5000);
        var list = TableListSamples.List(PokerMode.Holdem, tables);
        Clock.EachFrame(seconds => list.Rows.Offset += 1500 * seconds);
        Clock.Every(2, () => list.SetItems(tables));
        return new Panel { Children = { new StageBackdrop(), list } };
    });

    [Benchmark("window: 5,000 tables at rest")]
    static void Resting() => WindowBench.Measure(WindowBench.Large, () => TableListSamples.List(PokerMode.Holdem, TableListSamples.Tables(5000)),
        frames: "0", processor: "below 1 %", warmUp: 8);
}
