namespace Vell.Client;

public static class NetState
{
    /// <summary>As at the start of a run: no connection, no configuration, no screens. For tests, which share one process.</summary>
    public static void Reset()
    {
        Connection.Reset();
        Logger.Post = null;
        ApiRequest.Patience = ApiRequest.UsualPatience;
        (Api.Remote.retry, RemoteConfig.retry, RemoteConfig.Config, RemoteConfig.Alert) = (-1, -1, null, new());
        SignInPushes.IsSigningInAgain = false;
        (Values.FriendsStateAction, Values.Last100StateAction) = (null, null);
        (Values.Scripts.Lobby, Values.Scripts.Room, Values.Scripts.LobbyItem, Values.Scripts.Loader) = (null, null, null, null!);
        ChatBox.PublicMessages.Clear();
        ChatBox.floodProtection = new();
        Viewers.Reset();
        Master.Reset();
        AdvertisementWatcher.Reset();
    }
}
