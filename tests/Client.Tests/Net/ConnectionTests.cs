/*
 * Follows the hub connection through connecting, loss, retry, logout and refusal, against a server
 * whose links can be cut or refused. Connection.Socket is compared with a reference kept from
 * before: the same object means that no new attempt was made, another one that the client tried
 * again. Clock.Step moves the time, so countdowns are checked to the second, and
 * IsReconnectPanelUp tells what the player sees of them. The last two tests use a standing link to
 * check the form of outgoing calls and how their answers end.
 */
using Avalonia.Interactivity;

namespace Vell.Client.Tests;

public class ConnectionTests : ScriptedTest
{
    [AvaloniaFact]
    public void The_token_survives_the_address_and_an_empty_server_falls_back_to_the_default()
    {
        // The characters +, & and # would change the query if left bare, so they must arrive as
        // %2B, %26 and %23.
        Values.TokenResponse = new() { Token = "a+b&c#d", Servers = [new() { Url = "" }] };
        Connect();
        Assert.StartsWith($"?pw=a%2Bb%26c%23d&ver={Master.Settings.Version}&os=android", Link.Query);
    }

    [AvaloniaFact]
    public void A_replaced_connection_ends_unheard()
    {
        Connect();
        var first = Link;
        Connect();
        Until(() => first.IsOver);
        // The end of the first link has to be handled before the panel is checked, or the test
        // would pass without having seen it.
        CatchUp();
        Assert.Equal(2, Server.Links.Count);
        Assert.False(IsReconnectPanelUp);
    }

    [AvaloniaFact]
    public void A_loss_soon_after_connecting_counts_down_and_a_later_one_tries_at_once()
    {
        // The countdown text is filled in with a number of its own, and the shared token "Level"
        // must still read 7 afterwards.
        Localization.SetToken("Level", "7");
        Connect();
        Link.Cut();
        Until(() => IsReconnectPanelUp);
        var (panel, lost) = (Viewers.AutoReconnecting, Connection.Socket);
        // The wait is 15 seconds: after 14 the text says 1 s and the lost socket is still in
        // place, and one more step brings the new one.
        Clock.Step(14);
        Assert.Equal(("Trying again in 1 s", true, lost), (Markup.Plain(panel.Message.Text), panel.ReconnectBtn.IsVisible, Connection.Socket));
        Assert.Equal("7", Localization.GetToken("Level"));

        Clock.Step(1);
        Until(() => Connection.Socket.IsConnected);
        // Thirty quiet seconds make the next loss a late one, which is answered at once and
        // without offering the button.
        Clock.Step(30);
        Assert.False(IsReconnectPanelUp);

        Link.Cut();
        Until(() => Server.Links.Count == 3 && Connection.Socket.IsConnected);
        Assert.False(panel.ReconnectBtn.IsVisible);
    }

