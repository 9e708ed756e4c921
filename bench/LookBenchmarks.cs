/*
 * Popup measures frames while one popup keeps opening and closing over a resting table. Build
 * times how long whole screens take from making to layout, each twice in a row in an otherwise
 * empty window.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class LookBenchmarks
{
    [Benchmark("popup: easing in and out over the table, 1920 x 1080")]
    static void Popup() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var popup = new PopupView { Header = "Buy in", KeepWhenClosed = true, Content = new Button { Height = 400, Content = "Sit down" } };
        // Waits a frame, so that this function has returned its screen before the popup opens over
        // it.
        Clock.NextFrame(() => popup.Open());
        // The timer only closes; the Closed handler opens again, which keeps the two going in
        // turn.
        Clock.Every(0.43, popup.Close);
        popup.Closed += () => popup.Open();
        return TableBenchmarks.Resting();
    });

    [Benchmark("screens: built, styled and laid out")]
    static void Build() => WindowBench.Run(WindowBench.Large, () => new Panel(), async () =>
    {
        foreach (var name in new[] { "look-controls", "store-chips", "offergames-trio" })
        {
            await Task.Delay(500);
            // The calls run from left to right, so the first figure includes the costs that come
            // once and the second does not.
            Figure.Print($"{name}: first time, again", $"{Milliseconds(name):0} ms, {Milliseconds(name):0} ms");
        }
    });

    static double Milliseconds(string name)
    {
        var (window, start) = (GameWindow.Current!, Stopwatch.GetTimestamp());
        var screen = window.Root.Add(Samples.Open(name));
        window.UpdateLayout();
        // Taken before Destroy, so that clearing away is not counted.
        var taken = Stopwatch.GetElapsedTime(start);
        screen.Destroy();
        return taken.TotalMilliseconds;
    }
}
