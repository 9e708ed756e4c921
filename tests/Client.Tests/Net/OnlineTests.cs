/*
 * Plays whole sessions between the client and a running server. The constructor signs in before
 * each test, so a test starts in the lobby with one greeting received. Command steers the server
 * (cut, expire, restart, slow), Pushed reads back the pushes that arrived, and Ask waits for a web
 * request. Most checks set the client's Values beside the server's own state or the pushes.
 */
namespace Vell.Client.Tests;

public class OnlineTests : OnlineTest
{
    public OnlineTests() => SignIn();

    /// <summary>
    /// It is 1 after the sign-in. A 2 means that the client has logged in again, and a 1 that it
    /// got by without.
    /// </summary>
    int Greetings => Pushed("LoginOk").Count();

    [AvaloniaFact]
    public void A_guest_reaches_the_lobby_and_no_credential_reaches_a_log()
    {
        string[] expected = ["LoginOk", "CurrentUserInfo", "JoinLobby"];
        // Filtering the breadcrumbs keeps their order and any repeats, so each of the three steps
        // must appear once and in this order.
        Assert.Equal(expected, Breadcrumbs.Select(line => line.Split(' ')[0]).Where(expected.Contains));
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        Assert.Equal(Values.MyInfo.Username, OwnProfile()?.Username);
        Assert.Null(ShownError);

        var logs = string.Concat(Breadcrumbs.Concat(ServerLog));
        Assert.DoesNotContain(Values.TokenResponse!.Token!, logs);
        Assert.DoesNotContain(Master.GetUniqueId(), logs);
    }

    [AvaloniaFact]
    public void The_server_accepts_the_signature_of_odd_paths_and_long_bodies()
    {
        // Slash, hash, percent and letters outside ASCII must be escaped in a path. Client and
        // server have to sign the same form of it, or the signature does not match.
        Assert.False(Ask<bool>((c, e) => Api.User.ActiveMyAccount("Şah مرح/#?%", c, e)));
        Ask<string>((c, e) => Api.User.Feedback(new() { Message = "a+b\n\"é\" 😀 " + new string('x', 50_000) }, c, e));
    }

    [AvaloniaFact]
    public void Pushes_arrive_in_the_order_sent()
    {
        // Pushes of this name may have come with the sign-in, so they are counted first and
        // skipped below.
        var before = Pushed("OnlineFriends").Count();
        foreach (var count in Enumerable.Range(1, 500)) Command($"push OnlineFriends {count}");
        Until(() => Values.OnlineFriendCount == 500);
        Assert.Equal(Enumerable.Range(1, 500), Pushed("OnlineFriends").Skip(before).Select(int.Parse));
    }

    [AvaloniaFact]
    public void A_line_cut_in_the_middle_of_a_hand_leads_back_to_the_same_seat_and_cards()
    {
        var level = Values.LoginOk!.LobbyItems.First(mode => mode.Mode == PokerMode.Holdem).Stakes[0];
        Connection.HyperJoin(PokerMode.Holdem, level.Stake, atTable: false, level.MaxPlayers[^1], level.JackpotRatio);
        // A deal alone is not enough: the wait also lasts until RoomMessagesAdder is off, and only
        // then are deal and table noted for the comparison.
        GoOnUntil(() => OwnDeal() is not null && !Connection.RoomMessagesAdder);
        var (deal, table) = (OwnDeal()!, Values.TableState!);

        // From here the time stands, so that the hand cannot end meanwhile.
        Rejoin();

        var seat = Values.TableState!.Sits.Single(seat => seat.UInfo.Id == Values.MyInfo.UserId);
        Assert.Equal((table.RoomInfo.RoomId, deal.SitNo, deal.Cards, true), (Connection.Room?.Info?.RoomId, seat.SitNo, seat.Cards, seat.InRound));

        // The seat must be live and not just look right, so the hand is played on until another
        // round begins.
        var rounds = Pushed("NewRound").Count();
        GoOnUntil(() => Pushed("NewRound").Count() > rounds);
        Assert.Equal((false, null), (IsReconnectPanelUp, ShownError));
        Assert.DoesNotContain(Reports, report => report.condition == "SocketMessageParserError");

        // The last matching push counts. A deal without a seat number or without cards is passed
        // over, as it does not show the player's own hand.
        DealHolesInfo? OwnDeal() => Pushed("DealHoles").Select(Json.Read<DealHolesInfo>).LastOrDefault(deal => deal is { SitNo: >= 0, Cards: not "" });
    }

