/*
 * Restarts the daily countdown with each bonus state that arrives.
 */
namespace Vell.Client;

sealed class DailyFeature : Feature
{
    public override void StateArrived(BonusStateResponse state) => VellEventHandler.NextDaily();
}
