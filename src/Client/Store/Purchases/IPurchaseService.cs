namespace Vell.Client;

/// <summary>The platform's shop, which takes the money. It delivers a paid purchase again and again until it is confirmed.</summary>
public interface IPurchaseService
{
    /// <summary>A purchase is paid; the product carries the receipt.</summary>
    event Action<StoreProduct>? Paid;

    event Action<StoreProduct, PurchaseFailureDescription>? Failed;

    bool IsInitialized { get; }

    /// <summary>Gives the reason when it cannot.</summary>
    PurchaseFailureDescription? Initialize(IEnumerable<StoreProductDefinition> catalogue);

    StoreProduct? Find(string productId);

    void Buy(StoreProduct product);

    /// <summary>Paid and not yet confirmed.</summary>
    bool IsPending(string productId);

    void Confirm(string productId);

    /// <summary>Raises <see cref="Paid"/> for each purchase that is not confirmed.</summary>
    void Restore();

    bool IsSubscribed(string productId);
}
