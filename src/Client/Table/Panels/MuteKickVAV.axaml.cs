/*
 * Lists the players and switches each row between muting and voting. A press on a row's kick key
 * comes back to VoteKick, which swaps the list for a question about the accused; confirming starts
 * the vote or opens the gold store. Changes of the players, the vote countdown and the viewer's
 * amounts all lead to Refresh while the panel is shown.
 */
namespace Vell.Client;

/// <summary>The list of everybody at the table, where a player is muted or put to the vote.</summary>
public sealed partial class MuteKickVAV : SidePanel
{
    const int LeastGold = 2;

    readonly Room _room;
    /// <summary>
    /// Null while the list is showing; set as long as the question is open, which is what the
    /// picture and Confirm handlers count on.
    /// </summary>
    PlayerInfo? _accused;

    public MuteKickVAV(Room room)
    {
        InitializeComponent();
        _room = room;
        Rows.Row<PlayerInfo, RoomInfoHolder>(() => new(VoteKick), (row, player) => row.Fill(player, ActionButton, mayKick: room.Votes.Obstacle is null));
        KickOrMuteButton.Click += (_, _) => SetMode(IsKicking ? RoomInfoButtonAction.Mute : RoomInfoButtonAction.Kick);
        VoteKickPictureClick.Click += (_, _) => Viewers.Profile.Show(_accused!.Id);
        Cancel.Click += (_, _) => VoteKick(null);
        Confirm.Click += (_, _) => VoteKickConfirmed();
        this.WhileShown(() => room.Players.Changed += Refresh, () => room.Players.Changed -= Refresh);
        this.WhileShown(() => room.Votes.Ticked += Refresh, () => room.Votes.Ticked -= Refresh);
        this.WhileShown(() => VellEventHandler.OnAmountChanged += Refresh, () => VellEventHandler.OnAmountChanged -= Refresh);
    }

    public RoomInfoButtonAction ActionButton { get; private set; }

    bool IsKicking => ActionButton == RoomInfoButtonAction.Kick;

    protected override void OnShown()
    {
        // Clears an accused left from the last time, so that the panel opens on the list.
        VoteKick(null);
        SetMode(RoomInfoButtonAction.Mute);
        Refresh();
    }

    void SetMode(RoomInfoButtonAction mode)
    {
        ActionButton = mode;
        // The ban counts only in mute mode: it bars the way into kicking, but not the way back
        // out.
        var isBanned = !IsKicking && Values.MyInfo.IsVoteKickBanend;
        KickOrMuteButton.IsEnabled = !isBanned;
        (ActionButtonValue.Icon, ActionButtonValue.TextKey) =
            IsKicking ? ("speaker-slash", "VoteKick/ShowMute") : (isBanned ? "prohibit" : "user-minus", "VoteKick/ShowKick");
        _room.Players.UpdateList();
    }

    void Refresh()
    {
        Header = $"{Localization.Text("VoteKick/Players")}  ·  {_room.Players.Data.Count}";
        var obstacle = _room.Votes.Obstacle;
        // In kick mode the reason against a vote, such as the running countdown, takes the place
        // of the usual prompt.
        ActionButtonText.Text = IsKicking ? obstacle ?? Localization.Text("VoteKick/SelectKick") : Localization.Text("VoteKick/SelectMute");
        Rows.Show(_room.Players.Data);
        // The question closes when the accused has left or a vote has become impossible. A vote
        // started by somebody else does this too, as it sets the countdown to 60 seconds.
        if (_accused is not null && (obstacle is not null || _room.Players.Find(_accused.Id) is null)) VoteKick(null);
    }

    /// <summary>Asks whether a vote against the player is meant; null goes back to the list.</summary>
    void VoteKick(PlayerInfo? player)
    {
        _accused = player;
        (Listing.IsVisible, VoteKickConfirm.IsVisible) = (player is null, player is not null);
        if (player is null) return;
        (VoteKickPicture.Reference, VoteKickFlag.Of, VoteKickFlag.IsVisible) = (player.Picture, player.Flag, player.Flag != "");
        VoteKickText.Text = PlayerRow.TitleOf(player.Level, player.Name, "color=yellow");
        var price = Values.SettingsOrDefaults.Config.Limits.VoteKickGoldAmount;
        VoteKickPrice.Text = Localization.Amount($"{price}", "General/Gold", Style.ToUpper);
    }

    void VoteKickConfirmed()
    {
        Hide();
        // With 1 gold the store opens; with 2 the vote is requested.
        if (Values.MyInfo.Gold < LeastGold) Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");
        else Connection.StartVoteKick(_accused!.Id);
    }
}
