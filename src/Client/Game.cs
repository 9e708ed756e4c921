namespace Vell.Client;

/// <summary>The client's entry point.</summary>
public static class Game
{
    /// <param name="findServer">Waits for a server that starts beside the window, and says where it is. Without it the build's own addresses hold.</param>
    public static int Run(string[] args, Func<BuildSettings>? findServer = null)
    {
        var options = new LaunchOptions(args);
        if (options.Has("--picture")) return GalleryPictures.Draw(options);
        return App.OnDesktop().StartWithClassicDesktopLifetime(args,
            lifetime => lifetime.Startup += (_, _) => lifetime.MainWindow = Open(options, findServer));
    }

    static GameWindow Open(LaunchOptions options, Func<BuildSettings>? findServer)
    {
        Localization.SetLanguage(options["--language"]);
        var window = new GameWindow(options.Size);
        Painting.Prepare<StageBackdrop>(1920, 1080);
        if (findServer is not null) Master.Settings = findServer();
        window.Root.Children.Add(new GalleryScreen(options["--gallery"]));
        return window;
    }
}
