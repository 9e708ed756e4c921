/*
 * Measures frames of the large window while the album opens a pack, turns pages or shows its
 * machine. Each benchmark hands WindowBench.Measure a function that makes the screen; Pages also
 * starts a clock there to turn them.
 */
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class AlbumBenchmarks
{
    [Benchmark("album: a pack of twelve cards is opened, 1920 x 1080")]
    static void Pack() => WindowBench.Measure(WindowBench.Large, AlbumSamples.Twelve);

    [Benchmark("album: pages are turned without a pause, 1920 x 1080")]
    static void Pages() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var isForward = true;
        Clock.Every(0.45, () =>
        {
            if (Viewers.AlbumScreen.Page is not { } page) return;
            // Page 0 sets the direction forward, which holds until NextKey is disabled; from then
            // on it stays backward down to page 0.
            isForward = page.Selected == 0 || isForward && page.NextKey.IsEnabled;
            page.NextPrev(isForward);
        });
        return AlbumSamples.Set();
    });

    [Benchmark("album: the heat wave's machine on fire, 1920 x 1080")]
    static void Machine() => WindowBench.Measure(WindowBench.Large, EventSamples.Machine);
}
