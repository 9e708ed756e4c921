/*
 * Renders samples through Avalonia's headless platform and saves them as PNG pictures. Draw
 * settles the names and the target, then sends a name to Take for a still or to Film for a
 * numbered series. Both go through Showing, which owns the window and resets shared state around
 * it, and get their pictures from After, which moves Clock on by hand.
 */
using Avalonia.Headless;
using Avalonia.Media.Imaging;
using Avalonia.Threading;

namespace Vell.Client;

/// <summary>Draws samples without a display: one into a file that ends in ".png", any number into a folder; with "--film" in motion.</summary>
public static class GalleryPictures
{
    public static int Draw(LaunchOptions options)
    {
        // Without a value for --gallery one empty name goes to Samples.Matching; Distinct drops a
        // sample that two values both match.
        string[] names = [.. options.ValuesOf("--gallery").DefaultIfEmpty("").SelectMany(Samples.Matching).Distinct()];
        var target = Path.GetFullPath(options["--picture"] ?? ".");
        var toFile = target.EndsWith(".png", StringComparison.OrdinalIgnoreCase);
        // A .png target holds one picture, so a second name is refused; a folder takes several.
        if (names.Length == 0 || toFile && names.Length > 1)
        {
            Console.Error.WriteLine($"Name one sample for a file, or several for a folder. There are: {string.Join(", ", Samples.Names)}");
            return 2;
        }
        App.WithoutDisplay().SetupWithoutStarting();
        foreach (var name in names)
        {
            if (int.TryParse(options["--film"], out var rate))
            {
                Film(name, options, Directory.CreateDirectory(target).FullName, rate);
                continue;
            }
            var file = toFile ? target : Path.Combine(target, name + ".png");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using var picture = Take(name, options.Size ?? new Size(1920, 1080), options.Seconds, options["--language"]);
            picture.Save(file, new PngBitmapEncoderOptions());
            Console.WriteLine(file);
        }
        return 0;
    }

    public static Bitmap Take(string name, Size size, double seconds, string? language = null) =>
        Showing(name, size, language, window => After(seconds, window));

    /// <summary>That many numbered pictures a second, up to the time asked for.</summary>
    static void Film(string name, LaunchOptions options, string folder, int rate) =>
        Showing(name, options.Size ?? new Size(1920, 1080), options["--language"], window =>
        {
            // The clock moves before the capture: 2 seconds at a rate of 30 give frames 0000 to
            // 0059, the first at 1/30 s and not at zero.
            for (var frame = 0; frame < options.Seconds * rate; frame++)
            {
                using var picture = After(1.0 / rate, window);
                picture.Save(Path.Combine(folder, $"{name}-{frame:0000}.png"), new PngBitmapEncoderOptions());
            }
            return folder;
        });

    static Bitmap After(double seconds, GameWindow window)
    {
        Clock.Step(seconds);
        Settle();
        return window.CaptureRenderedFrame()!;
    }

    /// <summary>
    /// Clock and CoreState outlive the window, so both are reset before and after, even when take
    /// throws. The window closes on return, so take must be done with it by then.
    /// </summary>
    static T Showing<T>(string name, Size size, string? language, Func<GameWindow, T> take)
    {
        Clock.Reset();
        CoreState.Reset();
        Localization.SetLanguage(language);
        var window = new GameWindow(size);
        try
        {
            window.Show();
            window.Root.Children.Add(Samples.Open(name));
            Settle();
            return take(window);
        }
        finally
        {
            window.Root.DestroyChildren();
            window.Close();
            Clock.Reset();
            CoreState.Reset();
        }
    }

    /// <summary>
    /// Without a running main loop nothing else runs the dispatcher's jobs or the render timer. The
    /// round repeats until Painting.Finish returns false.
    /// </summary>
    static void Settle()
    {
        do
        {
            Dispatcher.UIThread.RunJobs();
            AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        }
        while (Painting.Finish());
    }
}
