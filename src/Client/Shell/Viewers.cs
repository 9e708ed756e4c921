/*
 * Keeps at most one live object per ViewerType in a shared dictionary, which the properties,
 * RoomAlbumPanel and IsNull read. Reading a property is not a plain look: through Get it creates
 * the object if none is there. A caller that only wants to know whether a screen exists has to ask
 * IsNull first, as ChatBox.Instance does. Reset empties the store, so the next request starts
 * afresh.
 */
namespace Vell.Client;

/// <summary>The screen manager: makes each screen on its first request and hands out the same one until it is gone.</summary>
public static class Viewers
{
    static readonly Dictionary<ViewerType, object> Items = [];

    public static ErrorBox ErrorBox => Get<ErrorBox>(ViewerType.ErrorBox);
    public static AdminMessage AdminMessage => Get<AdminMessage>(ViewerType.AdminMessage);
    public static BannedScreen BannedScreen => Get<BannedScreen>(ViewerType.BannedScreen);
    public static UpdateBox UpdateBox => Get<UpdateBox>(ViewerType.UpdateBox);
    public static AutoReconnecting AutoReconnecting => Get<AutoReconnecting>(ViewerType.AutoReconnecting);
    public static ReConnectServerTimer ReConnectServerTimer => Get<ReConnectServerTimer>(ViewerType.ReConnectServerTimer);
    public static GenericText GenericText => Get<GenericText>(ViewerType.GenericText);
    public static YouTurnBackToGame YouTurnBackToGame => Get<YouTurnBackToGame>(ViewerType.YouTurnBackToGame);
    public static TaxPayNotification TaxPayNotification => Get<TaxPayNotification>(ViewerType.TaxPayNotification);
    public static SpecialWinnerNotif SpecialWinnerNotif => Get<SpecialWinnerNotif>(ViewerType.SpecialWinnerNotif);
    public static ChatBox ChatBox => Get<ChatBox>(ViewerType.ChatBox);
    public static FriendInviteOrAccepted FriendInviteOrAccepted => Get<FriendInviteOrAccepted>(ViewerType.FriendInviteOrAccepted);
    public static GameInviteOrState GameInviteOrState => Get<GameInviteOrState>(ViewerType.GameInviteOrState);
    public static ChipReceive ChipReceive => Get<ChipReceive>(ViewerType.ChipReceive);
    public static ChipSendGiftReceive ChipSendGiftReceive => Get<ChipSendGiftReceive>(ViewerType.ChipSendGiftReceive);
    public static UnLockAchievement UnLockAchievement => Get<UnLockAchievement>(ViewerType.UnLockAchievement);
    public static ChipStore ChipStore => Get<ChipStore>(ViewerType.ChipStore);
    public static NeedChips NeedChips => Get<NeedChips>(ViewerType.NeedChips);
    public static ProfileViewer Profile => Get<ProfileViewer>(ViewerType.Profile);
    public static LotteryWinnerNotif LotteryWinner => Get<LotteryWinnerNotif>(ViewerType.LotteryWinner);

    public static void RoomAlbumPanel(Action<RoomAlbumPanel> opened) => opened(Get<RoomAlbumPanel>(ViewerType.RoomAlbum));

    /// <summary>
    /// True for a type that was not requested yet and for a Control that is gone. An entry that is
    /// no Control stays valid until Reset.
    /// </summary>
    public static bool IsNull(ViewerType type) => Items.GetValueOrDefault(type) is null or Control { IsGone: true };

    internal static void Reset()
    {
        foreach (var screen in Items.Values.OfType<Control>()) screen.Destroy();
        Items.Clear();
    }

    /// <summary>
    /// The type has to be paired with the same T in each call, because the stored object is cast
    /// back to T.
    /// </summary>
    static T Get<T>(ViewerType type) where T : new()
    {
        // The new object is stored before it is tested, so one that is no Control is kept too but
        // not added to the window. Without a current window a Control is stored all the same, only
        // not attached.
        if (IsNull(type) && (Items[type] = new T()) is Control screen) GameWindow.Current?.Root.Children.Add(screen);
        return (T)Items[type];
    }
}
