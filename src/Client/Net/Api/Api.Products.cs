/*
 * Fetches and collects store offers and reports purchases, with everything sent through one
 * `ApiFamily` on the product address. Collecting an offer goes through `Get`, so a lost reply is
 * noted in the `Ledger`; subscriptions, logs, offer queries and purchases go through `Ask`, which
 * leaves the ledger alone. The choice settles how a lost answer is treated, not the HTTP method.
 */
namespace Vell.Client;

public static partial class Api
{
    /// <summary>The store, purchases and offers.</summary>
    public static partial class Products
    {
        static readonly ApiFamily At = new(points => points.Product);

        public static string Point => At.Point;
        public static ApiRequest SendSubscription(string subscriptionId, Action? e = null) =>
            At.Ask($"/Purchases/Subscription/{subscriptionId}", Reply.None, e);
        /// <summary>
        /// The body makes this a POST. There is no success callback, so the caller hears of a
        /// failure through `e` and of nothing otherwise.
        /// </summary>
        public static ApiRequest SetPurchaseLog(PurchaseProcessRequest data, Action? e = null) => At.Ask($"/Log", Reply.None, e, body: data);
        public static ApiRequest GetDynamicSpecialOfferProducts(string id, string offerScheduleId, Action<DynamicOfferResponse>? c, Action? e = null) =>
            At.Ask($"/DynamicOffers/{id}/{offerScheduleId}", Reply.Of(c), e);
        public static ApiRequest CollectFreeOffer(string offerId, string offerScheduleId, string productId, Action<OfferFreeResult>? c, Action? e = null) =>
            At.Get($"/CollectFreeOffer/{offerId}/{offerScheduleId}/{productId}", Reply.Of(c), e);
        public static ApiRequest CollectRandomOffer(string offerId, string offerScheduleId, int index, Action<OfferRandomModel>? c, Action? e = null) =>
            At.Get($"/CollectRandomOffer/{offerId}/{offerScheduleId}/{index}", Reply.Of(c), e);
        /// <summary>
        /// The server path says `CollectBarSlotOffer`, not spin, so renaming the method must leave
        /// the path as it is.
        /// </summary>
        public static ApiRequest SpinBarSlotOffer(string offerId, string offerScheduleId, Action<OfferBarSlotResult>? c, Action? e = null) =>
            At.Get($"/CollectBarSlotOffer/{offerId}/{offerScheduleId}", Reply.Of(c), e);

        /// <summary>Has a purchase validated. It is sent until it is answered.</summary>
        public static ApiRequest SendPurchase(StoreProduct product, PurchaseContext from, Action<PurchaseResponse>? c, Action? e = null) =>
            At.Ask($"/Purchases?offerId={from.OfferId}&offerScheduleId={from.ScheduleId}&toUserId={from.ToUserId}", Reply.Of(c), e, body: product);
    }
}
