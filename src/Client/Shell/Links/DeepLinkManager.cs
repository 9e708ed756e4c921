using System.Net;
using System.Web;

namespace Vell.Client;

/// <summary>Opens the screen that a link or a push message names, once the lobby or a table stands. Only a few screens can be named.</summary>
public static class DeepLinkManager
{
    const double Delay = 0.1;

    static int _parked;

    static readonly Dictionary<ViewerType, ProductType> OfferScreens = new()
    {
        [ViewerType.SpecialOfferMulti] = ProductType.Multi,
        [ViewerType.SpecialMiniSlot] = ProductType.Slot,
        [ViewerType.SpecialLottery] = ProductType.Lottery,
        [ViewerType.SpecialEaster] = ProductType.Easter,
        [ViewerType.SpecialTrioWheel] = ProductType.TrioWheel,
    };

    public static Action? Action_Show { get; set; }

    public static string? deeplinkURL { get; private set; }

    public static void DeferredDeeplinkCallback(string link)
    {
        Logger.Note($"DeferredDeeplinkCallback metoduna {Use.RemoveNewLine(link.Split('?')[0])} parametresi ile girdi"); // the rest may hold a code
        deeplinkURL = link;
        if (link == Deeplink.Address) Deeplink.Showing();
        if (WebUtility.HtmlDecode(link).Split('?', 2) is not [_, var text]) return;
        var query = HttpUtility.ParseQueryString(text);
        if (query["adj_label"] is not { } label || label.Contains(',') || !Enum.TryParse<ViewerType>(label, out var screen)) return;
        ShowViewer(screen, query["adj_creative"], new() { OfferId = query["adj_adgroup"] ?? "", ScheduleId = query["adj_campaign"] ?? "" });
    }

    public static void ShowViewer(ViewerType screen, string? eventToken, OfferScheduleResult offer) => Action_Show = Park(() =>
    {
        Action_Show = null;
        Logger.Note($"DeferredDeeplinkCallback ShowViewer {screen} ");
        if (!string.IsNullOrEmpty(eventToken)) AnalyticsEvents.Services?.Send(AnalyticsService.Attribution, eventToken, null);
        Open(screen, offer);
    });

    /// <summary>Gives what begins the work, having begun it already where the game stands. However often it is begun, it is done once.</summary>
    internal static Action Park(Action work)
    {
        var name = $"Deeplink {++_parked}";
        if (Connection.Socket.IsConnected && Values.Scripts.IsInGame) Begin();
        return Begin;

        void Begin() => CoroutineDictionary.PlayNewCoroutine(name, work, Delay);
    }

    static void Open(ViewerType screen, OfferScheduleResult offer)
    {
        if (screen == ViewerType.ChipStore) Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView");
        else if (screen == ViewerType.ReferralPage) ReferralCode.Open(offer.ScheduleId);
        else if (screen == ViewerType.DynamicOffer) Viewers.DynamicOffer.Show(offer, isUserCall: false);
        else if (OfferScreens.TryGetValue(screen, out var type)) OpenRunning(type);
    }

    /// <summary>At the start of the game the offers may still be on their way.</summary>
    static void OpenRunning(ProductType type, int triesLeft = 10)
    {
        if (!Values.BonusState.IsReady && triesLeft > 0) CoroutineDictionary.PlayNewCoroutine("DeeplinkOffer", () => OpenRunning(type, triesLeft - 1), 0.5);
        else if (Values.BonusState.Offers.Find(offer => offer.Type == type && offer.TimeLeft > 0) is { } running) OfferDoors.Open(running, isUserCall: false);
        else Toast.Tell("🏷️", "Settings/OfferOver");
    }

    [ConsoleCommand("link", "ADDRESS", "opens a link in the game, such as vell://open?adj_label=ChipStore")]
    static string Follow(string[] words)
    {
        DeferredDeeplinkCallback(string.Join(' ', words));
        return "Done.";
    }
}
