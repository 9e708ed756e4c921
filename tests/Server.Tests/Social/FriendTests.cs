/*
 * Plays the social side of the server between guests and bots: friendship, messages, gifts,
 * invitations, blocks and the tables friends share. Most tests start from TwoFriends, act through
 * one client and look at what arrives at the other, over the hub or in the lists fetched by HTTP.
 * Time stands still unless Pass moves it by some seconds, so delayed answers come only after such
 * a step. Expect takes messages in order, and an expected echo has to be taken before the answer
 * that follows it.
 */
using System.Net;

namespace Vell.Server.Tests;

public class FriendTests : SocialTest
{
    [Fact]
    public async Task Two_players_become_friends_and_write_speak_invite_and_give()
    {
        var (ann, bob) = await TwoFriends();
        // The blank and the line break around the text are cut off before it is delivered.
        Assert.Equal(PrivateMessages.Sent, await Write(ann, bob.Me.UserId, " hello\n"));
        // The writer gets his own message back as well, under the same name as the receiver's.
        Assert.Equal("hello", (await ann.Expect<SendMessageRequestTo>("PrivateMessage")).Data);
        Assert.Equal("hello", (await bob.Expect<SendMessageRequestTo>("PrivateMessage")).Data);

        Assert.Equal(HttpStatusCode.OK, await Speak(ann, bob.Me.UserId));
        // The text of a voice message has fields parted by colons, and the second one is the key
        // under which the clip is hosted.
        var voice = (await bob.Expect<SendMessageRequestTo>("PrivateMessage")).Data.Split(':');
        // A voice message costs one gold.
        Assert.Equal(("4", ann.Me.Gold - 1), (voice[0], On(ann, account => account.Info.Gold)));
        // The clip is fetched with a bare request that is not signed, unlike the calls made
        // through Ask.
        var hosted = await bob.Send(new(HttpMethod.Get, $"{Server.Url}/voice/{voice[1]}"));
        Assert.Equal(Clip, await hosted.Content.ReadAsByteArrayAsync(TestContext.Current.CancellationToken));

        var roomId = await SitDown(ann);
        Pass(0);
        Assert.Equal(roomId, (await bob.Expect<PlayerState>("FriendState")).State.Room!.RoomId);
        Assert.True(await ann.Call<bool>("GameInvite", bob.Me.UserId));
        Assert.Equal(roomId, (await bob.Expect<GameInvite>("GameInvite")).Room.RoomId);

        await ann.Ask<bool>("/bonus/SendGiftAll");
        Assert.Equal(PlayerRequestType.Gift, (await bob.Expect<ChipSended>("ChipReceive")).Type);
        // The second round of gifts on the same day adds nothing: one request remains in Bob's
        // list below.
        await ann.Ask<bool>("/bonus/SendGiftAll");
        Assert.True(Assert.Single(await ann.Ask<List<PlayerFriend>>("/friend/Friends")).IsGiftSent);
        Assert.Equal(ann.Me.UserId, Assert.Single(await bob.Ask<List<PlayerRequest>>("/friend/Requests")).User!.UserId);

        // Connecting again brings a fresh LoginOk, which counts the two unread messages, the text
        // and the voice.
        await bob.Connect();
        Assert.Equal(2, (await bob.Expect<LoginOkInfo>("LoginOk")).PrivateMessageCount);
        // Reading the channel marks it as read, so the badge in the next line must be asked for
        // afterwards.
        Assert.Equal(2, (await bob.Ask<List<Message>>($"/chat/channels/{ann.Me.UserId}")).Count);
        Assert.Equal(0, Assert.Single((await bob.Ask<PagingModel<List<ChannelListReponse>>>("/chat/channels/")).Data!).Badge);

        // The answer is the number of friends who are left.
        Assert.Equal(0, await bob.Ask<int>($"/friend/Remove/{ann.Me.UserId}"));
        Assert.Equal(PrivateMessages.NoFriend, await Write(ann, bob.Me.UserId, "still there?"));
        // After a week the clip is gone. The request carries no token, so the age of Bob's session
        // plays no part.
        Server.Command("days 7");
        Assert.Equal(HttpStatusCode.NotFound, await bob.StatusOf(new HttpRequestMessage(HttpMethod.Get, $"{Server.Url}/voice/{voice[1]}")));
    }

