/*
 * Tells an ordinary row from a jackpot row; RushInfo.RushModel sets no type, which leaves
 * Standard.
 */
namespace Vell.Rules;

public enum RushPassItemType
{
    Standard,
    JackPot,
}
