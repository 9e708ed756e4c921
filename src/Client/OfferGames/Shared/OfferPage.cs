/*
 * Gives offer screens a shared frame: a subclass calls Begin to open the page with its product
 * type and analytics events, or GiveUp when it cannot be shown. The type set by Begin then decides
 * which time ticks reach the pill.
 */
namespace Vell.Client;

/// <summary>The page of an offer with a screen of its own: its time left, the wait for a purchase, and what is counted of its visits.</summary>
public abstract class OfferPage : PageView
{
    readonly LoadingRing _loadRing = new() { Width = 56, Height = 56, IsVisible = false };
    readonly TimeLeftPill _timeLeft = new();
    ProductType? _type;
    string? _closedEvent;

    protected OfferPage()
    {
        Keys.InsertRange(0, [_loadRing, _timeLeft]);
        this.FollowPurchases(progress => _loadRing.IsVisible = progress == LoadPurchaseType.ShowLoader);
        // Subscribes only while the page is shown, so a hidden page gets no ticks and isn't kept
        // alive by the event.
        this.WhileShown(() => VellEventHandler.OnSpecialOfferTimeTick += Tick, () => VellEventHandler.OnSpecialOfferTimeTick -= Tick);
    }

    protected static Ratios Ratios => Values.SettingsOrDefaults.Config.Ratios;

    /// <summary>
    /// Enabled products of one type, cheapest first; an empty list when no products are loaded.
    /// </summary>
    protected static List<Product> OnSale(ProductType type) =>
        [.. (Values.Products ?? []).Where(product => product.Enable && product.Type == type).OrderBy(product => product.Price)];

    protected void Begin(ProductType type, string openedEvent, string closedEvent)
    {
        _type = type;
        _closedEvent = closedEvent;
        // Fills the pill at once, rather than leaving it to wait for the first tick.
        if (Values.BonusState.Offers.Find(offer => offer.Type == type) is { TimeLeft: > 0 } running)
            _timeLeft.Time = VellEventHandler.TimeText(running.TimeLeft);
        // Checked before Open, so calling Begin again on an open page doesn't count a second
        // visit.
        if (!IsOpen) AnalyticsEvents.EventSend(openedEvent);
        Open();
    }

    /// <summary>The server lists too few products for it.</summary>
    protected void GiveUp(string closedEvent)
    {
        AnalyticsEvents.EventSend(closedEvent);
        Toast.Tell("🏷️", "Offers/Over");
        Close();
    }

    protected override void OnDismissed()
    {
        // Null until Begin has run, so a page that never began sends nothing here.
        if (_closedEvent is not null) AnalyticsEvents.EventSend(_closedEvent);
        base.OnDismissed();
    }

    void Tick(ProductType type, string time, string offerId, string scheduleId, bool hasEnded)
    {
        // Null clears the time once the offer has ended.
        if (type == _type) _timeLeft.Time = hasEnded ? null : time;
    }
}
