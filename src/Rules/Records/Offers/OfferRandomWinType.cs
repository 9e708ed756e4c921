/*
 * Gives the outcome of a pick; unset reads as Collectable, not Lost.
 */
namespace Vell.Rules;

public enum OfferRandomWinType
{
    Collectable,
    Lost,
    Win,
}
