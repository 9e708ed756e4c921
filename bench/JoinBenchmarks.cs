/*
 * Measures how long a table takes to appear. Join replays the opening pushes of a hand in a bare
 * window, twice, and times the first drawn frame and the finished painting. Visits sits down three
 * times in the whole game and reports the longest work of the window's thread in one frame.
 */
using System.Diagnostics;
using Avalonia.Rendering.Composition;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>From the server's "JoinOk" in the lobby to the table on the screen.</summary>
static class JoinBenchmarks
{
    const double Watched = 3;

    [Benchmark("join: a poker table of nine")] static void Poker() => Join("all-in");

    [Benchmark("join: a baccarat table of seven")] static void Dealer() => Join("baccarat");

    [Benchmark("join: from the lobby of the whole game")]
    static void Visits() => WholeGame.Play(async () =>
    {
        using var meter = new FrameMeter();
        foreach (var visit in (string[])["first", "second", "third"])
        {
            await Clock.Wait(5);
            // Starts before sitting down and is awaited after it, so the join falls within the
            // three seconds and the figures are complete when read.
            var watching = meter.Watch(Watched);
            await WholeGame.Sit();
            await watching;
            Figure.Print($"{visit} table: its longest frame", $"window {meter.LongestWork:0}", "120 ms");
            Connection.ToLobby();
            // The next visit may only start from a lobby that is back, with the room gone and the
            // loader down.
            await WholeGame.Until(() => Values.Scripts.Room is null && Values.Scripts.Lobby is not null && !Connection.Loader.IsUp);
            await WholeGame.CloseAll(quiet: 1);
        }
    });

    static void Join(string hand) => WindowBench.Run(WindowBench.Large, LobbySamples.Usual, async () =>
    {
        // Keeps the pushes at time 0, which describe the table as it is joined. The last must be a
        // TableState, since the mode is read from it below.
        var (window, pushes) = (GameWindow.Current!, HandReplay.Read(hand).FindAll(push => push.At == 0));
        RoomBackground.Prepare(PokerMode.Holdem);
        Rehearsal.Begin();
        await Clock.Wait(0.5);
        foreach (var visit in (string[])["first", "second"])
        {
            // An empty replay plays nothing by itself; the pushes are delivered by hand once the
            // watch runs.
            var table = new HandReplay([]);
            var next = window.Root.Add(new Wings(table, WindowBench.Large)); // as the game does while the lobby rests
            // The next table is built and at rest before the watch starts, so only the change of
            // screens is timed.
            await Clock.Wait(2);
            var (watch, thread) = (Stopwatch.StartNew(), new ThreadTime());
            // Index 0 is the screen being left: the lobby at the first visit, the first table at
            // the second.
            window.Root.Children[0].Destroy();
            RoomBackground.Prepare(pushes[^1].As<TableState>().RoomInfo.Mode);
            next.Enter();
            window.UpdateLayout();
            pushes.ForEach(table.Deliver);
            await Drawn();
            Figure.Print($"{visit} table: its first frame", $"{watch.ElapsedMilliseconds} ms", $"window {thread.Lap():0}");
            // When Finish reports that something was painted, another frame has to be drawn before
            // the table is complete.
            if (Painting.Finish()) await Drawn();
            Figure.Print($"{visit} table: all of it painted", $"{watch.ElapsedMilliseconds} ms");
        }

        // Completes when the renderer has drawn the committed changes, so the times include
        // drawing and not just layout.
        Task Drawn() => ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
    });
}
