using System.Diagnostics;

namespace Vell.Client;

/// <summary>The application controller: start-up, sign-in and scenes.</summary>
public static partial class Master
{
    static LogoScreen? _logo;

    /// <summary>Play and the tests put the local server's addresses here before anything starts.</summary>
    public static BuildSettings Settings { get; set; } = BuildSettings.Current;

    /// <summary>The page of a local server, where mail arrives and chips can be had; none with a real one.</summary>
    public static string? LocalConsole { get; set; }

    /// <summary>The game server to use when the sign-in reply names none.</summary>
    public static string socUrl { get => field is { Length: > 0 } ? field : Settings.GameServerUrl; set; } = "";

    /// <summary>The first server of the sign-in, which is given an address if it has none.</summary>
    public static string SocksHost
    {
        get
        {
            if (Values.TokenResponse?.Servers is not [{ } first, ..]) return socUrl;
            if (string.IsNullOrEmpty(first.Url)) first.Url = socUrl;
            return first.Url;
        }
    }

    /// <summary>Why the start-up stands still, while it does.</summary>
    public static string? StartupError => _logo?.Error;

    /// <summary>Takes over the window and sets out: configuration, content, sign-in, lobby.</summary>
    public static void Start(GameWindow window)
    {
        window.QuitAsked += () => Viewers.QuitGame.Toggle();
        window.Closing += (_, closing) =>
        {
            // Whoever closes the window a second time has answered the question.
            closing.Cancel = closing is { IsProgrammatic: false, CloseReason: WindowCloseReason.WindowClosing } && !Viewers.QuitGame.IsShow;
            if (closing.Cancel) Viewers.QuitGame.Toggle();
        };
        window.Closed += (_, _) => AnalyticsEvents.EventSend("OnApplicationQuit");
        SeenScreens.Follow();
        PushNotifications.Start(new ConsolePushes());
        RemoteConfig.Init();
        AnalyticsEvents.EventSend("FirstOpenApp");
    }

    public static string GetOS() => "android";

    public static List<PurchaseProcessResult> GetPurchaseHistory() => StoredList.Read<PurchaseProcessResult>(Values.PurchasesProcessKey);

    public static void Log(string text, string color) => Debug.WriteLine($"<color={color}>{Secrets.Mask(text)}</color>");

    /// <summary>The loader takes the logo over without a cut; the picture itself stays behind it until there is a scene.</summary>
    public static void LogoToggle(bool show)
    {
        if (show && _logo is null) GameWindow.Current?.Root.Children.Add(_logo = new() { ZIndex = Depth.Logo });
        _logo?.Toggle(show);
    }

    public static void ShowStartupError(string message) => _logo?.ShowError(message);

    /// <summary>The server that was to start with the game did not: there is nothing to try again.</summary>
    public static void TellNoServer(Exception failure)
    {
        ErrorBox.Title = Localization.Text("Startup/NoServerTitle", style: Style.ToUpper);
        ErrorBox.Message = failure is DataFolderException { Cause: var cause, Folder: var folder }
            ? $"{Localization.Text($"Books/Start/{cause}")}\n<size=70%>{Markup.Isolated(folder)}</size>"
            : Markup.Literal(failure.Message);
        Viewers.ErrorBox.Show(ErrorMessageCode.None, restart: true);
    }

    public static void TryAgainRemoteConfig() => RemoteConfig.Init();

    /// <summary>The configuration is applied: start-up goes on to the content, and from there to the sign-in.</summary>
    public static void OnConfigured() => AManager.LoadAddressables();

    public static void ApplicationQuit() => GameWindow.Current?.Close();

    /// <summary>The listed devices get the key that opens the log viewer.</summary>
    public static void AddReporter(string[] deviceIds)
    {
        if (deviceIds.Contains(GetUniqueId()) && GameWindow.Current?.Root is { } root) LogViewer.Offer(root);
    }

    internal static void Reset()
    {
        Settings = BuildSettings.Current;
        socUrl = "";
        ActiveScene = "Main";
        _logo = null;
        _next = null;
        PrefersGuest = PrefersOwnLanguage = false;
        LastOauth = null;
        Providers = StandInProviders();
        AnalyticsEvents.eventModels = [];
    }
}
