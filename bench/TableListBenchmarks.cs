/*
 * Measures the list of tables with 5,000 entries, scrolled and refreshed or at rest. Scroll builds
 * the moving screen for two kinds of table; the resting one sets its own goals and passes "0"
 * frames, which also keeps WindowBench from forcing frames.
 */
using Avalonia.Controls;
using Vell.Client;
using Vell.Rules;
using Vell.Stage;

namespace Vell.Bench;

static class TableListBenchmarks
{
    [Benchmark("window: 5,000 tables, scrolled 1,500 units a second and refreshed every two seconds")]
    static void Plain() => Scroll(PokerMode.Holdem, TableListSamples.Tables(5000));

    [Benchmark("window: 5,000 elite tables with glowing names, scrolled and refreshed")]
    static void Elite() => Scroll(PokerMode.Elite, TableListSamples.Tables(5000, group: 9));

    [Benchmark("window: 5,000 tables at rest")]
    static void Resting() => WindowBench.Measure(WindowBench.Large, () => TableListSamples.List(PokerMode.Holdem, TableListSamples.Tables(5000)),
        frames: "0", processor: "below 1 %", warmUp: 8);

    static void Scroll(PokerMode mode, List<RoomItemInfo> tables) => WindowBench.Measure(WindowBench.Large, () =>
    {
        var list = TableListSamples.List(mode, tables);
        // Scaled by the time since the last frame, so the speed does not depend on the frame rate:
        // a sixtieth of a second moves 25 units.
        Clock.EachFrame(seconds => list.Rows.Offset += 1500 * seconds);
        // Hands over the same tables again, so this measures the cost of a refresh, not of new
        // data.
        Clock.Every(2, () => list.SetItems(tables));
        return new Panel { Children = { new StageBackdrop(), list } };
    });
}
