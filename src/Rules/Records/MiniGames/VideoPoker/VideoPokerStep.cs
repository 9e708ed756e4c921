/*
 * Numbers the steps from State at -1, so a new VideoPokerRequest or VideoPokerResult holds Buy,
 * which is 0.
 */
namespace Vell.Rules;

public enum VideoPokerStep
{
    State = -1,
    Buy,
    Deal,
    Draw,
    Complete,
    LevelUp,
}
