/*
 * Presents one player and offers either muting or a vote, as the panel's mode says. Fill can be
 * called again for another player, so it sets every part anew; the click handlers read Player when
 * pressed, and a kick is handed to the callback.
 */
namespace Vell.Client;

/// <summary>A row of the table's player list.</summary>
public sealed partial class RoomInfoHolder : View
{
    public RoomInfoHolder(Action<PlayerInfo> kickAsked)
    {
        InitializeComponent();
        Face.Click += (_, _) => Viewers.Profile.Show(Player.Id);
        Mute.Click += (_, _) => ShowMuted(MuteList.MutePlayer(Player.Id));
        Kick.Click += (_, _) => kickAsked(Player);
    }

    /// <summary>
    /// Starts as an empty player, so the handlers have an object before the first Fill.
    /// </summary>
    public PlayerInfo Player { get; private set; } = new();

    public void Fill(PlayerInfo player, RoomInfoButtonAction mode, bool mayKick)
    {
        Player = player;
        // Only a higher VIP level shields: against a viewer of level 3, a player of level 4 is
        // shielded and one of level 3 is not.
        var (isOwn, isShielded) = (player.Id == Values.MyInfo.UserId, player.VipLevel > Values.MyInfo.VipInfo.VipLevel);
        panel.Classes.Set("own", isOwn);
        (PlayerName.Text, ChipAmount.Amount) = (PlayerRow.TitleOf(player.Level, player.Name, "#CBA844"), Roster.ChipsOf(player));
        (Picture.Reference, flag.Of, flag.IsVisible) = (player.Picture, player.Flag, player.Flag != "");
        (Watching.IsVisible, ChatBanned.IsVisible, Picture.Opacity) = (!player.IsSit, player.ChatBannedTimeLeft > 0, player.IsDisconnect ? 0.35 : 1);
        WifiSymbolAnim.PlayAnim(player.IsDisconnect);

        // The viewer's own row gets neither key. In kick mode a shielded player shows a VIP card
        // in place of the key, and the host shows no key.
        var isTarget = !isOwn && mode == RoomInfoButtonAction.Kick;
        var isHost = player.Id == Values.Scripts.Room?.Info?.OwnerUserId; // whom nobody can send away
        Mute.IsVisible = !isOwn && !isTarget;
        (Kick.IsVisible, Kick.IsEnabled, VipKickBlock.IsVisible) = (isTarget && !isShielded && !isHost, mayKick, isTarget && isShielded);
        if (VipKickBlock.IsVisible) Use.ToVipCard(VipKickBlock, player.VipLevel);
        ShowMuted(MuteList.PlayerIsMute(player.Id));
    }

    void ShowMuted(bool isMuted)
    {
        Speaker.Of = isMuted ? "speaker-slash" : "speaker-high";
        Mute.Classes.Set("danger", isMuted);
    }
}
