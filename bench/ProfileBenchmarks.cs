using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Rendering.Composition;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class ProfileBenchmarks
{
    const double UnitsASecond = 1500;

    [Benchmark("profile: from the press to its first frame, without the request")]
    static void Open() => WindowBench.Run(WindowBench.Large, LobbySamples.Usual, async () =>
    {
        var window = GameWindow.Current!;
        var player = ProfileSamples.Player();
        foreach (var visit in (string[])["first", "second"])
        {
            await Clock.Wait(1);
            var watch = Stopwatch.StartNew();
            Viewers.Profile.Begin();
            Viewers.Profile.Set(player);
            window.UpdateLayout();
            await ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
            Figure.Print($"{visit} profile", $"{watch.ElapsedMilliseconds} ms");
            await Clock.Wait(0.5);
            Viewers.Profile.HideProfile();
        }
    });

    [Benchmark("profile: a comparison, scrolled, 1920 x 1080")]
    static void Comparison() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var viewer = ProfileSamples.Viewer(ProfileSamples.Player(), opened =>
        {
            ProfileSamples.Compare(opened);
            Clock.EachFrame(seconds => opened.Statistics.MultiScrollView.Offset += UnitsASecond * seconds);
        });
        return new Panel { Children = { new StageBackdrop(), viewer } };
    });
}
