/*
 * Holds the ways out of the lobby, nearly all of them short calls that show a viewer, some with an
 * analytics event sent first. ConnectButtons ties the buttons to these methods once, from the
 * constructor. Offers take a longer way: the store button checks whether anything is on sale, and
 * a single offer goes either through Popups or straight to Screens.
 */
namespace Vell.Client;

// The ways from the lobby to the other screens.
public sealed partial class Lobby
{
    public void OpenTables(PokerMode mode) => Viewers.RoomList.Show(mode, mode == PokerMode.Any ? true : null);

    /// <summary>
    /// Needs no lobby instance, unlike OpenTables.
    /// </summary>
    [Opens(ViewerType.RoomList)]
    static void OpenAllTables() => Viewers.RoomList.Show(PokerMode.Any, isPlaying: true);

    public void OpenSettings() => Viewers.Settings.Show();

    public void OpenChipStore(bool isOfferTabCall)
    {
        // A tap that lands while the game list is moving is taken as part of the swipe and opens
        // nothing.
        if (Games.IsScrolling) return;
        if (!isOfferTabCall) Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby", true);
        else if (!CheckOffers().Any) Toast.Tell("🏷️", "Lobby/NoOffers");
        else Popups.ShowOfferTab();
    }

    /// <summary>The trio wheel waits behind an open popup; the other offers open at once.</summary>
    public void OpenSpecialOffer(OfferScheduleResult offer, bool isUserCall)
    {
        if (offer.Type == ProductType.TrioWheel) Popups.ShowOffer(offer, isUserCall);
        else Screens.Offer(offer, isUserCall);
    }

    /// <summary>
    /// Only the click on the lobby's card is counted here; the choice of screen stays with
    /// OpenSpecialOffer, so both ways treat the trio wheel alike.
    /// </summary>
    public void OpenDynamicOffer(OfferScheduleResult offer, bool isUserCall)
    {
        AnalyticsEvents.EventSend("DinamicOfferLobbyClick");
        OpenSpecialOffer(offer, isUserCall);
    }

    public void OpenEvent(PokerEventScheduleResponse running)
    {
        AnalyticsEvents.EventSend("PokerEventLobbyClick");
        // With no handler set for events nothing opens, though the click has been counted.
        Screens.Event?.Invoke(running);
    }

    public void OpenChallenges()
    {
        AnalyticsEvents.EventSend("ChallangeButtonClick");
        Viewers.Challenges.Open();
    }

    public void OpenAlbum()
    {
        AnalyticsEvents.EventSend("a_button_click");
        Viewers.AlbumScreen.Show();
    }

    public void OpenProfile() => Viewers.Profile.Show(Values.MyInfo.UserId);

    public void OpenVip() => Viewers.VipCenter.Show();

    public void OpenRewardCenter() => Viewers.RewardCenter.Show();

    public void OpenDailyVideo() => Viewers.VideoWatcher.Show();

    [Opens(ViewerType.LobbyFriends)]
    public static void OpenFriends() => Viewers.LobbyFriendsViewer.Show();

    [Opens(ViewerType.Inbox)]
    public static void Open_Inbox() => Viewers.Inbox.Show();

    [Opens(ViewerType.ChatBox)]
    public static void OpenChatBox() => Viewers.ChatBox.ToGlobalChat();

    public void Open_Leaders() => Viewers.Leaderboards.Show();

    public void OpenLuckyBonus() => Viewers.LuckyBonus.Show();

    public void OpenBoosterPannel() => Viewers.BoostInfo.Show();

    /// <summary>
    /// One table for all buttons: a new button needs only a pair here. It has to run after
    /// InitializeComponent, which creates the controls it names. The offers button and the chip
    /// balance share OpenChipStore and differ only in its argument.
    /// </summary>
    void ConnectButtons()
    {
        (Button Button, Action Open)[] ways =
        [
            (Player.ProfileButton, OpenProfile), (Player.VipButton, OpenVip), (ChipBalance, () => OpenChipStore(false)), (GoldBalance, OpenGoldStore),
            (ChatButton, OpenChatBox), (FriendsButton, OpenFriends), (InboxButton, Open_Inbox), (SettingsButton, OpenSettings),
            (RewardsKey, OpenRewardCenter), (DailyVideoFree, OpenDailyVideo), (BoostersKey, OpenBoosterPannel), (offersButton, () => OpenChipStore(true)),
            (Bar.albumButton, OpenAlbum), (Bar.LuckyKey, Bar.Get_LuckyBonus), (Bar.TablesKey, () => OpenTables(PokerMode.Any)),
            (Bar.ChallengesKey, OpenChallenges), (Bar.LeadersKey, Open_Leaders),
        ];
        // Each pass has its own open variable, so every handler keeps the action of its own
        // button.
        foreach (var (button, open) in ways) button.Click += (_, _) => open();
    }

    /// <summary>
    /// Unlike the chip store, this opens even while the list is moving.
    /// </summary>
    static void OpenGoldStore() => Viewers.ChipStore.Show(StoreType.Gold, "ShopClickLobby");
}
