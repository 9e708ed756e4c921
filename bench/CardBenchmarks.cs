/*
 * Times two ways of ranking a hand and the odds calculations, and prints rates or durations. The
 * hands are dealt once, in the form that each ranking takes, so dealing and conversion stay out of
 * the times. Each measurement goes through Fastest, which keeps the best of five rounds.
 */
using System.Diagnostics;

namespace Vell.Bench;

static class CardBenchmarks
{
    [Benchmark("cards: rankings and odds")]
    static async Task Run()
    {
        // The fixed seed repeats the same deal from run to run, which keeps the figures
        // comparable.
        var random = new Random(1);
        var hands = Enumerable.Range(0, 100_000).Select(_ => Deck.Holdem.OrderBy(_ => random.Next()).Take(7).ToList()).ToList();
        var sets = hands.Select(CardSet.Of).ToArray();

        var plain = await Fastest(() => hands.ForEach(hand => HandEvaluate.Evaluate(hand)));
        // Hands by seconds by a million: 100,000 hands in 0.05 s print 2.00.
        Figure.Print("plain ranking, seven cards, one core", $"{hands.Count / plain / 1e6:0.00} million hands/s");
        var fast = await Fastest(() => Array.ForEach(sets, set => CardSet.Strength(set)));
        Figure.Print("fast ranking, seven cards, one core", $"{sets.Length / fast / 1e6:0} million hands/s", "at least 50 million");

        string[] shown = ["As Ah", "Kd Qd", "7c 7s", "Jh Th", "5d 4d", "Ac 9c", "2s 2h", "8h 6s", "Kc 3s"];
        Figure.Print("exact odds before the flop, two hands",
            $"{await Fastest(() => WinOdds.OfShownHandsAsync(shown[..2], "")) * 1000:0.0} ms", "at most 4 ms");
        Figure.Print("exact odds before the flop, nine hands", $"{await Fastest(() => WinOdds.OfShownHandsAsync(shown, "")) * 1000:0.0} ms");
        Figure.Print("hand meter, two opponents", $"{await Fastest(() => WinOdds.OfHandAsync(shown[1], "", "")):0.000} s");
    }

    /// <summary>
    /// The work is one task on the thread pool, hence "one core" in the printed names.
    /// </summary>
    static Task<double> Fastest(Action work) => Fastest(() => Task.Run(work));

    static async Task<double> Fastest(Func<Task> work)
    {
        // The largest double lets the first round set the time; later ones only replace it when
        // they are shorter, so one-time costs of the first round drop out.
        var seconds = double.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var start = Stopwatch.GetTimestamp();
            await work();
            seconds = Math.Min(seconds, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return seconds;
    }
}
