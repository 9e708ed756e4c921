/*
 * Keeps bingo in step with the bonus state: an arriving state restarts both countdowns and
 * rechecks the card, while a bingo purchase raises the gold count and refreshes the badge.
 */
namespace Vell.Client;

sealed class BingoFeature : Feature
{
    static BonusStateResponse State => Values.BonusState;

    /// <summary>
    /// With GoldBingo at 2, a ready state and FreeBingo at 0, the badge shows 3.
    /// </summary>
    public override IEnumerable<Badge> Badges =>
        [new(CircleType.Bingo, () => State.GoldBingo + (State is { IsReady: true, FreeBingo: 0 } ? 1 : 0))];

    public override void StateArrived(BonusStateResponse state)
    {
        VellEventHandler.SetBingo();
        VellEventHandler.NextFreeBingo();
        Bingo.CheckCard(null);
    }

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType != ProductType.Bingo) return;
        State.GoldBingo++;
        CircleNotifications.Check(CircleType.Bingo);
    }
}
