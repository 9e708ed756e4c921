using System.Globalization;

namespace Vell.Client;

/// <summary>The client's entry point.</summary>
public static class Game
{
    /// <param name="findServer">Waits for a server that starts beside the window, and says where it is. Without it the build's own addresses hold.</param>
    public static int Run(string[] args, Func<BuildSettings>? findServer = null)
    {
        var options = new LaunchOptions(args);
        if (options.Has("--picture")) return GalleryPictures.Draw(options);
        WarmUp.Begin();
        return App.OnDesktop().StartWithClassicDesktopLifetime(args,
            lifetime => lifetime.Startup += (_, _) => lifetime.MainWindow = Open(options, findServer));
    }

    static GameWindow Open(LaunchOptions options, Func<BuildSettings>? findServer)
    {
        var isGallery = options.Has("--gallery");
        if (!isGallery) OpenStores();
        Localization.SetLanguage(options["--language"]);
        var window = new GameWindow(options.Size);
        Painting.Prepare<StageBackdrop>(1920, 1080);
        if (findServer is not null) Master.Settings = findServer();
        if (isGallery)
        {
            window.Root.Children.Add(new GalleryScreen(options["--gallery"]));
            return window;
        }
        Reporting.Install();
        Milestones.Follow(window);
        Master.PrefersGuest = options.Has("--guest");
        Master.Start(window);
        return window;
    }

    static void OpenStores()
    {
        LocalSettings.Open(DataFolder.PathOf("settings.json"));
        CredentialStore.Open(DataFolder.PathOf("credentials"));
        Localization.Init(CultureInfo.CurrentUICulture);
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Audio.Start();
        Task.Run(RemotePictures.Sweep);
    }
}
