using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class RewardBenchmarks
{
    [Benchmark("wheel: spinning, 1920 x 1080")]
    static void Wheel() => WindowBench.Measure(WindowBench.Large, BonusSamples.Spin);

    /// <summary>One show after the other, each from the first shake to its last label.</summary>
    [Benchmark("cases: opening, 1920 x 1080")]
    static void Cases() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var center = (RewardCenter)BonusSamples.Opening();
        Clock.Every(5.2, () => ((PrizeTab)center.Current!).Open(new() { Case = 2, Count = 8, Chip = 712_345_678 }));
        return center;
    });
}
