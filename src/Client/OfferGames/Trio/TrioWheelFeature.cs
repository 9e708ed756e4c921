/*
 * Takes the wheel that a purchase brings, lets its badge count 1 while the wheel can be spun, and
 * opens it if the player is in the game.
 */
namespace Vell.Client;

sealed class TrioWheelFeature : Feature
{
    public override IEnumerable<Badge> Badges => [new(CircleType.TrioWheelSpins, () => Values.BonusState.TrioWheel?.IsSpinable == true ? 1 : 0)];

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType != ProductType.TrioWheel) return;
        // A result without a wheel leaves the former one standing.
        Values.BonusState.TrioWheel = Use.Cast<TrioWheel>(result.O) ?? Values.BonusState.TrioWheel;
        CircleNotifications.Check(CircleType.TrioWheelSpins);
        if (Values.Scripts.IsInGame) Viewers.SpecialTrioWheel.Show(isUserCall: false, result);
    }
}
