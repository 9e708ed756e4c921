/*
 * Numbers the offer kinds for SpecialOfferItem by position, with Default as 0.
 */
namespace Vell.Rules;

public enum SpecialOfferType
{
    Default,
    Multi,
    Slot,
    Lottery,
    Easter,
    Noel,
    TrioWhell,
    Offer,
}
