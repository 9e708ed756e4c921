/*
 * Names the reward of a SideProduct and thereby how its untyped Model must be read.
 */
namespace Vell.Rules;

public enum SideProductType
{
    AlbumPack,
    Gold,
    Multiplier,
    VipPoint,
    FreeSpin,
    Boost,
    ChipBox,
    Chip,
    Event,
    Factor,
}
