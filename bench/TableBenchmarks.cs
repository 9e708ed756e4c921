using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class TableBenchmarks
{
    [Benchmark("table: nine players all in, 1280 x 720")] static void Small() => AllIn(WindowBench.Small);

    [Benchmark("table: nine players all in, 1920 x 1080")] static void Large() => AllIn(WindowBench.Large);

    internal static HandReplay Resting() => new([.. HandReplay.Read("watching").Where(push => push.At == 0)]);

    /// <summary>The whole hand, from the blinds to the last side pot, as the first hand at a table that has just been opened.</summary>
    static void AllIn(Size size)
    {
        var hand = HandReplay.Read("all-in");
        var start = hand.Find(push => push.Name == "NewRound")!.At;
        WindowBench.Run(size, () => new HandReplay(hand), async () =>
        {
            using var meter = new FrameMeter();
            // One pixel keeps the frames coming, so that a pause in the hand does not count as a slow frame.
            GameWindow.Current!.Root.Add(new Border { Width = 1, Height = 1, Background = Brushes.Black }).FadeTo(0, 1).Forever();
            await Clock.Wait(start);
            await meter.Watch(hand[^1].At - start);
            meter.Print("60");
            meter.PrintSlowest(5, second => hand.FindLast(push => push.At <= start + second)!.Name);
        });
    }
}
