/*
 * Sorts the challenges; the number travels fifth in Challenge.ToArry, so reordering the members
 * changes what packed rows mean.
 */
namespace Vell.Rules;

public enum ChallengeSort
{
    WheelSpin,
    RushPass,
    ModeSpecial,
    Daily,
}
