/*
 * Each value is the key under which Viewers keeps a live screen, and its name is what
 * OpensAttribute turns into a word for the console. Names and numbers are therefore both in use
 * outside this enum, and changing either changes what a link or a command reaches. Two members
 * with one number would share one entry in Viewers.
 */
namespace Vell.Client;

/// <summary>The screens that are no scene of their own. Deep links name them by name or by number.</summary>
public enum ViewerType
{
    /// <summary>
    /// Profile is 0 and so also the default: a ViewerType that was never set reads as Profile.
    /// </summary>
    Profile = 0, Challenges = 1, HyperCreator = 2, ChipStore = 3, RoomList = 4, Cashback = 5, NeedChips = 6, ChallengePointerBox = 7, LobbyFriends = 8,
    Settings = 9, SitNGoJackpotWinners = 10, VideoErrorBox = 11, Paytable = 12, TournamentNextBlinds = 13, TournamentResult = 14, TournamentSpinStart = 15,
    UnLockAchievement = 16, FriendInviteOrAccepted = 17, GameInviteOrState = 18, QuitGame = 19, ReConnectServerTimer = 20, AutoReconnecting = 21,
    AdminMessage = 22, LeagueIndexPassed = 23, GenericText = 24, UpdateBox = 25, ErrorBox = 26, PrivateRoomPassword = 27, SpecialWinner = 28,
    /// <summary>
    /// The numbers are written out, so a gap such as 35 does not shift PromoCode from 36.
    /// </summary>
    HandRankTable = 29, YouTurnBackToGame = 30, SpecialOffer = 31, BannedScreen = 32, JackpotPayoutTable = 33, VoteKickScreen = 34, PromoCode = 36,
    ChipReceive = 37, ShowFPS = 39, RewardCenter = 40, FeedBack = 42, SitNGoResult = 44, PurchaseScreen = 45, Login = 48, LinkAccountSuccess = 50,
    TaxPayNotification = 51, ChangeAccessType = 52, TrioPokerController = 54, VideoWatcher = 55, ChatBox = 56, HighCardFlushController = 57,
    UltimateController = 58, MiniGameVideoPoker = 59, MiniGameHilo = 60, SpecialOfferMulti = 61, HandHistory = 62, PlayOffScreen = 63,
    HoldemBonusController = 64, RidemController = 65, SpecialWinnerNotif = 67, League = 68, RoomGiftSender = 69, SpecialMiniSlot = 70, SpecialLottery = 71,
    LotteryWinner = 72, CoinFlip = 73, SlotMachine = 74, BlackJackController = 75, VipCenter = 76, Inbox = 77, SitNGoBanner = 78, ReferralPage = 79,
    ReferralBanner = 80, LeagueMoreInfo = 81, Leaderboards = 82, InAppReview = 83, NotificationBonus = 84, SpecialEaster = 85, HoldemBetController = 86,
    /// <summary>
    /// The spelling of ChallangeSideInfo is part of the name by which it is found.
    /// </summary>
    Mine = 87, MiniGameHilo2 = 88, SpecialTrioWheel = 89, ChallangeSideInfo = 90, RushPass = 91, RushPassCollectViews = 92, HandMeterNotification = 93,
    JackpotNotification = 94, CasinoHoldemController = 95, LuckyBonus = 96, CaribbeanStudController = 97, CaribbeanHoldemController = 98,
    WildCardStudController = 99, Holdem357Controller = 100, BuyRushPassReward = 101, DragonTigerController = 102, BaccaratController = 103, LevelUp = 104,
    DailyBlitz = 106, Bingo = 107, ComeBack = 108, ChipTree = 109, ThreeSeven = 110, DeleteAccount = 111, WelcomeBonus = 112, Album = 113,
    /// <summary>
    /// Downloader is the key of the panel that fetches art; Viewers.IsFetching is true while that
    /// panel is alive.
    /// </summary>
    Downloader = 114, DynamicOffer = 115, OpenCardAnimation = 116, AlbumCardInfo = 117, RoomAlbum = 118, AlbumTutorial = 119, LuckyStrike = 120,
    BoosterInfoPanel = 121, PacketBenefits = 122, TutorialVideo = 123, WeeklyOffer = 124, LotteryCollect = 125, PumpkinPick = 126, SpinEvent = 127,
    ChipBoxPanel = 128, DynamicAddressableOffer = 129, PopEvent = 130, StepEvent = 131, SpecialMagicSlot = 132, AlbumEvent = 133,
    /// <summary>
    /// 136 is the highest number in use, so 137 is free for a new screen.
    /// </summary>
    NotificationRequest = 134, ChipSendGiftReceive = 135, WeeklySubscriptionPanel = 136,
}
