using System.Globalization;
using System.Text.Json;

namespace Vell.Client;

/// <summary>The document that says, before anyone signs in, where the services are, which versions may play and which switches are on.</summary>
public static class RemoteConfig
{
    const int MostRetries = 2;

    /// <summary>Counts failed fetches from -1. Never reset, so that after the first round each press of "try again" is one request.</summary>
    internal static int retry { get; set; } = -1;

    public static string Platform => Master.GetOS();

    /// <summary>The last document, its values as they came.</summary>
    public static Dictionary<string, JsonElement>? Config { get; set; }

    public static ConfigAlert Alert { get; set; } = new();

    public static bool IsAvailableVersion => Values.Version?.Versions?.Contains(InstalledVersion) == true;

    static double InstalledVersion => double.Parse(Master.Settings.Version, CultureInfo.InvariantCulture);

    public static void Init()
    {
        Logger.Post ??= Api.Log.Write;
        Master.LogoToggle(true);
        Api.Remote.Config(text =>
        {
            if (TryRead(text, out var document) is { } damage) RetryOrFail(damage);
            else Apply(document);
        }, () => RetryOrFail(new HttpRequestException("Config Response Error")));
    }

    /// <summary>Applies the document at start-up, which goes on unless a message or a forced update ends it.</summary>
    public static void Apply(Dictionary<string, JsonElement>? document)
    {
        try
        {
            if (!ApplyKeys(document, keptEndPoints: null)) return;
            Values.ShowLoginScene = ToBool(Field("showLogin"));
            AdvertisementWatcher.InitializeAd(Values.Config.AdProviderType);
            Master.OnConfigured();
        }
        catch (Exception fault)
        {
            Fail(fault);
        }
    }

    /// <summary>Fetches and applies the document anew in the middle of a run; a failure leaves things as they are.</summary>
    public static void SocketApply() => Api.Remote.Config(text =>
    {
        if (TryRead(text, out var document) is null) Logger.Guard(nameof(SocketApply), () => ApplyKeys(document, Values.EndPoints));
    }, retry: -1, null);

    /// <summary>Shows the server's message; true when it cannot be closed.</summary>
    public static bool CheckSystemMessage()
    {
        ErrorBox.Title = Localization.Text("Loader/Information");
        ErrorBox.Message = Alert.MessageType switch
        {
            VellMessageType.Code => Localization.Text(Alert.MessageCode ?? ""),
            VellMessageType.Lang => Markup.Literal(InLanguage(Localization.CurrentLanguage.Name) ?? InLanguage("en-US")),
            _ => Markup.Literal(Alert.Message),
        };
        Viewers.ErrorBox.Show(ErrorMessageCode.None, restart: true, quit: Alert.IsShowCloseButton);
        return !Alert.IsShowCloseButton;

        static string? InLanguage(string code) => Alert.LangMessages?.GetValueOrDefault(code) is { Length: > 0 } text ? text : null;
    }

    /// <summary>Offers a newer version; true when this one may not play any more.</summary>
    public static bool CheckVersion()
    {
        var mayPlay = IsAvailableVersion;
        if (mayPlay && Values.Version?.CurrentVersion <= InstalledVersion) return false;

        // In the middle of a run the record also holds the token and the servers, which the player still needs.
        var signIn = Values.TokenResponse ??= new();
        (signIn.UpdateUrl, signIn.Success) = (GetUpdateUrl(), mayPlay ? LoginResultCode.UnSuccess : LoginResultCode.ApplicationUpdate);
        Viewers.UpdateBox.Toggle(true);
        return !mayPlay;
    }

    public static string? GetUpdateUrl() => Platform switch
    {
        "ios" => Values.Version?.IosUrl,
        "android" => Values.Version?.AndroidUrl,
        _ => Values.Version?.DefaultUrl,
    };

    public static T? GetConfig<T>(string field) => Use.Cast<T>(Field(field));

    /// <summary>The variant for this device, else for this version, else for this platform, else the default.</summary>
    public static T? GetModel<T>(string field) where T : class
    {
        var variants = GetConfig<Dictionary<string, T?>>(field);
        string[] keys = [Use.ToMd5(Master.GetUniqueId()), Master.Settings.Version, Platform, "default"];
        return keys.Select(key => variants?.GetValueOrDefault(key)).FirstOrDefault(variant => variant is not null);
    }

    public static void Fail(Exception fault)
    {
        Master.ShowStartupError(fault.Message);
        Logger.Log(nameof(RemoteConfig), fault);
    }

    /// <summary>False when a blocking message or a forced update ends it.</summary>
    static bool ApplyKeys(Dictionary<string, JsonElement>? document, EndPoints? keptEndPoints)
    {
        Config = document;
        Alert = Required<ConfigAlert>("message");
        Values.Version = Required<VersionDto>("version");
        Values.EndPoints = GetModel<EndPoints>("endPoint") ?? keptEndPoints;
        if ((Alert.IsShowMessage && CheckSystemMessage()) || CheckVersion()) return false;
        if (Values.EndPoints is null) throw Missing("endPoint");

        Values.Config = Required<Confg>("config");
        Master.AddReporter(Required<string[]>("reporter"));
        Values.LobbyChip = Required<List<LobbyChipModel>>("chipIcon").Find(chip => chip.IsActive);
        AnalyticsEvents.eventModels = GetModel<List<EventModel>>("events") ?? [];
        return true;
    }

    /// <summary>Gives the damage, if any, once it is reported.</summary>
    static JsonException? TryRead(string text, out Dictionary<string, JsonElement>? document)
    {
        if (!Json.TryRead(text, out document, out var damage)) Logger.Log("ToDeserialize error: " + damage.Message, damage);
        return damage;
    }

    static void RetryOrFail(Exception fault)
    {
        if (++retry > MostRetries) Fail(fault);
        else Init();
    }

    static JsonElement Field(string field) => Config is not null && Config.TryGetValue(field, out var value) ? value : throw Missing(field);

    static T Required<T>(string field) where T : class => GetModel<T>(field) ?? throw Missing(field);

    static InvalidDataException Missing(string field) => new($"The configuration lacks \"{field}\".");

    static bool ToBool(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => bool.Parse(value.GetString()!),
        JsonValueKind.Number => value.GetDouble() != 0,
        JsonValueKind.Null => false,
        _ => value.GetBoolean(),
    };
}
