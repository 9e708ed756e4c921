namespace Vell.Client;

/// <summary>The usage events that the remote configuration asks for.</summary>
public static class AnalyticsEvents
{
    public static List<EventModel> eventModels { get; set; } = [];

    public static void EventSend(string name, Dictionary<string, object>? parameters = null, bool isPurchase = false) { }

    public static void SetUserId(string userId) => Logger.Crashes?.SetUserId(userId);

    public static void SetUserProperty(string name, string value) { }
}
