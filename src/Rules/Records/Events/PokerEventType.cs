/*
 * Tells the kinds of event apart; an event whose type was not set is Default, with value 0.
 */
namespace Vell.Rules;

public enum PokerEventType
{
    Default,
    Spin,
    Pop,
    Step,
    AlbumEvent,
}
