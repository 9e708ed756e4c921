/*
 * Measures the profile card: Open times its opening and filling in the whole game, and Comparison
 * measures frames while the statistics scroll. Time makes one change, forces the layout and waits
 * for the drawing, then prints the total next to the share of the window's thread in each step.
 */
using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Rendering.Composition;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class ProfileBenchmarks
{
    const double UnitsASecond = 1500;

    /// <summary>The card opens empty, and is filled in a later frame, when the reply is here.</summary>
    [Benchmark("profile: from the press to its first frame, and from the reply to a filled card")]
    static void Open() => WholeGame.Play(async () =>
    {
        await Clock.Wait(8); // a player looks around first
        // Made ahead, so that the times hold only the card's own work.
        var player = ProfileSamples.Player();
        foreach (var visit in (string[])["first", "second"])
        {
            await Clock.Wait(1);
            await Time($"{visit} profile, opened", () => Viewers.Profile.Begin());
            await Time($"{visit} profile, filled", () => Viewers.Profile.Set(player));
            await Clock.Wait(0.5);
            // Hidden again, so that the second visit opens the card anew and shows what is saved
            // after the first.
            Viewers.Profile.HideProfile();
        }
    });

    [Benchmark("profile: a comparison, scrolled, 1920 x 1080")]
    static void Comparison() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var viewer = ProfileSamples.Viewer(ProfileSamples.Player(), opened =>
        {
            // The comparison is set up before scrolling starts, so the frames move over its rows.
            ProfileSamples.Compare(opened);
            Clock.EachFrame(seconds => opened.Statistics.MultiScrollView.Offset += UnitsASecond * seconds);
        });
        return new Panel { Children = { new StageBackdrop(), viewer } };
    });

    static async Task Time(string what, Action change)
    {
        var window = GameWindow.Current!;
        var (watch, thread) = (Stopwatch.StartNew(), new ThreadTime());
        change();
        // Each lap counts from the one before: 3, 5 and 2 mean 3 ms for the change, 5 for the
        // layout and 2 until the frame was drawn.
        var changed = thread.Lap();
        // Forced here, as the layout would otherwise come in a later pass and could not be told
        // apart from the rest.
        window.UpdateLayout();
        var laidOut = thread.Lap();
        // Waits for the renderer, so the total can exceed the sum of the laps, which cover the
        // window's thread alone.
        await ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
        Figure.Print(what, $"{watch.ElapsedMilliseconds} ms", $"window's thread: {changed:0} + {laidOut:0} for the layout + {thread.Lap():0}");
    }
}
