/*
 * Reading a property here is a request with effects: it makes the screen if none is alive under
 * its ViewerType, and otherwise returns the one kept in Items. The helper chosen sets the
 * lifetime: Lasting and Personal place the screen on the window's root, Get in the current scene.
 * A new popup comes back hidden, so the caller still has to show it. To ask whether a screen
 * exists without making it, use IsNull. SeenScreens reads the types of these properties by
 * reflection, so adding or removing one can change its list of unseen screens.
 */
namespace Vell.Client;

// One line a screen, in alphabetical order within each lifetime.
public static partial class Viewers
{
    // For the whole run
    public static AdminMessage AdminMessage => Lasting<AdminMessage>(ViewerType.AdminMessage);
    /// <summary>
    /// Lasting lifts a control whose ZIndex is still 0 to 600, above the loader at 500; a control
    /// that has set its own depth keeps it.
    /// </summary>
    public static AutoReconnecting AutoReconnecting => Lasting<AutoReconnecting>(ViewerType.AutoReconnecting);
    public static BannedScreen BannedScreen => Lasting<BannedScreen>(ViewerType.BannedScreen);
    public static ErrorBox ErrorBox => Lasting<ErrorBox>(ViewerType.ErrorBox);
    public static QuitGame QuitGame => Lasting<QuitGame>(ViewerType.QuitGame);
    public static ReConnectServerTimer ReConnectServerTimer => Lasting<ReConnectServerTimer>(ViewerType.ReConnectServerTimer);
    public static UpdateBox UpdateBox => Lasting<UpdateBox>(ViewerType.UpdateBox);
    public static YouTurnBackToGame YouTurnBackToGame => Lasting<YouTurnBackToGame>(ViewerType.YouTurnBackToGame);

    // Until the player logs out
    public static SpecialWinnerNotif SpecialWinnerNotif => Personal<SpecialWinnerNotif>(ViewerType.SpecialWinnerNotif);
    /// <summary>
    /// The read also notes the type in PersonalTypes, by which EndPersonal finds the screen and
    /// destroys it; the next read makes a new one.
    /// </summary>
    public static TaxPayNotification TaxPayNotification => Personal<TaxPayNotification>(ViewerType.TaxPayNotification);

