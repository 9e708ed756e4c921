/*
 * Sets the kind of a DynamicOfferResponse; an unset kind reads as Default, 0.
 */
namespace Vell.Rules;

public enum OfferType
{
    Default,
    OrderedPurchase,
    LuckyStrike,
    Series,
    OrderedOnePurchase,
    RandomReward,
    BarSlot,
    Journey,
}
