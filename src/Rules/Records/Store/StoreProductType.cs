/*
 * Tells how a product may be bought, whereas ProductType tells what it contains.
 */
namespace Vell.Rules;

public enum StoreProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}