    [AvaloniaFact]
    public void A_failed_first_connect_is_repeated_silently_once_and_then_offers_the_button()
    {
        Server.RefusesLinks = true;
        Connection.Connect();
        var first = Connection.Socket;
        Until(() => IsReconnectPanelUp);
        Assert.NotSame(first, Connection.Socket);

        Server.RefusesLinks = false;
        Viewers.AutoReconnecting.ReconnectBtn.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => Connection.Socket.IsConnected);
        // The button must also end the countdown; otherwise a second link would appear within
        // these 20 seconds.
        Clock.Step(20);
        CatchUp();
        Assert.Single(Server.Links);
    }

    [AvaloniaTheory]
    [InlineData("connecting"), InlineData("connected"), InlineData("counting down")]
    public void Logging_out_ends_it_in_any_state(string state)
    {
        if (state == "connecting") Connection.Connect();
        else Connect();
        if (state == "counting down")
        {
            Link.Cut();
            Until(() => IsReconnectPanelUp);
        }

        var socket = Connection.Socket;
        Connection.Disconnect();
        // A round trip to the same server gives a handshake still under way time to arrive.
        // Without it All could pass on an empty list of links.
        Ask<string>((c, e) => Api.Get(Server.Url, c, e));
        Until(() => Server.Links.All(link => link.IsOver));
        Clock.Step(60);
        Assert.Equal((socket, false, false, null), (Connection.Socket, socket.IsConnected, IsReconnectPanelUp, ShownError));
        // Both flags must be back in their resting state, so that a later login reconnects after a
        // loss as usual.
        Assert.Equal((true, false), (Connection.AutoReconnect, Connection.IsLogout));
    }

    [AvaloniaTheory]
    [InlineData("LoginKo", """{"c":401}""", ErrorMessageCode.ServerNotReady, ViewerType.ErrorBox)]
    [InlineData("LoginKo", """{"c":403,"o":{"UserId":"me"}}""", null, ViewerType.BannedScreen)]
    [InlineData("LoginKo", """{"c":406}""", null, ViewerType.UpdateBox)]
    [InlineData("Banned", """{"UserId":"me"}""", null, ViewerType.BannedScreen)]
    [InlineData("AnotherDeviceLogin", "", ErrorMessageCode.AnotherDevice, ViewerType.ErrorBox)]
    public void Being_turned_away_in_the_same_breath_as_the_handshake_is_no_loss(string name, string payload, ErrorMessageCode? error, ViewerType screen)
    {
        // The message follows the handshake directly and the link then ends, so the client must
        // take the end as a consequence of the message and not start a retry.
        Server.LastWords = ScriptedLink.Frame(name, payload);
        Connection.Connect();
        var socket = Connection.Socket;
        Until(() => Pushed(name).Any() && !socket.IsConnected);
        Clock.Step(60);
        Assert.Equal((socket, false, error, false), (Connection.Socket, IsReconnectPanelUp, ShownError, Viewers.IsNull(screen)));
    }

    [AvaloniaFact]
    public void A_session_that_keeps_expiring_is_renewed_only_once()
    {
        LocalSettings.Set("entryChoice", (int)SN.GuestAndroid);
        // The server turns down both tokens with 402. The first time the stored guest choice lets
        // the client sign in anew, the second time it must stop with SessionExpire instead of
        // going round in circles.
        Server.LastWords = ScriptedLink.Frame("LoginKo", """{"c":402}""");
        Server.Answer = _ => (200, """{"Success":1,"Token":"second-token"}""");
        Connection.Connect();
        RunUntil(() => ShownError == ErrorMessageCode.SessionExpire && !Connection.Socket.IsConnected);
        Assert.Single(Server.Requests, request => request.Target == "/User/OAUTH");
        Assert.Equal(["?pw=first-token", "?pw=second-token"], Server.Links.Select(link => link.Query.Split('&')[0]));
    }

    [AvaloniaFact]
    public void Hub_calls_go_out_in_order_and_in_their_wire_form()
    {
        Connect();
        long[] bets = [5, 0, 0];
        Connection.Bet(bets);
        // The array is changed after the call, yet the server must see [5,0,0]: the values have to
        // be fixed when Bet is called.
        bets[0] = 9;
        Connection.JoinRoom(7, "\u200Bsecret", withLoader: false);
        Connection.PlayerAction(ActionType.Allin, long.MaxValue);
        Connection.Standup();
        Connection.GetRoomList(PokerMode.Omaha, null, _ => { });
        Values.FriendsStateAction = _ => { };
        Connection.HyperJoin(PokerMode.Holdem, [1, 2, 3, 4], atTable: true, 5, 0);
        Connection.HyperJoin(PokerMode.Omaha, [1, 2, 3, 4], atTable: true, 5, 0);
        // Calls keep their order, so once Ready[] has arrived the earlier ones are there too.
        // Four, two, one and Ready[] make eight, so only one of the two HyperJoin calls went out.
        Connection.Ready();
        Until(() => Link.Calls.Contains("Ready[]"));

        string[] calls = [.. Link.Calls];
        Assert.Equal(["Bet[[5,0,0]]", """JoinRoom[7,"secret"]""", "PlayerAction[4,9223372036854775807]", "StandUp[]"], calls[..4]);
        Assert.Equal(["GetRoomList[1,null,null]", """Ps[{"t":0,"e":true}]"""], calls[4..^2]);
        Assert.Contains("\"p\":null", calls[^2]);
        Assert.Contains("\"HyperJoinAllowed\":false", calls[^2]);
    }

    [AvaloniaFact]
    public void An_invocation_always_ends_in_its_reply_or_its_failure()
    {
        List<string> heard = [];
        void Collect() => Connection.BingoCardCollect(chips => heard.Add($"{chips}"), () => heard.Add("failed"));

        Collect();
        Connect();
        // The first Collect fails for want of a connection. Then null leaves the call without a
        // scripted result, "many" is no number, and only 1200 reaches the success callback.
        foreach (var result in new[] { null, "\"many\"", "1200" })
        {
            if (result is not null) Server.Results["BingoCardCollect"] = result;
            var count = heard.Count;
            Collect();
            Until(() => heard.Count > count);
        }

        Assert.Equal(["failed", "failed", "failed", "1200"], heard);
    }
}
