/*
 * Restarts the countdown to the next video from each bonus state that arrives.
 */
namespace Vell.Client;

sealed class VideoFeature : Feature
{
    public override void StateArrived(BonusStateResponse state) => VellEventHandler.SetVideoTimer(state.NextVideoTime);
}
