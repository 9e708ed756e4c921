using System.Diagnostics.CodeAnalysis;

namespace Vell.Client;

// Moves to another game server: the first server's address is replaced, and the next connect reads it.
public static partial class Connection
{
    /// <summary>The server has announced a move that has not been made yet.</summary>
    public static bool IsServerRestart { get; private set; }

    /// <summary>Makes a pending move now, and says whether there was one.</summary>
    public static bool CheckServerRestartConnect()
    {
        if (!IsServerRestart) return false;
        StopRestartCountdown();
        SwitchAndConnect();
        return true;
    }

    /// <summary>
    /// Joins a table that may stand on another game server. The access token goes only to a server that the sign-in has named, and here
    /// its number may be a stranger's table, so any other is refused.
    /// </summary>
    public static void JoinFriendRoom(string? server, int roomId, string? password, Action? failed = null)
    {
        var host = HostOf(server);
        var isHere = string.IsNullOrEmpty(server) || host == Socket.Host || host == Socket.HostName;
        var known = Values.TokenResponse?.Servers?.Select(listed => listed.Url).FirstOrDefault(url => IsAddress(url) && HostOf(url) == host);
        if (!isHere && known is null) Toast.Tell("🚫", "Friends/OtherServer");
        else if (!isHere) SwitchServer(Move, failed);
        else if (Values.Scripts.Room is null) SwitchServer(Join, failed);
        else Join(); // switching would cost the seat, also when the other table refuses

        void Join() => JoinRoom(roomId, password, withLoader: Values.Scripts.Lobby is not null);

        void Move() => Values.Scripts.Loader.Toggle(true, () =>
        {
            Values.TokenResponse!.Servers = [.. Values.TokenResponse.Servers.OrderBy(listed => listed.Url != known)];
            (Values.JoinRoomId, Values.JoinRoomPwd) = (roomId, Use.ClearChar8203(password));
            Connect();
        });
    }

    /// <summary>When the old server gives no answer, its close leads to the new one.</summary>
    internal static void SwitchAndConnect()
    {
        var asked = Socket;
        SwitchServer(() =>
        {
            if (asked.IsConnected) Connect();
        }, null);
    }

    internal static void Redirect(string? address)
    {
        if (!IsAddress(address) || Values.TokenResponse is not { } signIn) return;
        signIn.Servers = [new() { Url = address }, .. (signIn.Servers ?? []).Where(listed => listed.Url != address)];
    }

    // At a table no notice is a popup: it would cover the player's turn.
    internal static void OnRestartAnnounced(Deployment restart)
    {
        AnnounceMove(restart.TransferServer);
        var word = string.IsNullOrEmpty(restart.Message) && restart.MessageCode is { Length: > 0 } code ? Localization.Text(code) : restart.Message;
        var isAtTable = Values.Scripts.Room is not null;
        if (!isAtTable && !string.IsNullOrEmpty(word)) Viewers.AdminMessage.Toggle(true, word);
        Viewers.ReConnectServerTimer.Show(restart.DeployScheduleTime, isAtTable ? word : null);
    }

    internal static void OnMoveAnnounced(Deployment move)
    {
        AnnounceMove(move.TransferServer);
        var word = string.IsNullOrEmpty(move.Message) ? Localization.Text(move.MessageCode ?? "") : Markup.Literal(move.Message);
        if (Values.Scripts.Room is not null)
        {
            Toast.Show("📣", word);
            return;
        }
        ErrorBox.Title = Localization.Text("Loader/Information");
        ErrorBox.Message = word;
        Viewers.ErrorBox.Show(ErrorMessageCode.None);
    }

    /// <summary>A notice without an address means that the same server restarts.</summary>
    static void AnnounceMove(string? address)
    {
        IsServerRestart = true;
        Redirect(address);
        if (IsAddress(address)) Master.socUrl = address;
    }

    static void BeginPendingMove()
    {
        if (IsServerRestart) Values.Scripts.Loader.Toggle(true);
        DropPendingMove();
    }

    static void DropPendingMove()
    {
        StopRestartCountdown();
        IsServerRestart = false;
    }

    static void StopRestartCountdown()
    {
        if (!Viewers.IsNull(ViewerType.ReConnectServerTimer)) Viewers.ReConnectServerTimer.Stop(false);
    }

    /// <summary>With its port.</summary>
    static string HostOf(string? server) =>
        Uri.TryCreate(IsAddress(server) ? server : "https://" + server, UriKind.Absolute, out var address) ? address.Authority : "";

    static bool IsAddress([NotNullWhen(true)] string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var parsed) && parsed.Scheme is "http" or "https" or "ws" or "wss";
}
