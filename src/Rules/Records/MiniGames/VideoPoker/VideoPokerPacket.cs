/*
 * Names the video poker packets, with the same members and numbers as HiloPacket but as a type of
 * its own.
 */
namespace Vell.Rules;

public enum VideoPokerPacket
{
    Bronze,
    Silver,
    Gold,
    Elite,
}
