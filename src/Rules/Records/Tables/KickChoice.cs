/*
 * Lists the answers in a vote; Pending is 0, so an unset choice is undecided.
 */
namespace Vell.Rules;

public enum KickChoice
{
    Pending,
    Yes,
    No,
}
