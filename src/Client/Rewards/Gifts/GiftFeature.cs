/*
 * Books a come-back bonus and restarts the holiday countdown with each bonus state.
 */
namespace Vell.Client;

sealed class GiftFeature : Feature
{
    public override void StateArrived(BonusStateResponse state)
    {
        Bonuses.BookComeBack(state);
        HappyYearBonus.StartCountdown();
    }
}
