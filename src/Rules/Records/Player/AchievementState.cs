/*
 * Runs from UnCollectable, the unset value, to Collected; AchievementOwner counts by it.
 */
namespace Vell.Rules;

public enum AchievementState { UnCollectable, Collectable, Collected }
