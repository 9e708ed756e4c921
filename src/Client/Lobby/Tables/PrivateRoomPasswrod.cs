/*
 * Keeps one reusable prompt for joining private tables. The Show overloads end in the one for
 * RoomInfo, which stores the table's id and opens; Join then sends id, server and password through
 * Connection.
 */
namespace Vell.Client;

/// <summary>Asks for the password of a private table, and joins it.</summary>
public sealed class PrivateRoomPasswrod : PasswordPrompt
{
    int _roomId;
    /// <summary>Where a friend's table stands; none for a table of this server.</summary>
    string? _server;

    public PrivateRoomPasswrod() : base("PrivateRoom/Title", "PrivateRoom/Advice", "RoomList/Join") => KeepWhenClosed = true;

    /// <summary>
    /// The list gives only the small blind, so the big one is taken as its double: 50 becomes a
    /// stake of 50/100.
    /// </summary>
    public void Show(RoomItemInfo table) =>
        Show(new RoomInfo { RoomId = table.RoomId, Name = table.Name, Mode = table.Mode, Stake = [table.SmallBlind, 2 * table.SmallBlind, 0, 0] });

    public void Show(PlayerOnline friend)
    {
        if (friend.Room is null) return;
        Show(friend.Room);
        // Has to come after Show, which sets _server to null.
        _server = friend.ServerId;
    }

    public void Show(RoomInfo info)
    {
        (_roomId, _server) = (info.RoomId, null);
        TxtStakes.Text = $"<#FFCC00>{info.SmallBlind.ToChipKMB()}/{info.BigBlind.ToChipKMB()}</color> {TableNames.Of(info.Name, info.Mode)}";
        Open();
    }

    public void Hide() => Close();

    public void Join()
    {
        // An empty field keeps the prompt open, and nothing is sent.
        if (string.IsNullOrEmpty(TxtPassword.Text))
        {
            RefuseEmpty();
            return;
        }
        Hide();
        RoomListVAV.MakeWayForTable();
        // Without a friend's server the host of the present connection is used.
        Connection.JoinFriendRoom(_server ?? Connection.Socket.Host, _roomId, TxtPassword.Text, failed: () => Toast.Tell("📡", "PrivateRoom/Failed"));
    }

    protected override void OnConfirmed() => Join();
}
