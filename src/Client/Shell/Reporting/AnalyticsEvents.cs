/*
 * Events are sent by name: EventSend looks the name up in eventModels, and EventWriter passes a
 * listed one to Services, once for each receiving service. The level, table and purchase methods
 * only build names and parameters and go through EventSend. Guard surrounds the sending and turns
 * an exception into a log entry, so that reporting does not interrupt the game.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>The usage events that the remote configuration asks for. No failure leaves this class.</summary>
public static class AnalyticsEvents
{
    static readonly int[] LevelMilestones = [5, 10, 15, 20, 30, 40, 50, 75, 100, 150, 200, 250];

    public static IAnalytics? Services { get; set; }

    /// <summary>Empty until the configuration is applied; what is asked for before then is dropped.</summary>
    public static List<EventModel> eventModels { get; set; } = [];

    public static void EventSend(string name, Dictionary<string, object>? parameters = null, bool isPurchase = false) => Guard(() =>
    {
        if (eventModels.Count == 0) return;
        // With a configuration loaded, an unlisted name is logged as an alert instead of being
        // sent.
        if (eventModels.Find(model => model.Name == name) is not { } listed)
        {
            var alert = $"Methot Name : EventSend --- Message : *{name}* EventModel icerisinde bulunamadi.";
            Logger.LogKibana("Alert Log", Environment.StackTrace, alert, "Discord");
            return;
        }
        if (listed.IsUnique && LocalSettings.Has(name)) return;
        // The event's own name is the settings key, so it must not match another setting. It is
        // stored before the sending, so a unique event that fails is not tried again.
        if (listed.IsUnique) LocalSettings.Set(name, name);
        EventWriter(listed.Token, name, parameters, isPurchase);
    });

    public static void SitEvent(PokerMode mode)
    {
        EventSend($"FirstPlay_{mode}");
        EventSend($"Sit_{mode}");
    }

    public static void RoomEvent(PokerMode mode) => EventSend($"Room_{mode}");

    public static void VipEvent(int oldLevel, int newLevel) => SendPassed("VIP", Enumerable.Range(1, HouseRules.TopVipLevel), oldLevel, newLevel);

    public static void LevelUpEvent(int oldLevel, int newLevel) => SendPassed("Level", LevelMilestones, oldLevel, newLevel);

    /// <summary>
    /// A product missing from Values.Products ends the report before anything is sent. Each
    /// EventSend has its own Guard, so one that fails does not hold up those after it.
    /// </summary>
    public static void PurchaseEvent(PurchaseSuccess reply, StoreProduct purchase) => Guard(() =>
    {
        if (Values.Products?.Find(product => product.Id == reply.ProductId) is not { } product) return;
        EventSend(product.Id, new() { ["Amount"] = product.Price, ["Currency"] = "USD", ["TransactionId"] = purchase.TransactionID ?? "" }, isPurchase: true);
        // The switch binds before the plus, so each case gets the ending: Chip gives
        // "ChipPurchaseSuccess".
        EventSend(reply.ProductType switch { ProductType.Chip => "Chip", ProductType.Gold => "Gold", _ => "Offer" } + "PurchaseSuccess");
        EventSend("UniquePayingUser");
        AppMetricaService.SendAppMetricaPurchase(purchase, product);
    });

    public static void SetUserId(string userId)
    {
        Logger.Crashes?.SetUserId(userId);
        SetUserProperty("id", userId);
    }

    public static void SetUserProperty(string name, string value) =>
        Guard(() => Services?.Send(AnalyticsService.Analytics, "UserProperty", Use.ToJson(new Dictionary<string, string> { [name] = value })));

    static void EventWriter(string? token, string name, Dictionary<string, object>? parameters, bool isPurchase)
    {
        // Analytics gets every value as culture-independent text, 4.99 as "4.99", while AppMetrics
        // gets the values with their types, or null without parameters. Attribution knows the
        // event by its token and gets data only for a purchase.
        var texts = (parameters ?? []).ToDictionary(pair => pair.Key, pair => Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "");
        var json = parameters is null ? null : Use.ToJson(parameters);
        Services?.Send(AnalyticsService.Analytics, name, Json.WriteWhole(texts));
        Services?.Send(AnalyticsService.AppMetrics, name, json);
        if (!string.IsNullOrEmpty(token)) Services?.Send(AnalyticsService.Attribution, token, isPurchase ? json : null);
    }

    /// <summary>
    /// The old level is excluded and the new one included: from 9 to 15 sends Level10 and Level15,
    /// and an unchanged or lower level sends nothing.
    /// </summary>
    static void SendPassed(string prefix, IEnumerable<int> milestones, int from, int to)
    {
        foreach (var milestone in milestones.Where(milestone => from < milestone && milestone <= to)) EventSend($"{prefix}{milestone}");
    }

    static void Guard(Action send)
    {
        try { send(); }
        catch (Exception fault) { Logger.Log("Alert Log", fault.StackTrace, $"Methot Name : EventWriter --- Exception : *{fault}* ", "Discord"); }
    }
}
