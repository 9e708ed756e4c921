/*
 * Has the listed tutorials take in their progress whenever bonus state arrives.
 */
namespace Vell.Client;

sealed class TutorialFeature : Feature
{
    public override void StateArrived(BonusStateResponse state) => TutorialFactory.Init();
}
