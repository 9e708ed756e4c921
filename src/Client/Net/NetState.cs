namespace Vell.Client;

public static class NetState
{
    /// <summary>As at the start of a run: no connection, no configuration, no screens. For tests, which share one process.</summary>
    public static void Reset()
    {
        Connection.Reset();
        Logger.Post = null;
        ApiRequest.Patience = ApiRequest.UsualPatience;
        Api.Remote.retry = -1;
        RemoteConfig.retry = -1;
        RemoteConfig.Config = null;
        RemoteConfig.Alert = new();
        SignInPushes.IsSigningInAgain = false;
        (Values.FriendsStateAction, Values.Last100StateAction) = (null, null);
        Values.Scripts.Lobby = null;
        Values.Scripts.Room = null;
        Values.Scripts.LobbyItem = null;
        Values.Scripts.Loader = null!;
        ChatBox.PublicMessages.Clear();
        ChatBox.floodProtection = new();
        Viewers.Reset();
        Master.Reset();
        AdvertisementWatcher.Reset();
    }
}
