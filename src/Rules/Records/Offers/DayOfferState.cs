/*
 * Gives a series day's state; Collected is 3 here but 2 in AchievementState.
 */
namespace Vell.Rules;

public enum DayOfferState
{
    UnCollectable,
    UnCollected,
    Collectable,
    Collected,
}
