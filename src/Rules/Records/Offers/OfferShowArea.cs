/*
 * Names the places in DynamicOfferBonusResponse.ShowArea, which can list several for one offer.
 */
namespace Vell.Rules;

public enum OfferShowArea
{
    Lobby,
    ChipStore,
    GoldStore,
    OfferStore,
    ChipZero,
    AutoShow,
    OfferTab,
}
