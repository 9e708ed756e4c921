using System.Globalization;

namespace Vell.Client;

/// <summary>The one real-time connection to the game server, and what follows when it is lost. Main thread only, except <see cref="Enqueue"/>.</summary>
public static partial class Connection
{
    /// <summary>Replaced by every <see cref="Connect"/>. Before the first it is one that never opened, so a call on it simply fails.</summary>
    public static HubSocket Socket { get; private set; } = new("");

    /// <summary>A lost connection opens the reconnect panel.</summary>
    public static bool AutoReconnect { get; set; } = true;

    /// <summary>The next loss is mended at once, without any panel.</summary>
    public static bool IsHiddenAutoReconnect { get; set; } = true;

    /// <summary>The next close is wanted and no loss.</summary>
    public static bool IsLogout { get; private set; }

    public static long LastConnectTime { get; private set; }

    /// <summary>The lobby scene is on its way; cleared by whoever loaded it.</summary>
    public static bool LoadingLobby { get; set; }

    /// <summary>From any thread: runs the action on the main thread, in the order of arrival.</summary>
    public static void Enqueue(Action action) => Clock.Post(action);

    public static void Connect()
    {
        LastConnectTime = Use.GetTime;
        BeginPendingMove();
        Socket.Close();

        // The close that was expected will not be heard of any more.
        if (IsLogout) (IsLogout, AutoReconnect) = (false, true);

        var address = Master.SocksHost;
        Master.Log("Connect: " + address, "white");
        var token = Uri.EscapeDataString(Values.TokenResponse?.Token ?? "");
        Socket = new($"{address}?pw={token}&ver={Uri.EscapeDataString(Master.Settings.Version)}&os={Master.GetOS()}");
        _ = Socket.Open();
    }

    /// <summary>Logs out: ends the connection, a connect under way and every countdown that would connect again.</summary>
    public static void Disconnect()
    {
        Master.Log($"OnDisconnect AutoReconnect:{AutoReconnect}", "red");
        ExpectClose();
        Socket.Close();
        DropPendingMove();
        LobbyPushes.ForgetPendingJoin();
        HideReconnectPanel();
        OnLost();
    }

    public static void LoadLobbyScene()
    {
        if (LoadingLobby) return;
        LoadingLobby = true;
        Master.LoadScene("Lobby");
    }

    public static void ShowKickError(ErrorInfo error)
    {
        var seconds = Use.Cast<long>(error.Data);
        Viewers.ErrorBox.Show(error.ErrorMessageCode);
        VellEventHandler.SetKickFromRoom(Math.Max(seconds, 1));
    }

    /// <summary>Runs what a notification, a deep link or an attribution left waiting for the lobby or the table.</summary>
    public static void SetNotificationAction()
    {
        NotificationBonus.Action_Show?.Invoke();
        DeepLinkManager.Action_Show?.Invoke();
        Deeplink.Action_Show?.Invoke();
        AdjustAttributionEvent.AttributionEventCallback?.Invoke();
    }

    /// <summary>Tells the analytics who plays.</summary>
    public static void SetTopicsUserProperty()
    {
        var player = Values.MyInfo;
        AnalyticsEvents.SetUserId(player.UserId);
        (string Name, object? Value)[] properties =
        [
            ("userId", player.UserId), ("chip", player.Chip), ("gold", player.Gold), ("ticket", Values.BonusState.Ticket), ("userName", player.Username),
            ("level", player.LevelInfo?.Level), ("vipLevel", player.VipInfo?.VipLevel), ("vipPoint", player.VipInfo?.CurrentPoint),
            ("lig", Values.GameSettings?.League?.Leagues?.FirstOrDefault(league => league.Id == player.League?.Id)?.FullName()),
        ];
        foreach (var (name, value) in properties) AnalyticsEvents.SetUserProperty(name, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        if (player.LevelInfo?.Level == 1) AnalyticsEvents.EventSend("Level1");
    }

    internal static void ExpectClose() => (IsLogout, AutoReconnect, IsHiddenAutoReconnect) = (true, false, false);

    internal static void OnConnected()
    {
        (IsLogout, AutoReconnect, IsHiddenAutoReconnect) = (false, true, false);
        HideReconnectPanel();
    }

    internal static void OnLost()
    {
        if (IsHiddenAutoReconnect) Connect();
        else if (AutoReconnect) Viewers.AutoReconnecting.Toggle(true);
        else if (IsLogout) IsLogout = false;
        else Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection, reConnect: true);

        (AutoReconnect, IsHiddenAutoReconnect) = (true, false);
        Timer.StopAndRemove("LeagueLoop");
    }

    /// <summary>As at the start of a run; for tests.</summary>
    internal static void Reset()
    {
        Socket.Close();
        Socket = new("");
        IsLogout = false;
        AutoReconnect = IsHiddenAutoReconnect = true;
        LastConnectTime = 0;
        (LoadingLobby, IsServerRestart, canHyperJoin) = (false, false, true);
        StopHolding();
    }

    static void HideReconnectPanel()
    {
        if (!Viewers.IsNull(ViewerType.AutoReconnecting)) Viewers.AutoReconnecting.Toggle(false);
    }
}