    [AvaloniaFact]
    public void A_restart_moves_the_player_to_the_other_server()
    {
        var player = Values.MyInfo.UserId;
        Command("restart 5");
        // Greeting, bonus state and lobby arrive separately, so the wait asks for all three from
        // the second server before anything is compared.
        RunUntil(() => Greetings == 2 && Values.BonusState.IsReady && Pushed("JoinLobby").Count() == 2);
        Assert.Equal((new Uri(Server.SecondUrl).Authority, player), (Connection.Socket.Host, Values.MyInfo.UserId));
        Assert.Equal((null, false), (ShownError, IsReconnectPanelUp));
    }

    [AvaloniaFact]
    public void On_the_other_server_a_host_hears_what_his_closed_table_has_paid_and_gets_it_once()
    {
        var stake = Values.LoginOk!.LobbyItems.First(mode => mode.Mode == PokerMode.Holdem).Stakes[0].Stake;
        Connection.CreateTable(new() { Mode = PokerMode.Holdem, Stake = stake, AccessType = RoomAccessType.Private, Password = "sesame" });
        GoOnUntil(() => Connection.Room is not null && !Connection.RoomMessagesAdder);
        var before = Values.MyInfo.Chip;
        // The amount is written into the table's record inside World.Run, before the restart
        // closes the table and pays it out.
        Server.World.Run(() => Server.World.Tables.Find(Connection.Room!.Info!.RoomId)!.Record.Collectable = 500);
        Command("restart 5");
        RunUntil(() => Greetings == 2 && Pushed("TaxPay").Any() && Connection.Lobby is not null);
        Assert.True(Viewers.TaxPayNotification.IsShown);
        // Both balances must have grown by exactly 500; a payout booked twice would show 1000.
        Assert.Equal((before + 500, before + 500), (Values.MyInfo.Chip, ChipsOnServer));
    }

    [AvaloniaFact]
    public void An_expired_token_is_refreshed_over_the_hub()
    {
        Command("expire");
        // The first request meets the expired token and fails without being repeated, but it
        // brings about the refresh that lets the second succeed. The greeting count of 1 shows
        // that no new login was needed.
        Assert.Null(OwnProfile());
        Assert.NotNull(OwnProfile());
        Assert.Equal(1, Greetings);
    }

    [AvaloniaFact]
    public void An_expired_token_at_a_reconnect_leads_to_a_new_sign_in()
    {
        var player = Values.MyInfo.UserId;
        Command("expire");
        Command("cut");
        RunUntil(() => Pushed("JoinLobby").Count() == 2);
        // The reconnect offers the expired token and is refused once. The sign-in after that must
        // lead to the same player and leave no error on the screen.
        Assert.Single(Pushed("LoginKo"));
        Assert.Equal((player, null), (Values.MyInfo.UserId, ShownError));
    }

    [AvaloniaFact]
    public void A_slow_or_refusing_service_never_leaves_the_asker_waiting()
    {
        Command("failweb 1 Profile");
        Assert.Null(OwnProfile());

        // The delay is far longer than the patience of 0.2 seconds set next, so the request can
        // end only by its own timeout.
        Command("slow 600000");
        ApiRequest.Patience = TimeSpan.FromSeconds(0.2);
        Assert.Null(OwnProfile());
        Assert.Contains(Breadcrumbs, line => line.StartsWith($"Api Error:{Master.Settings.FallbackApiPrefix}") && line.Contains("St:TimedOut"));

        Command("slow 0");
        // Patience is static, so it is put back before the last request, which needs the usual
        // time.
        ApiRequest.Patience = ApiRequest.UsualPatience;
        Assert.NotNull(OwnProfile());
    }

    /// <summary>None when the request fails.</summary>
    PlayerProfile? OwnProfile() => Ask<PlayerProfile?>((c, _) => Api.User.Profile(Values.MyInfo.UserId, c, () => c(null)));
}
