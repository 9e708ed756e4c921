namespace Vell.Client;

/// <summary>Opens the screen of a running offer, whoever asks.</summary>
public static class OfferDoors
{
    /// <summary>The screen that has opened; none for a kind of offer that has none.</summary>
    public static PopupView? Open(OfferScheduleResult offer, bool isUserCall)
    {
        if (!offer.IsDynamic) return null;

        var screen = Viewers.DynamicOffer;
        screen.Show(offer, isUserCall);
        return screen;
    }
}
