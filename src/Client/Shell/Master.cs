namespace Vell.Client;

/// <summary>The application controller: start-up, sign-in and scenes.</summary>
public static partial class Master
{
    /// <summary>Play and the tests put the local server's addresses here before anything starts.</summary>
    public static BuildSettings Settings { get; set; } = BuildSettings.Current;

    /// <summary>The game server to use when the sign-in reply names none.</summary>
    public static string socUrl { get => field is { Length: > 0 } ? field : Settings.GameServerUrl; set; } = "";

    public static string SocksHost => Values.TokenResponse?.Servers is [{ Url: { Length: > 0 } url }, ..] ? url : socUrl;

    public static string? StartupError { get; private set; }

    // The purchase in progress
    public static string? LastOfferId { get; set; }
    public static string? LastOfferScheduleId { get; set; }
    public static string? LastGiftChipUserId { get; set; }

    public static string GetOS() => "android";

    /// <summary>Made once and kept. It is a guest's credential, so the logs are told to hide it.</summary>
    public static string GetUniqueId()
    {
        if (!LocalSettings.Has("deviceId")) LocalSettings.Set("deviceId", Use.NewGuid);
        var id = LocalSettings.GetString("deviceId");
        Secrets.Add(id);
        return id;
    }

    public static bool HasLogin() => LocalSettings.Has("entryChoice");

    public static List<PurchaseProcessResult> GetPurchaseHistory() => StoredList.Read<PurchaseProcessResult>(Values.PurchasesProcessKey);

    public static void Log(string text, string color) => System.Diagnostics.Debug.WriteLine($"<color={color}>{Secrets.Mask(text)}</color>");

    public static void LogoToggle(bool show) => StartupError = null;

    public static void ShowStartupError(string message) => StartupError = message;

    public static void ApplicationQuit() => GameWindow.Current?.Close();

    public static void AddReporter(string[] deviceIds) { }

    /// <summary>The configuration is applied: start-up goes on to the content, and from there to the sign-in.</summary>
    public static void OnConfigured() => AManager.LoadAddressables();

    internal static void Reset()
    {
        (Settings, socUrl, StartupError) = (BuildSettings.Current, "", null);
        LastOfferId = LastOfferScheduleId = LastGiftChipUserId = null;
        (ActiveScene, PrefersGuest) = ("Main", false);
    }
}