    // Gone with the scene
    public static AlbumScreen AlbumScreen => Get<AlbumScreen>(ViewerType.Album);
    /// <summary>
    /// Property, class and key may bear different names. The key decides which instance is shared,
    /// so IsNull must be asked for League here. Using a key with a second class would make the cast
    /// in Find throw while the first is alive.
    /// </summary>
    public static BigLeagueVAV BigLeague => Get<BigLeagueVAV>(ViewerType.League);
    /// <summary>
    /// While there is no scene, Get falls back to the window's root. Without a window the screen is
    /// still made and kept, but lies in no panel.
    /// </summary>
    public static Bingo Bingo => Get<Bingo>(ViewerType.Bingo);
    public static BoostInfoPanel BoostInfo => Get<BoostInfoPanel>(ViewerType.BoosterInfoPanel);
    public static BuyRushPassReward BuyRushPassReward => Get<BuyRushPassReward>(ViewerType.BuyRushPassReward);
    public static CashBack Cashback => Get<CashBack>(ViewerType.Cashback);
    public static ChallengePointerBox ChallengePointerBox => Get<ChallengePointerBox>(ViewerType.ChallengePointerBox);
    /// <summary>
    /// Without a layer the screen is kept in Items like the others but added to no panel.
    /// </summary>
    public static Challanges Challenges => Find<Challanges>(ViewerType.Challenges, layer: null); // it lays itself into a page or a side panel
    public static ChallengeSideInfo ChallengeSideInfo => Get<ChallengeSideInfo>(ViewerType.ChallangeSideInfo);
    public static ChangeAccessType ChangeAccessType => Get<ChangeAccessType>(ViewerType.ChangeAccessType);
    public static ChatBox ChatBox => Get<ChatBox>(ViewerType.ChatBox);
    public static ChipBoxPanel ChipBoxPanel => Get<ChipBoxPanel>(ViewerType.ChipBoxPanel);
    public static ChipReceive ChipReceive => Get<ChipReceive>(ViewerType.ChipReceive);
    public static ChipSendGiftReceive ChipSendGiftReceive => Get<ChipSendGiftReceive>(ViewerType.ChipSendGiftReceive);
    /// <summary>
    /// The first read makes the store and enters it under key 3; a second read returns the same
    /// object. When it is gone its entry is removed, and the next read starts with a fresh one, so
    /// a reference should not be held across scenes.
    /// </summary>
    public static ChipStore ChipStore => Get<ChipStore>(ViewerType.ChipStore);
    public static CoinFlipScreen CoinFlip => Get<CoinFlipScreen>(ViewerType.CoinFlip);
    public static DailyBlitz DailyBlitz => Get<DailyBlitz>(ViewerType.DailyBlitz);
    public static DynamicOffer DynamicOffer => Get<DynamicOffer>(ViewerType.DynamicOffer);
    public static FriendInviteOrAccepted FriendInviteOrAccepted => Get<FriendInviteOrAccepted>(ViewerType.FriendInviteOrAccepted);
    public static GameInviteOrState GameInviteOrState => Get<GameInviteOrState>(ViewerType.GameInviteOrState);
    public static GenericText GenericText => Get<GenericText>(ViewerType.GenericText);
    /// <summary>
    /// The "unseen" command prints class names, so this one is listed there as DealerChat.
    /// </summary>
    public static DealerChat HandHistory => Get<DealerChat>(ViewerType.HandHistory);
    public static HandRankTable HandRankTable => Get<HandRankTable>(ViewerType.HandRankTable);
    public static Hilo Hilo => Get<Hilo>(ViewerType.MiniGameHilo);
    /// <summary>
    /// Hilo has key 60 and Hilo2 key 88, so both can be alive at once.
    /// </summary>
    public static Hilo2 Hilo2 => Get<Hilo2>(ViewerType.MiniGameHilo2);
    public static HyperSelector HyperCreator => Get<HyperSelector>(ViewerType.HyperCreator);
    public static Inbox Inbox => Get<Inbox>(ViewerType.Inbox);
    public static JackpotNotification JackpotNotification => Get<JackpotNotification>(ViewerType.JackpotNotification);
    public static JackpotPayoutTable JackpotPayoutTable => Get<JackpotPayoutTable>(ViewerType.JackpotPayoutTable);
    public static Leaderboards Leaderboards => Get<Leaderboards>(ViewerType.Leaderboards);
    public static LevelUp LevelUp => Get<LevelUp>(ViewerType.LevelUp);
    public static Login LinkAccounts => Get<Login>(ViewerType.Login);
    public static LobbyFriendsViewer LobbyFriendsViewer => Get<LobbyFriendsViewer>(ViewerType.LobbyFriends);
    public static LotteryWinnerNotif LotteryWinner => Get<LotteryWinnerNotif>(ViewerType.LotteryWinner);
    public static LuckyBonusV2 LuckyBonus => Get<LuckyBonusV2>(ViewerType.LuckyBonus);
    /// <summary>
    /// Reading a property fetches no art: the screen is made at once. Where its content may still
    /// have to be downloaded, Download takes the key and hands the screen over afterwards.
    /// </summary>
    public static Mine Mine => Get<Mine>(ViewerType.Mine);
    public static NeedChips NeedChips => Get<NeedChips>(ViewerType.NeedChips);
    public static PacketBenefits PacketBenefits => Get<PacketBenefits>(ViewerType.PacketBenefits);
    public static Paytable PayTable => Get<Paytable>(ViewerType.Paytable);
    public static PrivateRoomPasswrod PrivateRoomPassword => Get<PrivateRoomPasswrod>(ViewerType.PrivateRoomPassword);
    public static ProfileViewer Profile => Get<ProfileViewer>(ViewerType.Profile);
    public static PromoCode PromoCode => Get<PromoCode>(ViewerType.PromoCode);
    public static PurchaseSuccessNotification PurchaseScreen => Get<PurchaseSuccessNotification>(ViewerType.PurchaseScreen);
    public static ReferralBanner ReferralBanner => Get<ReferralBanner>(ViewerType.ReferralBanner);
    public static ReferralCode ReferralPage => Get<ReferralCode>(ViewerType.ReferralPage);
    public static RewardCenter RewardCenter => Get<RewardCenter>(ViewerType.RewardCenter);
    /// <summary>
    /// Key 118, apart from AlbumScreen under 113: the two do not replace each other.
    /// </summary>
    public static RoomAlbumPanel RoomAlbumPanel => Get<RoomAlbumPanel>(ViewerType.RoomAlbum);
    public static RoomGiftSender RoomGiftSender => Get<RoomGiftSender>(ViewerType.RoomGiftSender);
    public static RoomListVAV RoomList => Get<RoomListVAV>(ViewerType.RoomList);
    public static RushPass RushPass => Get<RushPass>(ViewerType.RushPass);
    public static SettingsPanel Settings => Get<SettingsPanel>(ViewerType.Settings);
    public static SitNGoBanner SitNGoBanner => Get<SitNGoBanner>(ViewerType.SitNGoBanner);
    public static SNGJackpotWinnersVAV SitNGoJackpotWinners => Get<SNGJackpotWinnersVAV>(ViewerType.SitNGoJackpotWinners);
    public static SpinPoker SlotMachine => Get<SpinPoker>(ViewerType.SlotMachine);
    public static SpecialOfferPascal SpecialEaster => Get<SpecialOfferPascal>(ViewerType.SpecialEaster);
    public static SpecialLottery SpecialLottery => Get<SpecialLottery>(ViewerType.SpecialLottery);
    public static SpecialMiniSlot SpecialMiniSlot => Get<SpecialMiniSlot>(ViewerType.SpecialMiniSlot);
    public static SpecialOfferMulti SpecialOfferMulti => Get<SpecialOfferMulti>(ViewerType.SpecialOfferMulti);
    public static SpecialTrioWheel SpecialTrioWheel => Get<SpecialTrioWheel>(ViewerType.SpecialTrioWheel);
    /// <summary>
    /// Not to be mixed up with SpecialWinnerNotif, which has key 67 and outlasts a change of scene;
    /// this one has key 28 and goes with it.
    /// </summary>
    public static SpecialWinnersVAV SpecialWinner => Get<SpecialWinnersVAV>(ViewerType.SpecialWinner);
    public static ThreeSevenMain ThreeSeven => Get<ThreeSevenMain>(ViewerType.ThreeSeven);
    public static TutorialVideo TutorialVideo => Get<TutorialVideo>(ViewerType.TutorialVideo);
    public static UnLockAchievement UnLockAchievement => Get<UnLockAchievement>(ViewerType.UnLockAchievement);
    /// <summary>
    /// Unlike ErrorBox, which lies on the root, this box is lost when the scene changes.
    /// </summary>
    public static VideoErrorBox VideoErrorBox => Get<VideoErrorBox>(ViewerType.VideoErrorBox);
    public static VideoPoker VideoPoker => Get<VideoPoker>(ViewerType.MiniGameVideoPoker);
    public static VideoWatcher VideoWatcher => Get<VideoWatcher>(ViewerType.VideoWatcher);
    public static VipCenter VipCenter => Get<VipCenter>(ViewerType.VipCenter);
    /// <summary>
    /// A further screen needs a ViewerType of its own and a public constructor without parameters,
    /// because Find makes it with new T().
    /// </summary>
    public static VoteKickScreen VoteKickScreen => Get<VoteKickScreen>(ViewerType.VoteKickScreen);
}
