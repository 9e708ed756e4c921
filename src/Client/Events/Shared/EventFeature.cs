/*
 * Keeps events in step with arriving news: a new bonus state refreshes them, and a purchase adds
 * its points to the event it names, if the player has progress there.
 */
namespace Vell.Client;

sealed class EventFeature : Feature
{
    public override void PlayerArrived(CurrentUserInfo player) => Timer.StopAndRemove("AlbumEvent");

    public override void StateArrived(BonusStateResponse state) => VellEventHandler.SetPokerEvents();

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.EventId is { } id && Values.BonusState.Events.Find(scheduled => scheduled.Event?.Id == id) is { UserEvent: not null } running)
            RunningEvents.AddPoints(running, result.EventPoint);
        if (result.ProductType == ProductType.Event) HeatRun.UpdateEventData(result);
    }
}
