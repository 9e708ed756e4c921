/*
 * Names the kinds of entry that PlayerRequest and ChipSended carry.
 */
namespace Vell.Rules;

public enum PlayerRequestType
{
    Gift,
    VellGift,
    Invite,
    LevelUp,
    LeagueUp,
    JackPotSitInGo,
    JackPotVideoPoker,
    JackPotHilo,
    ChipGift,
    PlayOffPrize,
    Lottery,
    CoinFlip,
    /// <summary>
    /// CoinFlip is 11, so 12 to 99 stay free for additions that leave the video numbers unchanged.
    /// </summary>
    DailyVideo = 100,
    TicketVideo = 101,
    ExchangeVideo = 102,
    LevelUpVideo = 103,
}
