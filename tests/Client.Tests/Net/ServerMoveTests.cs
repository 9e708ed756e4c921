namespace Vell.Client.Tests;

public class ServerMoveTests : ScriptedTest
{
    readonly ScriptedServer other = new();

    public ServerMoveTests() => Connect();

    [AvaloniaFact]
    public void ARedirectWaitsForTheNextConnect()
    {
        Push("RedirectServer", $"\"{other.Url}/hub\"");
        Assert.Empty(other.Links);
        Connection.IsHiddenAutoReconnect = true;
        Link.Cut();
        Until(() => other.Links.Count == 1 && Connection.Socket.IsConnected);
        Assert.False(IsReconnectPanelUp);
    }

    [AvaloniaFact]
    public void ARestartCountsDownThenSwitches()
    {
        Push("AllDisconnectClient", $$"""{"TransferServer":"{{other.Url}}/hub","DeployScheduleTime":4500}""");
        Assert.Equal("00:04.<size=70%>500</size>", Viewers.ReConnectServerTimer.TimerText.Text);
        Clock.Step(4);
        CatchUp();
        Assert.Empty(Link.Calls);

        Clock.Step(1.1);
        Until(() => other.Links.Count == 1 && Connection.Socket.IsConnected);
        Assert.Equal(["SwitchServer[]"], Link.Calls);
        Assert.Equal((false, false, other.Url + "/hub"), (Viewers.ReConnectServerTimer.IsVisible, Connection.IsServerRestart, Master.socUrl));
    }

    [AvaloniaTheory]
    [InlineData("AllDisconnectClient", "null"), InlineData("Message", "\"\""), InlineData("Message", "\"file:///etc/passwd\"")]
    public void LeavingTheTableMakesAPendingMoveAndWithoutAUsableAddressItIsTheSameServer(string notice, string address)
    {
        var first = Link;
        Push(notice, $$"""{"TransferServer":{{address}},"DeployScheduleTime":60000}""");
        Connection.ToLobby();
        Until(() => Server.Links.Count == 2 && Connection.Socket.IsConnected);
        Assert.Equal(["SwitchServer[]"], first.Calls);
        Assert.DoesNotContain("ReconnectCd", Timer.Timers.Keys);
    }

    [AvaloniaFact]
    public void AFriendsTableIsJoinedHereOrAfterAMove()
    {
        Connection.JoinFriendRoom(Server.Url + "/hub", 7, null);
        RunUntil(() => Link.Calls.Count == 2);
        Assert.StartsWith("JoinRoom[7,", Link.Calls.Last());

        Connection.JoinFriendRoom(other.Url + "/hub", 8, "word\u200B");
        RunUntil(() => other.Links.Count == 1 && Connection.Socket.IsConnected);
        other.Links.Single().Push("JoinLobby");
        Until(() => other.Links.Single().Calls.Contains("""JoinRoom[8,"word"]"""));
        Assert.Equal((0, null), (Values.JoinRoomId, Connection.Lobby));
    }

    public override void Dispose()
    {
        other.Dispose();
        base.Dispose();
    }
}
