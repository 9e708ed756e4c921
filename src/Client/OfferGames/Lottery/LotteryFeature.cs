/*
 * After a lottery purchase the packet in the result replaces the stored one, which stays when the
 * cast gives null.
 */
namespace Vell.Client;

sealed class LotteryFeature : Feature
{
    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType != ProductType.Lottery) return;
        Values.BonusState.LotteryPacket = Use.Cast<SpecialLotteryPacket>(result.O) ?? Values.BonusState.LotteryPacket;
    }
}
