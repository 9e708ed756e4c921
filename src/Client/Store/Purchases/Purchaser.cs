/*
 * Carries a purchase from the buy key to its confirmation. Register hands the catalogue to the
 * service and must come first, since Buy and RestorePurchases depend on an initialized service.
 * Buy notes the purchase in _begun and asks the service, which answers through Paid or Failed.
 * ProcessPurchase sends a paid one to Master, which calls PendingPurchaseValidated once the server
 * has settled it; CancelPurchase clears up after a failure. Until then the local settings and the
 * history keep recipient and offer, so that a later delivery finds them.
 */
namespace Vell.Client;

/// <summary>The only one who talks to the purchase service: it starts purchases, hands the paid ones to <see cref="Master"/> and confirms them.</summary>
public sealed class Purchaser
{
    /// <summary>The products whose receipt is with the server.</summary>
    readonly HashSet<string> _sent = [];

    (string ProductId, PurchaseContext Context)? _begun;

    public Purchaser()
    {
        Service.Paid += ProcessPurchase;
        Service.Failed += CancelPurchase;
    }

    public static Purchaser Instance => AccountState.Of<Purchaser>();

    public IPurchaseService Service { get; } = new StandInShop();

    public bool IsInitialized => Service.IsInitialized;

    /// <summary>
    /// A null entry passes this filter, since null is not a free product. Whoever enumerates it
    /// must test for null, as HasId and the loop in Register do.
    /// </summary>
    static IEnumerable<Product> Sold => (Values.Products ?? []).Where(product => product is not { Type: ProductType.Free });

    static IEnumerable<Product> Subscriptions => Sold.Where(product => product is { Type: ProductType.Subscription });

    /// <summary>After each sign-in, which brings the products anew.</summary>
    public void Register()
    {
        var catalogue = Sold.Where(HasId).Select(product => new StoreProductDefinition
        {
            Id = product.Id,
            StoreSpecificId = product.Id,
            Type = product.Type == ProductType.Subscription ? StoreProductType.Subscription : StoreProductType.Consumable,
            Enabled = true,
        }).ToList();
        if (catalogue.Count == 0) return;

        // A failure is only reported; the prices are still filled from whatever the service can
        // find.
        if (Service.Initialize(catalogue) is { } failure) OnInitializeFailed(failure);
        foreach (var product in Sold.Where(product => !string.IsNullOrEmpty(product?.Id))) FillPrice(product);
    }

    /// <summary>Once the server has told the player's state: what was paid and never confirmed is sent again.</summary>
    public void RestorePurchases()
    {
        if (!IsInitialized) return;
        // Raises Paid for each unconfirmed purchase, which leads back into ProcessPurchase.
        Service.Restore();
        CheckSubscriptions();
    }

    public void Buy(Product product, PurchaseContext context)
    {
        // One purchase at a time: _begun stays set until the server has been heard or the purchase
        // has failed, and further clicks are ignored.
        if (_begun is not null) return;
        // Already paid but unconfirmed, so the old payment is delivered again instead of taking a
        // second one.
        if (Service.IsPending(product.Id))
        {
            Postpone(product.Id);
            return;
        }

        // Set before the service is asked, because its answer may come within that call and both
        // handlers read _begun.
        _begun = (product.Id, context);
        PurchaseContext.Last = context;
        ReportMissingOffer(product, context);
        Master.LoadPurchase?.Invoke(LoadPurchaseType.ShowLoader);

        // The recipient is stored under the product id, where PurchaseContext.Of looks for it on a
        // late delivery. A purchase without one deletes the old note, or it would go to the
        // earlier recipient.
        if (string.IsNullOrEmpty(context.ToUserId)) LocalSettings.Delete(product.Id);
        else LocalSettings.Set(product.Id, context.ToUserId);
        Master.SetPurchaseProcess(product.Id, context.OfferId, context.ScheduleId, context.ToUserId);
        BuyProductID(product.Id);
        AnalyticsEvents.EventSend("buybuttonclick");
    }

    public void PendingPurchaseValidated(string productId)
    {
        // Confirming ends the repeated deliveries. Only then are the offer and the recipient
        // dropped, as each new delivery would need them.
        Service.Confirm(productId);
        PurchaseHistory.End(productId);
        LocalSettings.Delete(productId);
    }

    public string GetAllSubscription() =>
        string.Join('\n', Subscriptions.Select(product => $"SubscriptionManager:{product.Id} data: {Service.IsSubscribed(product.Id)}"));

    static bool HasId(Product? product)
    {
        if (!string.IsNullOrEmpty(product?.Id)) return true;
        Logger.Log("Product Id Null", null, product is null ? "Products: " + Use.ToJson(Values.Products) : Use.ToJson(product));
        return false;
    }

    static void OnInitializeFailed(PurchaseFailureDescription failure)
    {
        if (!Values.Config.PurchaserInitializeFailed) return;
        var report = $"Purchaser Initialize Failed: {failure.Reason} / Message : {failure.Message}";
        Logger.Log(report, null, null, logKibana: false);
        Logger.CrashlyticsSendLog(report);
    }

