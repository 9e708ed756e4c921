/*
 * Names the kinds of global jackpot, numbered from 0 in order, so inserting a member shifts those
 * after it.
 */
namespace Vell.Rules;

public enum JackpotType
{
    SitNGo,
    VideoPoker,
    Hilo,
    LuckyHand,
}
