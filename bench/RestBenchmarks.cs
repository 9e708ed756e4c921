/*
 * Measures what a screen costs while nobody does anything: the lobby, a watched table and a long
 * list. All go through Rest, which sets the goal of less than 1 % of a core and a warm-up of 8
 * unless told otherwise.
 */
using Avalonia.Controls;
using Vell.Client;

namespace Vell.Bench;

static class RestBenchmarks
{
    [Benchmark("rest: the lobby")] static void Lobby() => Rest(LobbySamples.Usual, warmUp: 12);

    [Benchmark("rest: a table that is watched while nobody plays")] static void Table() => Rest(TableBenchmarks.Resting);

    [Benchmark("rest: a list of 5,000 tables")] static void List() => Rest(() => TableListSamples.List(PokerMode.Holdem, TableListSamples.Tables(5000)));

    static void Rest(Func<Control> screen, int warmUp = 8) =>
        WindowBench.Measure(WindowBench.Large, screen, WindowBench.AtRest, processor: "below 1 %", warmUp);
}
