/*
 * Measures frames while a wheel or reels turn. Each benchmark makes its stage and half a second
 * later starts the parts themselves, without going through a round of the game.
 */
using Avalonia.VisualTree;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class OfferGameBenchmarks
{
    [Benchmark("offer games: the trio's outer wheel turns, 1920 x 1080")]
    static void Trio() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var stage = OfferGameSamples.Trio();
        stage.After(0.5, () =>
        {
            // Looked up after the delay; Single throws unless the stage holds exactly one such
            // page by then.
            var page = stage.Children.OfType<SpecialTrioWheel>().Single();
            page.Discs.Children.OfType<TrioWheelController>().First().Spinner.Whirl();
            page.Lights.Follow(SpecialTrioWheel.GameState.ThirdSpin);
        });
        return stage;
    });

    [Benchmark("offer games: the magic slot's last three reels turn, 1920 x 1080")]
    static void Magic() => WindowBench.Measure(WindowBench.Large, () =>
    {
        var stage = OfferGameSamples.Magic();
        stage.After(0.5, () =>
        {
            // Searches the visual tree, which has to be built first, and spins the first three
            // reels it meets.
            foreach (var reel in stage.GetVisualDescendants().OfType<Reel>().Take(3)) reel.Spin(-16);
        });
        return stage;
    });
}
