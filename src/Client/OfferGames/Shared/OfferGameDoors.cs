/*
 * Maps product types and console names to the screens of offers. Most doors for a fixed product
 * type go through Open, which picks the viewer, while those for scheduled offers go through
 * OpenRunning, which needs a matching offer in the bonus state. Two doors show their screen
 * directly.
 */
namespace Vell.Client;

/// <summary>The ways into the offers that have a screen of their own: by their schedule and from the console.</summary>
static class OfferGameDoors
{
    /// <summary>False for a type that has no screen.</summary>
    public static bool Open(ProductType type, bool isUserCall)
    {
        switch (type)
        {
            case ProductType.TrioWheel: Viewers.SpecialTrioWheel.Show(isUserCall); break;
            case ProductType.Slot: Viewers.SpecialMiniSlot.Show(isUserCall); break;
            case ProductType.Lottery: Viewers.SpecialLottery.Show(isUserCall); break;
            case ProductType.Multi: Viewers.SpecialOfferMulti.Show(isUserCall); break;
            case ProductType.Easter: Viewers.SpecialEaster.Show(isUserCall); break;
            // Tells the caller that nothing was shown, so it can handle the type itself. True
            // means only that a viewer's Show was called.
            default: return false;
        }
        return true;
    }

    [Opens(ViewerType.SpecialTrioWheel)] static void Trio() => Open(ProductType.TrioWheel, isUserCall: true);

    [Opens(ViewerType.SpecialMiniSlot)] static void Slot() => Open(ProductType.Slot, isUserCall: true);

    [Opens(ViewerType.SpecialLottery)] static void Lottery() => Open(ProductType.Lottery, isUserCall: true);

    [Opens(ViewerType.SpecialOfferMulti)] static void Multi() => Open(ProductType.Multi, isUserCall: true);

    [Opens(ViewerType.SpecialEaster)] static void Season() => Open(ProductType.Easter, isUserCall: true);

    [Opens(ViewerType.ThreeSeven)] static void SevenDays() => Viewers.ThreeSeven.Show();

    [Opens("SlotsEvent")] static void SlotsEvent() => new SlotsEventMain().Show();

    [Opens(ViewerType.PumpkinPick)] static void Boxes() => OpenRunning("boxes");

    [Opens("ShellGame")] static void Cups() => OpenRunning("cups");

    [Opens(ViewerType.SpecialMagicSlot)] static void Magic() => OpenRunning("magic");

    /// <summary>
    /// The id must equal the OfferId of a listed offer exactly, case included. The first match is
    /// opened as a user call; without one the player is told that the offer is over.
    /// </summary>
    static void OpenRunning(string offerId)
    {
        if (Values.BonusState.Offers.Find(offer => offer.OfferId == offerId) is { } running) OfferDoors.Open(running, isUserCall: true);
        else Toast.Tell("🏷️", "Offers/Over");
    }
}
