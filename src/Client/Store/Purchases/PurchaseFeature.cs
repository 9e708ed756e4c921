/*
 * Has unconfirmed purchases sent again whenever a bonus state arrives.
 */
namespace Vell.Client;

sealed class PurchaseFeature : Feature
{
    public override void StateArrived(BonusStateResponse state) => Purchaser.Instance.RestorePurchases();
}
