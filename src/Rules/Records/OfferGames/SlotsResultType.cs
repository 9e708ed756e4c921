/*
 * Names the outcomes listed in SlotsEvent.SlotsResult; inserting one renumbers those after it.
 */
namespace Vell.Rules;

public enum SlotsResultType
{
    Chip1,
    Chip2,
    Chip3,
    Gold,
    Spin,
    Momentum,
    AlbumPack,
    Collectible,
}