    static void ReportMissingOffer(Product product, PurchaseContext context)
    {
        // Only ids that begin with "offer" are expected to carry both an offer and a schedule. The
        // purchase goes on regardless.
        if (!PurchaseHistory.IsKept(product.Id) || context is { OfferId.Length: > 0, ScheduleId.Length: > 0 }) return;
        var details = $"OfferId : {context.OfferId} OfferScheduleId:{context.ScheduleId} product:{Use.ToJson(product)}";
        Logger.Log("Purchaser OnPurchaseFailed", null, details, "Discord");
    }

    /// <summary>
    /// "USD 4.99" becomes "$4.99"; null becomes an empty text.
    /// </summary>
    static string WithSigns(string? text) => (text ?? "").Replace("USD ", "$").Replace("EUR ", "€").Replace("GBP ", "£");

    void FillPrice(Product product)
    {
        // The shop's price replaces the listed one. Without it the product keeps its own texts,
        // and only one with no positive price is logged.
        if (Service.Find(product.Id)?.Metadata is { LocalizedPriceString: not null } shop)
        {
            product.isoCurrencyCode = shop.IsoCurrencyCode ?? "";
            product.LocalizedPrice = shop.LocalizedPrice;
            product.LocalizedPriceText = WithSigns(shop.LocalizedPriceString);
            product.CurrencyCode = WithSigns(shop.IsoCurrencyCode);
        }
        else if (product.Price <= 0)
        {
            Logger.Log("Product Null in Store", null, "ID: " + product.Id);
        }
    }

    void CheckSubscriptions()
    {
        foreach (var product in Subscriptions.Where(product => Service.IsSubscribed(product.Id)))
            Api.Products.SendSubscription(product.Id);
    }

    void BuyProductID(string productId)
    {
        // An unknown product gets a bare record with its ids, because CancelPurchase reads them
        // from the definition.
        var product = Service.Find(productId) ?? new() { Definition = { Id = productId, StoreSpecificId = productId } };
        if (IsInitialized && product.AvailableToPurchase)
        {
            Service.Buy(product);
            return;
        }

        var reason = IsInitialized ? PurchaseFailureReason.ProductUnavailable : PurchaseFailureReason.PurchasingUnavailable;
        CancelPurchase(product, new() { ProductId = productId, Reason = reason, Message = "" });
    }

    void ProcessPurchase(StoreProduct paid)
    {
        var id = paid.Definition.StoreSpecificId;
        // The shop may deliver the same purchase again while its receipt is under way; the repeat
        // is dropped here. The id leaves the set as soon as the server is heard or the sending
        // fails, so a later resend gets through.
        if (!_sent.Add(id)) return;

        // One that comes late must not be taken for the purchase begun last.
        var isBegun = _begun?.ProductId == id;
        var context = PurchaseContext.Last = PurchaseContext.Of(id, isBegun ? _begun!.Value.Context : default);
        context.Log(PurchaseProcessState.Process, id, new() { Product = paid });
        Master.SendPurchase(paid, context, () =>
        {
            _sent.Remove(id);
            // A late delivery of another product must not release the purchase that is still under
            // way.
            if (isBegun) _begun = null;
        });
    }

    void CancelPurchase(StoreProduct product, PurchaseFailureDescription failure)
    {
        var id = product.Definition.StoreSpecificId;
        // Copied before _begun is cleared, since the log entry at the end still needs the offer.
        var context = _begun?.Context ?? default;
        _begun = null;
        // Paid already, so this leaves before the notes are deleted below.
        if (failure.Reason == PurchaseFailureReason.ExistingPurchasePending)
        {
            Postpone(id);
            return;
        }

        Master.EndPurchase(id, LoadPurchaseType.Error);
        // A player who cancelled needs no message.
        if (failure.Reason != PurchaseFailureReason.UserCancelled) Tell(product, failure);
        LocalSettings.Delete(id);
        if (!PurchaseHistory.IsKept(id)) return;

        PurchaseHistory.End(id);
        context.Log(PurchaseProcessState.Fail, id, new() { Product = product, Reason = failure.Reason, PurchaseFailureDescription = failure });
    }

    /// <summary>The product is paid and still to be delivered, so its notes in the local settings must stay as they are.</summary>
    void Postpone(string productId)
    {
        Master.EndPurchase(productId, LoadPurchaseType.Error);
        Toast.Tell("⏳", "Purchase/Pending");
        // Comes after the waiting screens were released. If the receipt is already with the
        // server, ProcessPurchase drops this delivery.
        Service.Restore();
    }

    static void Tell(StoreProduct product, PurchaseFailureDescription failure)
    {
        Toast.Tell("🚫", failure.Reason == PurchaseFailureReason.PaymentDeclined ? "Purchase/Declined" : "Purchase/Unavailable");
        var details = $"Message : {Use.ToJson(failure)} product:{Use.ToJson(product.Definition)}";
        Logger.Log("Purchaser OnPurchaseFailed", null, details, "info", logKibana: false);
    }
}
