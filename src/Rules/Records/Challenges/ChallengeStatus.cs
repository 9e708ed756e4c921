/*
 * Tracks a challenge's state as the third number of Challenge.ToArry; Completed and Claimed both
 * count as done.
 */
namespace Vell.Rules;

public enum ChallengeStatus
{
    Locked,
    InProgress,
    Completed,
    Claimed,
}
