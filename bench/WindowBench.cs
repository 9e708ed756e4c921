using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>Measures in the game's real window, which a process can open only once.</summary>
static class WindowBench
{
    public static readonly Size Small = new(1280, 720), Large = new(1920, 1080);

    /// <summary>The goal for a screen that should draw nothing.</summary>
    public const string AtRest = "0";

    /// <summary>Shows a screen, lets it warm up and prints the figures of the next seconds beside their goals.</summary>
    public static void Measure(Size size, Func<Control> screen, string frames = "60", string processor = "", int warmUp = 4) => Run(size, screen, async () =>
    {
        if (frames != AtRest) KeepFramesComing();
        using var meter = new FrameMeter();
        await meter.Watch(2);
        GC.Collect();
        await meter.Watch(warmUp - 2);
        await meter.Watch(5);
        meter.Print(frames, processor);
    });

    /// <summary>
    /// The renderer skips a frame in which nothing changed. One pixel that always changes lets it draw each, so that every gap is a stall.
    /// </summary>
    public static void KeepFramesComing() =>
        GameWindow.Current!.Root.Add(new Border { Width = 1, Height = 1, ZIndex = 99, Background = Brushes.Black }).FadeTo(0, 1).Forever();

    /// <summary>Keeps the window open while the script runs on its thread.</summary>
    public static void Run(Size size, Func<Control> screen, Func<Task> script)
    {
        AppContext.SetSwitch("Avalonia.Diagnostics.Diagnostic.IsEnabled", true); // the renderer's own meters
        _ = Master.Settings; // the game has read them before its first frame
        App.OnDesktop().With(new X11PlatformOptions { UseRetainedFramebuffer = true, RenderingMode = [X11RenderingMode.Software] })
            .StartWithClassicDesktopLifetime([], lifetime => lifetime.Startup += async (_, _) =>
            {
                var window = new GameWindow(size);
                window.Root.Children.Add(screen());
                lifetime.MainWindow = window;
                await script();
                window.Close();
            });
    }
}
