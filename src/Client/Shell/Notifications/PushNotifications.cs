/*
 * Start attaches handlers to the given push service, and from then on its events drive the rest. A
 * token is masked in the logs and put in Master.notificationToken, from where the device info
 * takes it. A message goes through OnMessageReceived to Follow, which chooses by type number: a
 * bonus code goes to NotificationBonus, a screen to DeepLinkManager.ShowViewer, which holds it
 * until the game can show it.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>Registers the device for push messages, and turns them into a bonus to claim or a screen to open.</summary>
public static class PushNotifications
{
    const int BonusMessage = 4, ScreenMessage = 5;

    static readonly string[] Consents = ["analytics_storage", "ad_storage", "ad_user_data", "ad_personalization"];

    /// <summary>None until the run has started.</summary>
    public static IPushService? Service { get; private set; }

    /// <summary>Permission is not asked here: the lobby does that, once the player has played.</summary>
    public static void Start(IPushService service)
    {
        Service = service;
        // The handlers must be attached before service.Start: ConsolePushes raises its token
        // inside that call, and a later handler would miss it.
        service.TokenReceived += OnTokenReceived;
        service.MessageReceived += OnMessageReceived;
        service.Subscribe("all");
        AnalyticsEvents.Services?.Send(AnalyticsService.Analytics, "Consent", Use.ToJson(Consents.ToDictionary(purpose => purpose, _ => "granted")));
        service.Start();
        NotificationCenter.Start();
    }

    public static void SetTopic(string name, string value) => AnalyticsEvents.SetUserProperty(name, value);

    public static bool HasUserGrantedPermission() => NotificationPermission.Answer == true;

    public static void OnTokenReceived(string token)
    {
        // Registered before anything is logged, so that Master.Log can already mask the token.
        Secrets.Add(token);
        Master.Log("Received registration token", "white");
        Master.notificationToken = token;
        if (token != "") AnalyticsEvents.Services?.Send(AnalyticsService.Attribution, "PushToken", null);
    }

    public static void OnMessageReceived(PushMessage message)
    {
        Logger.CrashlyticsSendLog($"OnMessageReceived: {message.Title}  sender: {Use.ToJson(message.From ?? "")}");
        if (!message.Data.ContainsKey("type")) return;
        try
        {
            Follow(message, int.Parse(message["type"], CultureInfo.InvariantCulture));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            Logger.Log($"PushNotification OnMessageReceived: Message : {fault.Message} Detail:{fault.GetType().Name}", fault.StackTrace, null);
        }
    }

    static void Follow(PushMessage message, int type)
    {
        Master.Log($"OnMessageReceived type: {type} {message["viewerType"]}", "white");
        // An absent field reads as empty, so a bonus message without a code does nothing.
        if (type == BonusMessage && message["code"] != "") NotificationBonus.Showing(message["code"]);
        if (type != ScreenMessage || message["viewerType"] == "") return;

        // Enum.TryParse also accepts numbers, so a text such as "99999" would pass without
        // IsDefined. The exception ends in OnMessageReceived, which logs it.
        if (!Enum.TryParse<ViewerType>(message["viewerType"], ignoreCase: true, out var screen) || !Enum.IsDefined(screen))
            throw new FormatException("The message names no screen.");
        var offer = new OfferScheduleResult { OfferId = message["dynamicOfferId"], ScheduleId = message["offerScheduleId"] };
        DeepLinkManager.ShowViewer(screen, message["adjustEventToken"], offer);
    }
}
