/*
 * Starts the countdown of the league period when a player arrives.
 */
namespace Vell.Client;

sealed class LeagueFeature : Feature
{
    public override void PlayerArrived(CurrentUserInfo player) => VellEventHandler.SetLeague();
}
