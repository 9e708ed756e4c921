namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public static partial class Api
{
    public static partial class Products
    {
        public static ApiRequest SendPurchase(StoreProduct product, Action<PurchaseResponse>? c, Action? e = null) =>
            SendPurchase(product, PurchaseContext.Last = PurchaseContext.Of(product.Definition.StoreSpecificId ?? "", PurchaseContext.Last), c, e);
    }
}
