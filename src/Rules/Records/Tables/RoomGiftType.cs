/*
 * Sorts table gifts into kinds, numbered by order from Emoji at 0.
 */
namespace Vell.Rules;

public enum RoomGiftType
{
    Emoji,
    Drink,
    Food,
    Special,
    Favorites,
    Event,
}
