namespace Vell.Client;

/// <summary>Opens the screen of a running offer, whoever asks.</summary>
public static class OfferDoors
{
    public static void Open(OfferScheduleResult offer, bool isUserCall)
    {
        offer.Rest();
        if (offer.IsDynamic) Viewers.DynamicOffer.Show(offer, isUserCall);
        else if (!OfferGameDoors.Open(offer.Type, isUserCall)) Toast.Tell("🧭", "Request/UnknownScreen");
    }
}