    [Fact]
    public async Task Who_wants_no_table_invitations_gets_none_but_still_hears_who_plays()
    {
        var (ann, bob) = await TwoFriends();
        // Only invitations to tables are switched off. The state of friends must still arrive,
        // which is why it is awaited before the invitation is tried.
        World.Run(() => World.Accounts.Find(bob.Me.UserId)!.Settings.GameInvite = false);
        await SitDown(ann);
        Pass(0);
        await bob.Expect<PlayerState>("FriendState");
        Assert.False(await ann.Call<bool>("GameInvite", bob.Me.UserId));
        // The console is bound by the same setting: its invitation does not report success either.
        Assert.DoesNotContain("Done", Server.Command("tableinvite"));
        Assert.DoesNotContain("GameInvite", await News(bob));
    }

    [Fact]
    public async Task A_blocked_player_gets_nothing_through()
    {
        var (ann, bob) = await TwoFriends();
        // Every kind of block is set, as each may cover another of the ways tried below.
        foreach (var type in Enum.GetValues<BlockType>()) Assert.True(await bob.Ask<bool>($"/user/Block/{ann.Me.UserId}/{type}/True"));
        var roomId = await SitDown(ann);
        Assert.DoesNotContain("FriendState", await News(bob));
        Assert.False(await ann.Call<bool>("GameInvite", bob.Me.UserId));

        // Bob joins the same table, otherwise he would miss the chat for lack of a seat in the
        // room and the block would prove nothing.
        await bob.Call("JoinRoom", roomId, null);
        await ann.Call("PublicMessage", "boo");
        await Write(ann, bob.Me.UserId, "boo");
        await Speak(ann, bob.Me.UserId);
        await ann.Ask<bool>("/bonus/SendGiftAll");
        // The friendship is ended first, so that the invitation fails because of the block and not
        // because they are friends already.
        await ann.Ask<int>($"/friend/Remove/{bob.Me.UserId}");
        Assert.False(await ann.Ask<bool>($"/friend/SendInvite/{bob.Me.UserId}"));

        // Ann sees her own line, so it really was sent, and its absence at Bob's end is due to the
        // block.
        Assert.Contains("PublicMessage", await News(ann));
        Assert.Empty((await News(bob)).Intersect(["PublicMessage", "PrivateMessage", "GameInvite", "FriendInvite"]));
        Assert.Empty(await bob.Ask<List<Message>>($"/chat/channels/{ann.Me.UserId}"));
        Assert.Empty(await bob.Ask<List<PlayerRequest>>("/friend/Requests"));

        // Several kinds of block against one person make one entry, and a single call removes them
        // together.
        Assert.Single(await bob.Ask<List<PlayerFriend>>("/friend/BlackList"));
        Assert.True(await bob.Ask<bool>($"/user/RemoveBlock/{ann.Me.UserId}"));
        Assert.True(await ann.Ask<bool>($"/friend/SendInvite/{bob.Me.UserId}"));
    }

    [Fact]
    public async Task Nobody_reads_or_accepts_what_belongs_to_another()
    {
        var (ann, bob) = await TwoFriends();
        var eve = await Player("eve");
        await Write(ann, bob.Me.UserId, "a secret");
        await ann.Ask<bool>("/bonus/SendGiftAll");
        var gift = Assert.Single(await bob.Ask<List<PlayerRequest>>("/friend/Requests"));

        // Eve tries each of the two ids and both joined by a blank. None of them may open the
        // channel between the others.
        foreach (var id in new[] { ann.Me.UserId, bob.Me.UserId, $"{ann.Me.UserId} {bob.Me.UserId}" })
            Assert.Empty(await eve.Ask<List<Message>>($"/chat/channels/{id}"));
        Assert.Equal(AcceptGiftState.GiftNotExist, (await eve.Ask<AcceptGiftResponse>($"/bonus/AcceptGift/{gift.Id}")).State);
        // She sends the invitation herself and then tries to accept it. Only the one who was
        // invited can do so.
        await eve.Ask<bool>($"/friend/SendInvite/{ann.Me.UserId}");
        Assert.Equal(FriendResponseStatus.InviteNotExist, (await eve.Ask<FriendApiResponse>($"/friend/AcceptInvite/{ann.Me.UserId}")).Success);
        Assert.Equal(PrivateMessages.NoFriend, await Write(eve, ann.Me.UserId, "hi"));

        // Removing a channel clears it for the one who asks. The other side keeps the message.
        await ann.Ask<bool>("/chat/RemoveChannels", new[] { bob.Me.UserId });
        Assert.Empty(await ann.Ask<List<Message>>($"/chat/channels/{bob.Me.UserId}"));
        Assert.Single(await bob.Ask<List<Message>>($"/chat/channels/{ann.Me.UserId}"));
    }

