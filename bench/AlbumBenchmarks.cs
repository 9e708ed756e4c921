using Avalonia.Controls;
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
            isForward = page.Selected == 0 || isForward && page.NextKey.IsEnabled;
            page.NextPrev(isForward);
        });
        return AlbumSamples.Set();
    });

    [Benchmark("album: the heat wave's machine on fire, 1920 x 1080")]
    static void Machine() => WindowBench.Measure(WindowBench.Large, EventSamples.Machine);

    /// <summary>Each screen is opened once to have its code ready, and measured when its art has been forgotten again.</summary>
    [Benchmark("album: screens opened whose art is not painted yet, 1920 x 1080")]
    static void Openings()
    {
        const double Pause = 2;
        (string Name, Func<Control> Open)[] screens =
        [
            ("the album", AlbumSamples.Sets), ("a page", AlbumSamples.Set), ("a pack", AlbumSamples.Pack), ("the map", EventSamples.Map),
            ("the slot", EventSamples.Slot), ("the board", EventSamples.Board), ("the boxes", EventSamples.Boxes), ("the machine", EventSamples.Machine),
        ];
        var stage = new Lazy<Panel>(() => new() { Children = { new StageBackdrop() } });
        WindowBench.Run(WindowBench.Large, () => stage.Value, async () =>
        {
            using var meter = new FrameMeter();
            await OpenAll();
            Painting.Forget<Picture>();
            Painting.Forget<CardPack>();
            Artwork.ForgetPictures();
            await Task.WhenAll(meter.Watch(screens.Length * Pause), OpenAll());
            meter.PrintSlowest(screens.Length, second => screens[Math.Min((int)(second / Pause), screens.Length - 1)].Name);
        });

        async Task OpenAll()
        {
            foreach (var (_, open) in screens)
            {
                var screen = stage.Value.Add(open());
                await Task.Delay(TimeSpan.FromSeconds(Pause));
                Array.ForEach(PopupView.Opened, popup => popup.Close());
                screen.Destroy();
            }
        }
    }
}
