/*
 * Decides how EventLevelReward.Value is read. The order sets the numbers from 0, so inserting a
 * type shifts those after it.
 */
namespace Vell.Rules;

public enum EventRewardType
{
    Chip1,
    Chip2,
    Chip3,
    Gold,
    XpBooster,
    LeagueBooster,
    GiftBooster,
    VideoBooster,
    Album,
    Factor,
    EventItem,
    SuperSpin,
    Backward,
    Forward,
    ProfileItem,
    Shotdown,
    Collection,
}
