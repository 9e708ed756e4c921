/*
 * Stores a new boost state, then starts the countdowns, as it does when a player arrives.
 */
namespace Vell.Client;

sealed class BoosterFeature : Feature
{
    public override void PlayerArrived(CurrentUserInfo player) => VellEventHandler.SetBooster();

    public static void Update(Boost boost)
    {
        Values.MyInfo.Boost = boost;
        VellEventHandler.SetBooster();
    }
}
