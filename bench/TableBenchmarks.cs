/*
 * Replays recorded hands in a window and measures the frames from just before the new round. The
 * benchmarks differ only in recording, window size, end and the panels that open on the way; Play
 * does the work for them. All times, those of the panels too, count in seconds of the recording,
 * which starts when the replay is added to the lobby.
 */
using Avalonia;
using Avalonia.Controls;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>Recorded rounds, each as the first at a table that has just been opened.</summary>
static class TableBenchmarks
{
    [Benchmark("table: nine players all in, 1280 x 720")] static void AllInSmall() => Play("all-in", WindowBench.Small);

    [Benchmark("table: nine players all in, 1920 x 1080")] static void AllInLarge() => Play("all-in", WindowBench.Large);

    [Benchmark("dealer: seven seats at baccarat, 1280 x 720")] static void BaccaratSmall() => Play("baccarat", WindowBench.Small, until: 19);

    [Benchmark("dealer: seven seats at baccarat, 1920 x 1080")] static void BaccaratLarge() => Play("baccarat", WindowBench.Large, until: 19);

    [Benchmark("dealer: blackjack up to a split, 1920 x 1080")] static void BlackJack() => Play("blackjack-split", WindowBench.Large, until: 17.5);

    [Benchmark("panels: the player list and the history over a hand, 1920 x 1080")]
    static void Panels() => Play("holdem", WindowBench.Large, until: 14,
        (3, "the player list", room => room.muteKickBox.Show()), (5, "the history", _ => Viewers.HandHistory.Show()));

    [Benchmark("challenges: three toasts over a hand, one of a task done, 1920 x 1080")]
    static void Toasts() => Play("holdem", WindowBench.Large, until: 14,
        (3, "the first toasts", room => room.ChallengesProgress.Show(CompetitionSamples.Progress(), [])),
        (9, "the next toasts", room => room.ChallengesProgress.Show(CompetitionSamples.Progress(), [])));

    /// <summary>
    /// Only the pushes at time 0, which set the table up; nothing follows to move it.
    /// </summary>
    internal static HandReplay Resting() => new([.. HandReplay.Read("watching").Where(push => push.At == 0)]);

    static void Play(string name, Size size, double? until = null, params (double At, string Name, Action<Room> Open)[] panels)
    {
        var hand = HandReplay.Read(name);
        // A tenth of a second early, so that the first frame of the round is caught. The recording
        // must hold a "NewRound".
        var start = hand.Find(push => push.Name == "NewRound")!.At - 0.1;
        // Sorting is stable, so when a push and a panel share a time the panel comes later, and
        // Last below names the panel.
        var events = hand.Select(push => (push.At, push.Name)).Concat(panels.Select(panel => (panel.At, panel.Name))).OrderBy(each => each.At);
        var lobby = new Panel();
        WindowBench.Run(size, () => lobby, async () =>
        {
            using var meter = new FrameMeter();
            if (panels.Length > 0)
            {
                Rehearsal.Build(lobby, new Room()); // as the game does while the lobby rests
                await Clock.Wait(4);
            }
            lobby.Add(new HandReplay(hand));
            WindowBench.KeepFramesComing();
            // Set right after the replay is added, so that the panels keep to its time. The room
            // must exist by then, as the callback takes it from Values.Scripts.
            foreach (var (at, _, open) in panels) Clock.After(at, () => open(Values.Scripts.Room!));
            await Clock.Wait(start);
            // The end is a moment of the recording, not a length: until 14 with a start of 2.9
            // watches for 11.1 seconds.
            await meter.Watch((until ?? hand[^1].At) - start);
            meter.Print("60");
            // Names what happened last before a slow frame. The meter counts from the start of the
            // watch, so start is added: 1.5 seconds in, with a start of 2.9, is looked up at 4.4.
            // Last throws if no event is that early.
            meter.PrintSlowest(4, second => events.Last(each => each.At <= start + second).Name);
        });
    }
}
