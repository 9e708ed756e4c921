using static Vell.Rules.PlayerOnline.OnlineStatus;

namespace Vell.Client;

/// <summary>Where a player is: a dot, a few words and, at another table, that table's marks and the key to join it.</summary>
public sealed partial class PresenceView : DockPanel
{
    PlayerOnline _presence = new();

    public PresenceView()
    {
        InitializeComponent();
        joinButton.Click += (_, _) => JoinAsked(_presence);
    }

    public bool OffersJoin { get; set; } = true;

    /// <summary>What the key does; a screen that has to go first puts its own way here.</summary>
    public Action<PlayerOnline> JoinAsked { get; set; } = presence => Join(presence);

    /// <summary>A table with a password asks for it first, unless an invitation opens it.</summary>
    public static void Join(PlayerOnline presence, string? password = null)
    {
        if (presence is not { IsOnline: true, Room: { } table }) return;
        RoomPanelOrganizer.HideRoomPanel();
        if (table.IsSecure && password is null) Viewers.PrivateRoomPassword.Show(presence);
        else Connection.JoinFriendRoom(presence.ServerId, table.RoomId, password ?? "", failed: () => Toast.Tell("📡", "PrivateRoom/Failed"));
    }

    public void Show(PlayerOnline presence)
    {
        _presence = presence;
        var status = presence.StatusFromHere;
        var table = status == InAnotherRoom ? presence.Room : null;
        OnlineCircle.Fill = Words.Foreground = Palette.Brush(status switch { Offline => "InkFaint", InLobby => "InkPeach", _ => "InkGain" });
        Words.Text = status switch
        {
            Offline => Use.ToTimeAgo(presence.LastOnline),
            InLobby => Localization.Text("ModernLobby/Friends/InLobby"),
            InSameRoom => Localization.Text("ModernLobby/Friends/InRoom"),
            _ => $"{table!.SmallBlind.ToChipKMB()}/{table.BigBlind.ToChipKMB()} {ModeLook.Name(table.Mode)}",
        };
        isSecureImg.IsVisible = table is { IsSecure: true };
        isInviteImg.IsVisible = table is { IsInvite: true };
        isVipImg.IsVisible = table is { IsVip: true };
        isSpectatorImg.IsVisible = table is { IsSpectorOff: true };
        joinButton.IsVisible = OffersJoin && table is not null;
        joinButton.IsEnabled = table is { IsInvite: false } || table?.OwnerUserId == Values.MyInfo.UserId;
    }
}
