/*
 * Plays the shop's part with two stored lists, one of unconfirmed purchases and one of
 * subscriptions. Buy opens the sheet, whose answer leads to Pay or Fail. Pay writes the purchase
 * down and then delivers it through Paid; it stays listed, and Restore delivers it again, until
 * Confirm removes it. Entries carry their buyer, so accounts on the same device do not see each
 * other's. Mood switches between success and the kinds of failure.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>Stands in for the platform's shop: it asks on a sheet, charges nothing, and keeps what is unconfirmed over restarts.</summary>
public sealed class StandInShop : IPurchaseService
{
    const string PendingKey = "ShopPending", SubscriptionsKey = "ShopSubscriptions";

    Dictionary<string, StoreProductDefinition>? _catalogue;

    public event Action<StoreProduct>? Paid;
    public event Action<StoreProduct, PurchaseFailureDescription>? Failed;

    public enum Behaviour
    {
        Works,
        Unavailable,
        Declines,

        /// <summary>Takes the payment and does not tell, as if the program had ended at that moment.</summary>
        Withholds,
    }

    public Behaviour Mood { get; set; }

    /// <summary>
    /// Follows Mood at once: the catalogue is kept while the shop is unavailable, so switching back
    /// needs no new Initialize.
    /// </summary>
    public bool IsInitialized => _catalogue is not null && Mood != Behaviour.Unavailable;

    static string Buyer => Values.MyInfo.UserId;

    public PurchaseFailureDescription? Initialize(IEnumerable<StoreProductDefinition> catalogue)
    {
        // Duplicates go first, since ToDictionary throws on a repeated key; the first entry wins.
        _catalogue = catalogue.DistinctBy(product => product.Id).ToDictionary(product => product.Id);
        return IsInitialized ? null : new() { Reason = PurchaseFailureReason.PurchasingUnavailable, Message = "Switched off" };
    }

    public StoreProduct? Find(string productId)
    {
        if (_catalogue?.GetValueOrDefault(productId) is not { } definition) return null;
        if (Use.FindProduct(productId) is not { Price: > 0 } listed) return null;

        // Half price, rounded down to the cent: 9.99 × 50 is 499.5, floored to 499, which gives
        // 4.99.
        var price = listed.IsDiscounted() ? Math.Floor((decimal)listed.Price * 50) / 100 : (decimal)listed.Price;
        var metadata = new StoreProductMetadata
        {
            IsoCurrencyCode = "USD",
            LocalizedPrice = price,
            LocalizedPriceString = string.Create(CultureInfo.InvariantCulture, $"USD {price:0.00}"),
        };
        // A new object on each call, so Deliver can write a receipt into it without touching
        // another purchase.
        return new() { Definition = definition, Metadata = metadata, AvailableToPurchase = listed.Enable };
    }

    public void Buy(StoreProduct product) =>
        new PurchaseSheet().Ask(product, () => Pay(product), () => Fail(product, PurchaseFailureReason.UserCancelled));

    public bool IsPending(string productId) => Own(PendingKey).Exists(IsOwn(productId));

    public void Confirm(string productId) => Change(PendingKey, all => all.RemoveAll(IsOwn(productId)));

    public void Restore()
    {
        // Own returns a separate list, so a Confirm during delivery does not disturb this loop.
        foreach (var pending in Own(PendingKey)) Deliver(pending);
    }

    public bool IsSubscribed(string productId) =>
        Own(SubscriptionsKey).Any(bought => bought.ProductId == productId && bought.Ends > Use.GetTime);

    static Predicate<PendingPurchase> IsOwn(string productId) => bought => bought.Buyer == Buyer && bought.ProductId == productId;

    static List<PendingPurchase> Own(string key) => StoredList.Read<PendingPurchase>(key).FindAll(bought => bought.Buyer == Buyer);

    /// <summary>On the disk before anybody hears of it.</summary>
    static void Change(string key, Action<List<PendingPurchase>> change)
    {
        // Reads the entries of all buyers, not just Own, because the whole list is written back.
        var all = StoredList.Read<PendingPurchase>(key);
        change(all);
        StoredList.Write(key, all);
        LocalSettings.Flush();
    }

    void Pay(StoreProduct product)
    {
        if (Mood == Behaviour.Declines)
        {
            Fail(product, PurchaseFailureReason.PaymentDeclined);
            return;
        }

        var paid = new PendingPurchase(Buyer, product.Definition.Id, Guid.NewGuid().ToString("N"));
        // Stored before delivery: if the program ends in between, Restore still finds the payment.
        Change(PendingKey, all => all.Add(paid));
        if (product.Definition.Type == StoreProductType.Subscription) Subscribe(paid);

        // The entry stays pending, and Deliver keeps silent until Mood changes.
        if (Mood == Behaviour.Withholds) Fail(product, PurchaseFailureReason.ExistingPurchasePending);
        else Deliver(paid);
    }

    static void Subscribe(PendingPurchase paid) => Change(SubscriptionsKey, all =>
    {
        // A renewal replaces the old entry, and its term counts from now, not from the old end.
        all.RemoveAll(IsOwn(paid.ProductId));
        all.Add(paid with { Ends = Use.GetTime + StandInReceipt.SubscriptionDays * 86_400 });
    });

    void Deliver(PendingPurchase paid)
    {
        // What cannot be delivered stays in the list for a later Restore.
        if (Mood == Behaviour.Withholds || Find(paid.ProductId) is not { } product) return;
        product.TransactionID = paid.TransactionId;
        product.Receipt = StandInReceipt.For(paid.ProductId, paid.TransactionId);
        product.HasReceipt = true;
        Paid?.Invoke(product);
    }

    void Fail(StoreProduct product, PurchaseFailureReason reason) =>
        Failed?.Invoke(product, new() { ProductId = product.Definition.Id, Reason = reason, Message = "" });
}
