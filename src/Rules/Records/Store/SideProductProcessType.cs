/*
 * Separates the two ways a SideProduct is processed; BuyPurchase is 0 and so the default.
 */
namespace Vell.Rules;

public enum SideProductProcessType
{
    BuyPurchase,
    OfferIn,
}
