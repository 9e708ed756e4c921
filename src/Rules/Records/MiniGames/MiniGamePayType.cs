/*
 * Chooses the currency of a stake, with Chip as the default; the level of a game is the separate
 * PayType.
 */
namespace Vell.Rules;

public enum MiniGamePayType
{
    Chip,
    Gold,
}