    [Fact]
    public async Task A_voice_message_that_is_refused_costs_nothing()
    {
        var (ann, bob) = await TwoFriends();
        // In order: an unknown receiver, none at all, a clip that is too long, a length with more
        // text in it, and a file that is no sound. The fourth carries a colon, which would shift
        // the fields of the message that the receiver splits.
        HttpStatusCode[] answers =
        [
            await Speak(ann, "nobody"), await Speak(ann, toId: ""), await Speak(ann, bob.Me.UserId, seconds: "61"),
            await Speak(ann, bob.Me.UserId, seconds: "1:@host/x"), await Speak(ann, bob.Me.UserId, clip: "<html>"u8.ToArray()),
        ];
        Assert.All(answers, status => Assert.Equal(HttpStatusCode.UnprocessableEntity, status));
        Assert.Equal(ann.Me.Gold, On(ann, account => account.Info.Gold));
        Assert.DoesNotContain("PrivateMessage", await News(bob));
    }

    [Fact]
    public async Task One_of_the_townsfolk_accepts_answers_and_comes_to_the_table()
    {
        var ann = await Player();
        // The bot must be offline at first, so that the count of online friends below shows him
        // coming online.
        var bot = World.Run(() => World.Accounts.Bots.First(bot => !World.Presence.Of(bot).IsOnline));
        await ann.Ask<bool>($"/friend/SendInvite/{bot.Id}");
        Pass(7);
        Assert.Equal(bot.Id, (await ann.Expect<FriendInviteAndAccept>("FriendAccept")).UserId);
        Assert.Equal(1, await ann.Expect<int>("OnlineFriends"));

        await Write(ann, bot.Id, "hello");
        // This is the echo of her own message. Left in place, it would be taken for the bot's
        // answer.
        await ann.Expect("PrivateMessage");
        Pass(3);
        Assert.Equal(bot.Id, (await ann.Expect<SendMessageRequestTo>("PrivateMessage")).FromId);

        var stake = World.Tables.LobbyItems.Single(game => game.Mode == PokerMode.Holdem).Stakes[0].Stake;
        await ann.Call("CreateTable", new HyperRoom { Mode = PokerMode.Holdem, Stake = stake, MaxPlayer = -1, AccessType = RoomAccessType.Invite });
        await ann.Call("Ps", new SubPlayer { Enable = true });
        Assert.True(await ann.Call<bool>("GameInvite", bot.Id));
        Pass(5);
        Assert.Equal(bot.Id, (await ann.Expect<SitJoinedInfo>("SitJoined")).PlayerInfo.Id);
        // The friend's state names Ann as owner, so he came to her table and not to another.
        Assert.Equal(ann.Me.UserId, (await ann.Expect<PlayerState>("FriendState")).State.Room!.OwnerUserId);
    }

