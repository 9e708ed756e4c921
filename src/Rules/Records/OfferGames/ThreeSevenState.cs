/*
 * Gives the entries of ThreeSeven.States; an unset one reads as Wait, 0.
 */
namespace Vell.Rules;

public enum ThreeSevenState
{
    Wait,
    Collectable,
    Collected,
    Missed,
}
