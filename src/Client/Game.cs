/*
 * Starts the client, either to draw gallery pictures or to run the desktop application. Run starts
 * the desktop lifetime, whose Startup event has Open build the window. Open sets up settings,
 * language and signals, but for the gallery it returns early with just the gallery's screen.
 * Otherwise GoOn takes over once the window has opened: it waits for the first frame, the server
 * and the stored credentials, and then starts the game. The order matters, because later steps
 * read static state that earlier ones set.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Avalonia.Threading;

namespace Vell.Client;

/// <summary>The client's entry point.</summary>
public static class Game
{
    /// <summary>
    /// Holds the registrations for the life of the process; one that is garbage collected stops
    /// listening.
    /// </summary>
    static readonly List<IDisposable> Signals = [];

    /// <param name="findServer">Waits for a server that starts beside the window, and says where it is. Without it the build's own addresses hold.</param>
    public static int Run(string[] args, Func<Task<BuildSettings>>? findServer = null)
    {
        var options = new LaunchOptions(args);
        if (options.Has("--picture")) return GalleryPictures.Draw(options);
        NativeHeap.KeepSmall();
        WarmUp.Begin();
        try
        {
            var exitCode = App.OnDesktop(logoFirst: !options.Has("--gallery")).StartWithClassicDesktopLifetime(args,
                lifetime => lifetime.Startup += (_, _) => lifetime.MainWindow = Open(options, findServer));
            Audio.FadeOut();
            return exitCode;
        }
        catch (Exception failure) when (Application.Current is null)
        {
            // The filter above admits only failures from before the application existed. Those are
            // printed and end in exit code 1; later ones travel on to the caller.
            Console.Error.WriteLine(failure.Message.Contains("XOpenDisplay")
                ? "Vell finds no display to open its window on."
                : $"Vell cannot open its window: {failure}");
            return 1;
        }
    }

    static GameWindow Open(LaunchOptions options, Func<Task<BuildSettings>>? findServer)
    {
        WarmUp.ShapeText();
        Localization.DeviceCulture = CultureInfo.CurrentCulture;
        if (!options.Has("--gallery"))
        {
            // GameWindow reads its last size from the settings, so they are opened before it is
            // built. The gallery opens neither store.
            LocalSettings.Open(DataFolder.PathOf("settings.json"));
            CredentialStore.Open(DataFolder.PathOf("credentials"));
        }
        var window = new GameWindow(options.Size);
        Painting.Prepare<StageBackdrop>(1920, 1080);
        if (options.Has("--gallery"))
        {
            Localization.SetLanguage(options["--language"]);
            window.Root.Children.Add(new GalleryScreen(options["--gallery"]));
            return window;
        }
        Localization.Init(CultureInfo.CurrentUICulture);
        Localization.SetLanguage(options["--language"]);
        // A known --language can only turn this on; a value that is already true stays.
        Master.PrefersOwnLanguage |= Localization.GetLanguage(options["--language"]) is not null;
        // From here on numbers are written alike on each device, 1.5 and not 1,5, on new threads
        // too. DeviceCulture took the real culture earlier, and would get the invariant one if it
        // were set after this.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Reporting.Install();
        Master.PrefersGuest = options.Has("--guest");
        QuitWhenTold(window);
        if (options["--link"] is { } link) DeepLinkManager.DeferredDeeplinkCallback(link);
        Master.LogoToggle(true);
        // Without findServer a finished task carries the build's settings, so GoOn treats both
        // cases alike.
        window.Opened += async (_, _) => await GoOn(window, findServer?.Invoke() ?? Task.FromResult(Master.Settings));
        return window;
    }

    /// <summary>
    /// Ctrl+C and the system's wish that the program ends are answered like the player's own;
    /// if it still runs at the second, it ends at once.
    /// </summary>
    static void QuitWhenTold(GameWindow window)
    {
        var isTold = false;
        foreach (var signal in (PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
        {
            Signals.Add(PosixSignalRegistration.Create(signal, wish =>
            {
                // The three signals share isTold. The first to come is cancelled and closes the
                // window; at the next, Cancel is false and the system's own ending goes ahead. The
                // close is posted because the handler does not run on the UI thread.
                wish.Cancel = !isTold;
                isTold = true;
                Dispatcher.UIThread.Post(window.Close);
            }));
        }
    }

    /// <summary>All that the logo does not need waits until it is seen.</summary>
    static async Task GoOn(GameWindow window, Task<BuildSettings> server)
    {
        await Milestones.TellOnceDrawn(window, Milestones.FirstFrame);
        App.CompleteTheme();
        // WhenAny waits for the task to end without throwing its failure, which is then read from
        // Exception and told to the player.
        await Task.WhenAny(server);
        if (server.Exception?.InnerException is { } failure)
        {
            Master.TellNoServer(failure);
            return;
        }
        Master.Settings = server.Result;
        // The device id and the game's start come only after the credential store is ready.
        await CredentialStore.Ready;
        Audio.Start();
        Master.SafeguardDeviceId();
        Master.Start(window);
        FPSDisplay.Start();
        Milestones.Follow(window);
        // Runs last and off the UI thread, so the sweep holds up neither the start nor the
        // drawing.
        await Task.Run(RemotePictures.Sweep);
    }
}
