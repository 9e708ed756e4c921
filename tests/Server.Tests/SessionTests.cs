/*
 * Checks how a connection to the hub begins, is refused, is replaced and ends, and what the small
 * hub methods and console commands do to it. The tests sign in over HTTP, connect with the token,
 * and read the messages in the order of their arrival, so each Expect or Names call uses up what
 * the later ones can no longer see. Names without an argument shows what is left when a connection
 * is over. Where two people are online, a plain command acts on the one who signed in last.
 */
using System.Net;

namespace Vell.Server.Tests;

public class SessionTests : ServerTest
{
    [Fact]
    public async Task A_player_is_greeted_in_order_and_can_ask_for_the_state()
    {
        var client = NewClient();
        var reply = await client.SignIn(new() { Sn = SN.GuestAndroid, Key = "device", Culture = "tr-TR" });
        await client.Connect(reply.Servers[0].Url);

        // The order is part of the contract: the player learns who he is before he is sent to the
        // lobby.
        Assert.Equal(["LoginOk", "CurrentUserInfo", "ChallengeInfo", "OnlineFriends", "JoinLobby"], await client.Names("JoinLobby"));
        // The flag comes from the culture given at sign-in, tr-TR.
        Assert.Equal((reply.FirstLogin, "tr", 2), (client.Me.Chip, client.Me.Flag, client.Me.Seed.Length));
        var state = await client.Ask<BonusStateResponse>("/bonus/State");
        Assert.Null(state.LeagueResult);
        // The clock of the tests starts at noon, which leaves 12 hours of the day.
        Assert.Equal(12 * 3600, state.EndOfDay);
    }

    /// <summary>
    /// Each command puts the server or the account into a state that refuses the next connection.
    /// In the row with "who" the command changes nothing, and the old version alone is the reason.
    /// </summary>
    [Theory]
    [InlineData("expire", null, ErrorMessageCode.SessionExpire)]
    [InlineData("ban Bot", null, ErrorMessageCode.AccountBanned)]
    [InlineData("update forced", null, ErrorMessageCode.VersionUpdate)]
    [InlineData("who", "0.9", ErrorMessageCode.VersionUpdate)]
    [InlineData("faillogin 401", null, ErrorMessageCode.ServerNotReady)]
    public async Task A_refused_connection_is_told_why_and_closed(string command, string? version, ErrorMessageCode code)
    {
        // The guest signs in before the command runs, so he has a token and an account for it to
        // act on.
        var client = await Player();
        Server.Command(command);
        await client.Connect(version: version);

        var refusal = await client.Expect<ErrorInfo>("LoginKo");
        Assert.Equal(code, refusal.ErrorMessageCode);
        // Only a ban sends further data. For the other codes the cast has to give null.
        Assert.Equal(code == ErrorMessageCode.AccountBanned ? BannedReason.Bot : null, Use.Cast<BannedResult>(refusal.Data)?.ReasonCode);
        Assert.Empty(await client.Names());
    }

    [Fact]
    public async Task A_second_sign_in_ends_the_first_unless_it_is_a_move()
    {
        var first = await Player();
        // He asks to switch but stays on his connection, and no restart has been announced. The
        // sign-in that follows therefore counts as another device.
        await first.Call("SwitchServer");
        await first.Call("JoinRoom", -1, ""); // the friend's table would have stood here
        // Player uses the same device key by default, so this is the same account.
        var second = await Player();
        Assert.Equal(["JoinKo", "AnotherDeviceLogin"], await first.Names());

        Server.Command("restart 5");
        var notice = await second.Expect<Deployment>("AllDisconnectClient");
        // Five seconds in the command are 5000 milliseconds in the notice.
        Assert.Equal((Server.SecondUrl + "/hub", 5000f), (notice.TransferServer, notice.DeployScheduleTime));
        Assert.True(await second.Call<bool>("SwitchServer"));

        var moved = NewClient();
        // A move takes the token along instead of signing in again.
        moved.Token = second.Token;
        await moved.Connect(notice.TransferServer);
        await moved.Expect("JoinLobby");
        // The old connection hears nothing of another device, because the move was announced with
        // SwitchServer.
        Assert.Empty(await second.Names());
        Assert.Equal(notice.TransferServer, (await moved.Ask<PlayerProfile>($"/user/Profile/{moved.Me.UserId}")).OnlineState!.ServerId);
    }