    [Fact]
    public async Task A_friend_tells_the_password_of_his_table_and_nobody_else_comes_in()
    {
        var ann = await Player();
        Server.Command("friends 1");
        Server.Command("lockedtable");
        // The password is the last word of the message, after the sentence around it.
        var word = (await ann.Expect<SendMessageRequestTo>("PrivateMessage")).Data.Split(' ')[^1];
        // The friend may have a standing table, too; the one just opened comes last.
        var table = World.Run(() => World.Tables.All.Last(table =>
            table.Info.IsSecure && World.Friends.AreFriends(table.Ownership!.Owner, World.Accounts.Find(ann.Me.UserId)!)));
        await ann.Call("JoinRoom", table.Info.RoomId, "wrong");
        Assert.Equal(ErrorMessageCode.IncorrectPassword, (await ann.Expect<ErrorInfo>("JoinKo")).ErrorMessageCode);

        await Write(ann, table.Ownership!.Owner.Id, "What was the password of your table?");
        // Takes the echo of the question, so that the next message is the answer.
        await ann.Expect("PrivateMessage");
        Pass(3);
        Assert.EndsWith(word, (await ann.Expect<SendMessageRequestTo>("PrivateMessage")).Data);
        // Blanks around the password are ignored.
        await ann.Call("JoinRoom", table.Info.RoomId, $" {word} ");
        Assert.Equal(table.Info.RoomId, (await ann.Expect<TableState>("JoinOk")).RoomInfo.RoomId);
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task A_friend_who_is_online_has_time_to_take_the_last_seat_of_a_tournament(bool isOnline)
    {
        var (ann, bob) = await TwoFriends();
        // Ending the session leaves the friendship as it is. Bob is merely offline, so nobody
        // needs to be waited for.
        if (!isOnline) World.Run(() => World.Sessions.End(World.Accounts.Find(bob.Me.UserId)!.Session!));
        var level = World.Tables.LobbyItems.Single(game => game.Mode == PokerMode.SitNGo).Stakes[0];
        var table = World.Run(() => World.Tables.OpenExtra(PokerMode.SitNGo, level, 5, bots: 2));
        await ann.Call("JoinRoom", table.Info.RoomId, null);
        // Which seats the two bots took is not known, so she tries all five.
        for (var sitNo = 0; sitNo < 5; sitNo++) await ann.Call("Sit", new SitBuyInSettings { SitNo = sitNo });
        for (var second = 0; second < 15; second++) Pass(1);
        // After 15 seconds the tournament runs only if the friend is offline. With him online it
        // is still waiting.
        Assert.Equal(!isOnline, table.Tournament!.IsRunning);
        // The wait has an end: after 25 seconds in all it runs even though Bob never came.
        for (var second = 0; second < 10; second++) Pass(1);
        Assert.True(table.Tournament.IsRunning);
    }

    [Theory, InlineData(5), InlineData(3)]
    public async Task Two_friends_who_ask_for_a_tournament_get_the_same(int size)
    {
        var (ann, bob) = await TwoFriends();
        var stake = World.Tables.LobbyItems.Single(game => game.Mode == PokerMode.SitNGo).Stakes[0].Stake;
        var wish = new HyperRoom { Mode = PokerMode.SitNGo, Stake = stake, MaxPlayer = size };
        await ann.Call("HyperJoin", wish);
        // Fifteen seconds later the first table must still have room for Bob, or he would be sent
        // to a new one.
        Pass(15);
        await bob.Call("HyperJoin", wish);
        Assert.Equal((await ann.Expect<TableState>("JoinOk")).RoomInfo.RoomId, (await bob.Expect<TableState>("JoinOk")).RoomInfo.RoomId);
    }

    [Fact]
    public async Task A_locked_tournament_is_left_to_its_guests_for_a_minute()
    {
        var ann = await Player();
        var stake = World.Tables.LobbyItems.Single(game => game.Mode == PokerMode.SitNGo).Stakes[0].Stake;
        await ann.Call("CreateTable", new HyperRoom { Mode = PokerMode.SitNGo, Stake = stake, MaxPlayer = 3, AccessType = RoomAccessType.Invite });
        await ann.Call("Sit", new SitBuyInSettings { SitNo = 0 });
        // Ann's table is the only one with a visitor, so Single finds it without its id.
        var table = World.Tables.Visited.Single();
        // After 55 seconds she is still alone. The steps are single seconds, so whatever is due in
        // between runs at its own time.
        for (var second = 0; second < 55; second++) Pass(1);
        Assert.Single(table.Seats);
        for (var second = 0; second < 15; second++) Pass(1);
        // After 70 seconds in all the empty seats have been filled and play has begun, without any
        // guest.
        Assert.True(table.Tournament!.IsRunning);
    }

    [Fact]
    public async Task A_full_list_of_friends_takes_no_more()
    {
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        // The invitation has to be sent while both lists still have room. The command then fills
        // the list of Bob, who signed in last.
        await ann.Ask<bool>($"/friend/SendInvite/{bob.Me.UserId}");
        Server.Command("friends 100");
        Assert.Equal(FriendResponseStatus.Limit, (await bob.Ask<FriendApiResponse>($"/friend/AcceptInvite/{ann.Me.UserId}")).Success);

        // A VIP level raises the limit. The same invitation then succeeds, so the refusal has not
        // used it up.
        On(bob, account => account.Info.VipInfo.VipLevel = 1);
        Assert.Equal(FriendResponseStatus.Success, (await bob.Ask<FriendApiResponse>($"/friend/AcceptInvite/{ann.Me.UserId}")).Success);
    }
}
