/*
 * Gives the social tests their shared steps: befriending two players, writing, sending a voice
 * clip, collecting pushes and taking a seat. The steps go through TestClient as a player's would,
 * while On and News reach into the world through World.Run. Time stands still unless a test moves
 * it, so Pass has to be called before delayed pushes can be expected.
 */
using System.Net;

namespace Vell.Server.Tests;

/// <summary>What the tests of friends, chat and inbox share.</summary>
public abstract class SocialTest : ServerTest
{
    private protected static readonly byte[] Clip = [0xFF, 0xFB, 1, 2, 3];

    /// <summary>
    /// Looks the account up afresh by id on every call, so it also works after a change of state.
    /// The function may write as well as read.
    /// </summary>
    private protected T On<T>(TestClient player, Func<Account, T> read) => World.Run(() => read(World.Accounts.Find(player.Me.UserId)!));

    private protected async Task<(TestClient, TestClient)> TwoFriends()
    {
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        await ann.Ask<bool>($"/friend/SendInvite/{bob.Me.UserId}");
        Assert.Equal(ann.Me.UserId, (await bob.Expect<FriendInviteAndAccept>("FriendInvite")).UserId);
        Assert.Equal(FriendResponseStatus.Success, (await bob.Ask<FriendApiResponse>($"/friend/AcceptInvite/{ann.Me.UserId}")).Success);
        Assert.Equal(bob.Me.UserId, (await ann.Expect<FriendInviteAndAccept>("FriendAccept")).UserId);
        // Both sides have read their notices by now. This lets through what is told a moment
        // later.
        Pass(0);
        return (ann, bob);
    }

    /// <summary>And a moment more, for what is told once a step is over.</summary>
    private protected void Pass(double seconds)
    {
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Time.Advance(TimeSpan.FromMilliseconds(1));
    }

    private protected static Task<int> Write(TestClient from, string toId, string text) =>
        from.Call<int>("PrivateMessage", new SendMessageRequestFrom { ToId = toId, Data = text });

    /// <summary>
    /// The clip goes as multipart form data set after signing, so the signature covers the path,
    /// token and stamp but not the form.
    /// </summary>
    private protected static Task<HttpStatusCode> Speak(TestClient from, string toId, string seconds = "4", byte[]? clip = null)
    {
        var request = from.Signed("/chat/privateMessage");
        request.Method = HttpMethod.Post;
        request.Content = new MultipartFormDataContent
        {
            { new ByteArrayContent(clip ?? Clip), "test", "sound.mp3" },
            { new StringContent(toId), "toId" },
            { new StringContent("2"), "type" },
            { new StringContent(seconds), "data" },
        };
        return from.StatusOf(request);
    }

    /// <summary>The names of all that was pushed to the player and not read yet.</summary>
    private protected Task<List<string>> News(TestClient player)
    {
        Pass(0);
        // The mark is pushed last and ends the reading, so no waiting is needed. It is itself the
        // last name in the list.
        World.Run(() => World.Accounts.Find(player.Me.UserId)!.Push("Mark"));
        return player.Names("Mark");
    }

    private protected static async Task<int> SitDown(TestClient player)
    {
        var tables = await player.Call<List<RoomItemInfo>>("GetRoomList", PokerMode.Holdem, null, null);
        // The lowest buy-in wins, then the most free seats: 2 of 9 filled gives -7 and comes
        // before 5 of 9 with -4.
        var table = tables.MinBy(table => (table.MinBuy, table.SitsFilled - table.MaxPlayers))!;
        await player.Call("JoinRoom", table.RoomId, null);
        // Asks for every seat in turn, as some may be taken, and goes on after one was given.
        for (var sitNo = 0; sitNo < table.MaxPlayers; sitNo++) await player.Call("Sit", new SitBuyInSettings { SitNo = sitNo });
        return table.RoomId;
    }
}