    [Fact]
    public void The_world_goes_on_while_the_window_looks_for_an_answer()
    {
        // While the command runs, another thread enters the world. If commands held the world, the
        // wait would run out after a minute and print False.
        Server.AddCommand("see", "", "", _ => $"{Task.Run(() => World.Run(() => true)).Wait(TimeSpan.FromMinutes(1))}");
        Assert.Equal("True", Server.Command("see"));
    }

    [Fact]
    public async Task A_token_outlasts_a_night_and_an_expired_one_is_renewed_over_the_hub()
    {
        var client = await Player();
        Time.Advance(TimeSpan.FromDays(1));
        Assert.Equal(HttpStatusCode.OK, await client.StatusOf("/bonus/State"));
        Server.Command("expire");
        // The token no longer opens HTTP requests, but the hub connection made with it is still up
        // and can hand out a new one.
        Assert.Equal(HttpStatusCode.Forbidden, await client.StatusOf("/bonus/State"));
        client.Token = await client.Call<string>("ReToken");
        Assert.Equal(HttpStatusCode.OK, await client.StatusOf("/bonus/State"));
    }

    [Fact]
    public async Task The_lobby_chat_needs_a_level_and_no_ban()
    {
        var (reader, writer) = (await Player("a"), await Player("b"));
        // The limit is set here so that the test does not depend on the default level.
        World.Settings.Config.Targets.LobyChatLevel = 10;
        await writer.Call("PublicMessage", "too new");
        Server.Command("level 10");
        Server.Command("chatban 60");
        await writer.Call("PublicMessage", "banned");
        // The minute is over, yet the next message is still held back. Only the command with 0
        // lifts the ban.
        Time.Advance(TimeSpan.FromSeconds(60));
        await writer.Call("PublicMessage", "not yet paid for");
        Server.Command("chatban 0");
        await writer.Call("PublicMessage", " merhaba\n");

        foreach (var client in new[] { reader, writer })
        {
            // This takes the first chat line that each of them got. As it is the last one written,
            // the three before it reached nobody, not even the writer.
            var line = await client.Expect<PublicMessage>("PublicMessage");
            Assert.Equal(("merhaba", writer.Me.UserId, -1), (line.Message, line.UserId, line.SitNo));
        }
    }

    [Fact]
    public async Task The_small_hub_methods_answer()
    {
        var client = await Player();
        await client.Call("Ps", new SubPlayer { Enable = true });
        await client.Call("FpsUpdate", 60);
        await client.Call("ToggleScreen", ClientActiveScreen.Mine, true);
        Assert.Equal(ClientActiveScreen.Mine, (await client.Ask<PlayerProfile>($"/user/Profile/{client.Me.UserId}")).OnlineState!.ActiveScreen);
        // An empty seed changes nothing and answers with the one in use.
        Assert.Equal(["mine", "mine"], [await client.Call<string>("SetSeed", "mine"), await client.Call<string>("SetSeed", "")]);
        await client.Call("ToLobby");
        Assert.Equal(["JoinLobby"], await client.Names("JoinLobby"));
    }

    [Fact]
    public async Task The_console_changes_pushes_and_cuts()
    {
        var (other, client) = (await Player("a"), await Player("b"));
        // The first guest has to be named, since a plain command would go to the second. The
        // amount lies beyond the range of an int.
        Server.Command($"@{other.Me.UserId} chips 2.5b");
        Assert.Equal(2_500_000_000, (await other.Expect<CurrentUserInfo>("CurrentUserInfo")).Chip);

        Server.Command("""state {"d":0}""");
        Assert.Equal(0, (await client.Ask<BonusStateResponse>("/bonus/State")).Daily);
        Server.Command("push RewardTicket 3");
        Assert.Equal(3, await client.Expect<int>("RewardTicket"));

        // Missing, unreadable, far too large or unknown values are answered with the usage text
        // instead of an exception.
        Assert.All(["chips", "chips lots", "chips 1e30", "push X {", "ban Because"], line => Assert.Contains("Usage:", Server.Command(line)));
        Server.Command("cut");
        Assert.Empty(await client.Names());
        Assert.Equal("Nobody is online.", Server.Command("who"));
    }
}
