/*
 * Names the states of the album game; BoxUserEvent.IsCanPlay accepts Ready and InProgress even
 * without points or a free play.
 */
namespace Vell.Rules;

public enum BoxStatus : short
{
    Ready,
    InProgress,
    Shotdown,
    Completed,
    Collectable,
}
