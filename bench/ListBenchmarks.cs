/*
 * Measures frames of long lists that scroll at 1,500 units a second over the stage's backdrop.
 * Players shows a ranking; Plain and Elite share Tables, which also sets the items again every two
 * seconds, so that refreshes fall into the scrolling.
 */
using Avalonia.Controls;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class ListBenchmarks
{
    const double UnitsASecond = 1500;

    [Benchmark("list: 10,000 players, scrolled, 1920 x 1080")]
    static void Players() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var list = ListSamples.Ranking();
        (list.Width, list.Height) = (1200, 960);
        // Follows the time passed, not the number of frames: 25 units for 1/60 s, 50 after a
        // missed frame.
        Clock.EachFrame(seconds => list.Offset += UnitsASecond * seconds);
        return new Panel { Children = { new StageBackdrop(), list } };
    });

    [Benchmark("list: 5,000 tables, scrolled and refreshed, 1920 x 1080")]
    static void Plain() => Tables(PokerMode.Holdem, TableListSamples.Tables(5000));

    [Benchmark("list: 5,000 tables with glowing names, scrolled and refreshed, 1920 x 1080")]
    static void Elite() => Tables(PokerMode.Elite, TableListSamples.Tables(5000, group: 9));

    /// <summary>
    /// The callers make the tables before Measure is called, so making 5,000 of them is no part of
    /// the measurement.
    /// </summary>
    static void Tables(PokerMode mode, List<RoomItemInfo> tables) => WindowBench.Measure(WindowBench.Large, () =>
    {
        var list = TableListSamples.List(mode, tables);
        Clock.EachFrame(seconds => list.Rows.Offset += UnitsASecond * seconds);
        Clock.Every(2, () => list.SetItems(tables));
        return new Panel { Children = { new StageBackdrop(), list } };
    });
}
