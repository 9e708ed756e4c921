/*
 * Measures frames of the mini games at play. Reels and Draw go through Again, which starts another
 * play at a fixed interval so that motion goes on; BigWin shows its page without repeats.
 */
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class MiniGameBenchmarks
{
    [Benchmark("spin poker: the reels turn and stop, 1920 x 1080")]
    static void Reels() =>
        WindowBench.Measure(
            WindowBench.Large,
            () => Again<SpinPoker>(MiniGameSamples.SpinBig(), 2.4, game => MiniGameSamples.Play(game)));

    [Benchmark("spin poker: a big win, 1920 x 1080")]
    static void BigWin() => WindowBench.Measure(WindowBench.Large, () => MiniGameSamples.SpinBig(), warmUp: 8);

    [Benchmark("video poker: a draw on all five hands, 1920 x 1080")]
    static void Draw() =>
        WindowBench.Measure(WindowBench.Large, () => Again<VideoPoker>(MiniGameSamples.VideoDraw(), 3, MiniGameSamples.Draw));

    /// <summary>
    /// The page must really be a T: the cast on return throws at once if the sample makes another
    /// kind.
    /// </summary>
    static T Again<T>(Avalonia.Controls.Control page, double seconds, Action<T> play) where T : MiniGamePage
    {
        page.Every(seconds, () => play((T)page));
        return (T)page;
    }
}
