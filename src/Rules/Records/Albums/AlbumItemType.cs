/*
 * Grades the cards in rising order; PackModel.Of compares card types by number, so reordering
 * would change its result.
 */
namespace Vell.Rules;

public enum AlbumItemType
{
    Normal,
    Limited,
    Legend,
}
