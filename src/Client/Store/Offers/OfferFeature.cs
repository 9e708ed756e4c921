/*
 * Keeps the offers in step with the server's bonus state and with purchases.
 */
namespace Vell.Client;

sealed class OfferFeature : Feature
{
    public override void StateArrived(BonusStateResponse state) => VellEventHandler.SetSpecialOffers();

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        var state = Values.BonusState;
        // A result without a value leaves the earlier one in place.
        state.LastPurchaseMultiSpecial = result.LastMultiPurchase ?? state.LastPurchaseMultiSpecial;
        if (result.ProductType == ProductType.Multi) state.PurchaseMultiSpecial++;
        // The multi-purchase state above is kept for any product; what follows is for the three
        // offer types.
        if (result.ProductType is not (ProductType.Offer1 or ProductType.Offer2 or ProductType.Offer3)) return;

        if (endsOffer)
        {
            // The offer leaves the schedules before its screen is told to close. DynamicOffer sets
            // LoadPurchaseClose only while it is shown, so it may be null.
            OfferSchedules.Remove(result.OfferScheduleId);
            Master.LoadPurchaseClose?.Invoke(result.OfferScheduleId);
        }
        AnalyticsEvents.EventSend("DinamicOfferPurchaseSuccess");
        AnalyticsEvents.SetUserProperty("offerId", result.OfferId ?? "");
        AnalyticsEvents.SetUserProperty("offerName", result.OfferName ?? "");
    }
}
