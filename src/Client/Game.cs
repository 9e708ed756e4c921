namespace Vell.Client;

/// <summary>The client's entry point.</summary>
public static class Game
{
    public static int Run(string[] args)
    {
        var options = new LaunchOptions(args);
        if (options.Has("--picture")) return GalleryPictures.Draw(options);
        return App.OnDesktop().StartWithClassicDesktopLifetime(args, lifetime => lifetime.Startup += (_, _) => lifetime.MainWindow = Open(options));
    }

    static GameWindow Open(LaunchOptions options)
    {
        Localization.SetLanguage(options["--language"]);
        var window = new GameWindow(options.Size);
        Painting.Prepare<StageBackdrop>(1920, 1080);
        window.Root.Children.Add(new GalleryScreen(options["--gallery"]));
        return window;
    }
}
