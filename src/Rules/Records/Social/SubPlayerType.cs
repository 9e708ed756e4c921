/*
 * Names the list that a SubPlayer message switches; Friend is 0 and so the default.
 */
namespace Vell.Rules;

public enum SubPlayerType
{
    Friend,
    Last100,
}
