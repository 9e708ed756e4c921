/*
 * Checks how the client moves between two scripted servers: Server, to which the constructor
 * connects, and _other. A move is announced by a push or caused by joining a friend's table, and
 * it is proved by a new entry in the Links of the server concerned. The calls on the old link show
 * whether the client said SwitchServer first.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class ServerMoveTests : ScriptedTest
{
    readonly ScriptedServer _other = new();

    public ServerMoveTests() => Connect();

    [AvaloniaFact]
    public void A_redirect_waits_for_the_next_connect()
    {
        Push("RedirectServer", $"\"{_other.Url}/hub\"");
        // The push only notes the address. The move comes when the link is cut, and the hidden
        // reconnect keeps the panel down meanwhile.
        Assert.Empty(_other.Links);
        Connection.IsHiddenAutoReconnect = true;
        Link.Cut();
        Until(() => _other.Links.Count == 1 && Connection.Socket.IsConnected);
        Assert.False(IsReconnectPanelUp);
    }

    [AvaloniaFact]
    public void A_restart_counts_down_then_switches()
    {
        // The time is in milliseconds: 4500 shows as 4 seconds and a small 500. After 4 seconds
        // half a second is left and nothing is sent; 1.1 more pass the end.
        Push("AllDisconnectClient", $$"""{"TransferServer":"{{_other.Url}}/hub","DeployScheduleTime":4500}""");
        Assert.Equal("00:04.<size=70%>500</size>", Viewers.ReConnectServerTimer.TimerText.Text);
        Clock.Step(4);
        CatchUp();
        Assert.Empty(Link.Calls);

        Clock.Step(1.1);
        Until(() => _other.Links.Count == 1 && Connection.Socket.IsConnected);
        Assert.Equal(["SwitchServer[]"], Link.Calls);
        Assert.Equal((false, false, _other.Url + "/hub"), (Viewers.ReConnectServerTimer.IsVisible, Connection.IsServerRestart, Master.socUrl));
    }

    [AvaloniaTheory]
    [InlineData("AllDisconnectClient", "null"), InlineData("Message", "\"\""), InlineData("Message", "\"file:///etc/passwd\"")]
    public void Leaving_the_table_makes_a_pending_move_and_without_a_usable_address_it_is_the_same_server(string notice, string address)
    {
        // Kept because the move opens a second link, while SwitchServer must have gone out on this
        // one.
        var first = Link;
        Push(notice, $$"""{"TransferServer":{{address}},"DeployScheduleTime":60000}""");
        // A minute is still to go, so it is the way to the lobby that makes the move, and it must
        // also remove the countdown.
        Connection.ToLobby();
        Until(() => Server.Links.Count == 2 && Connection.Socket.IsConnected);
        Assert.Equal(["SwitchServer[]"], first.Calls);
        Assert.DoesNotContain("ReconnectCd", Timer.Timers.Keys);
    }

    [AvaloniaFact]
    public void A_friends_table_is_joined_here_or_after_a_move_and_on_a_server_that_nobody_named_not_at_all()
    {
        Connection.JoinFriendRoom(Server.Url + "/hub", 7, null);
        RunUntil(() => Link.Calls.Count == 2);
        Assert.StartsWith("JoinRoom[7,", Link.Calls.Last());

        // This server is not in the token's list, so a notice appears and no call is sent. The
        // next join, without an address, counts as local and brings the calls from 2 to 4.
        Connection.JoinFriendRoom(_other.Url + "/hub", 9, null);
        Assert.Contains(Window.GetVisualDescendants().OfType<RichText>(), text => text.Text == Localization.Text("Friends/OtherServer"));
        Connection.JoinFriendRoom("", 5, null);
        RunUntil(() => Link.Calls.Count == 4);
        Assert.StartsWith("JoinRoom[5,", Link.Calls.Last());

        Values.TokenResponse!.Servers = [new() { Url = Server.Url + "/hub" }, new() { Url = _other.Url + "/hub" }];
        Connection.JoinFriendRoom(_other.Url + "/hub", 8, "word\u200B");
        RunUntil(() => _other.Links.Count == 1 && Connection.Socket.IsConnected);
        // The join is held back until the new server has let the player into its lobby. The
        // invisible character is stripped from the password on the way.
        _other.Links.Single().Push("JoinLobby");
        Until(() => _other.Links.Single().Calls.Contains("""JoinRoom[8,"word"]"""));
        Assert.Equal((0, null), (Values.JoinRoomId, Connection.Lobby));
    }

    public override void Dispose()
    {
        _other.Dispose();
        base.Dispose();
    }
}
