/*
 * Tells how a pack was obtained. Numbers follow the order of the members, so inserting one midway
 * shifts those after it.
 */
namespace Vell.Rules;

public enum AlbumPackWinType
{
    Purchase,
    LeagueUp,
    LevelUp,
    Duplicate,
    HandPlay,
    HandWin,
    VideoSeries,
    VideoSpin,
    TrioWheelBonus,
    RushPass,
    Event,
    AlbumEvent,
    MagicSlot,
}
