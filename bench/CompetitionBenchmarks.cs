/*
 * Measures frames while a leader board scrolls in the lobby; the offset grows with the seconds
 * passed, 15 units for 1/60 s.
 */
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class CompetitionBenchmarks
{
    const double UnitsASecond = 900;

    [Benchmark("leaders: a board of 100 scrolled past the riding own row, 1920 x 1080")]
    static void Board() => WindowBench.Measure(WindowBench.Large, () => CompetitionSamples.InLobby(() =>
    {
        var rows = CompetitionSamples.Board(Leaders.LeadersType.WorldChip).Players.Rows;
        Clock.EachFrame(seconds => rows.Offset += UnitsASecond * seconds);
    }));
}
