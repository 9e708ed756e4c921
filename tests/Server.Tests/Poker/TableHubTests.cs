/*
 * Plays through the hub as a client would: calls go out by name, answers are awaited as messages,
 * and the server's own state is looked up only to compare. The tests cover an ordinary visit, the
 * rights of a table's owner, senseless arguments, and crashes in the middle of a round. The crash
 * tests note what the player owns before any buy-in, bring chips into play, call Crash and log in
 * again, so the balance must be whole from stored data alone. The clock moves only when a test
 * advances it.
 */
namespace Vell.Server.Tests;

public sealed class TableHubTests : ServerTest
{
    /// <summary>
    /// The crash tests depend on this: balances, table numbers and passwords are read back after
    /// Crash.
    /// </summary>
    protected override bool IsSaved => true;

    /// <summary>
    /// Each read builds a new object, so a test that wants to change the wish has to keep it in a
    /// variable first.
    /// </summary>
    HyperRoom LowestHoldem => new() { Stake = World.Tables.LobbyItems[0].Stakes[0].Stake };

    [Fact]
    public async Task A_player_lists_joins_plays_and_leaves()
    {
        var client = await Player();
        var listed = (await client.Call<RoomItemInfo[]>("GetRoomList", PokerMode.Holdem, null, null))[0];
        await client.Call("RoomInfo", listed.RoomId);
        Assert.Equal(listed.SitsFilled, (await client.Expect<RoomInfoSits[]>("RoomInfo")).Length);
        // No table has been joined yet, so this action has nothing to act on; the calls after it
        // must still be answered.
        await client.Call("PlayerAction", ActionType.Raise, 1);
        await client.Call("JoinRoom", -1, "");
        Assert.Equal(ErrorMessageCode.RoomNotFound, (await client.Expect<ErrorInfo>("JoinKo")).ErrorMessageCode);

        await client.Call("HyperJoin", LowestHoldem);
        Assert.Equal(["JoinOk", "SitJoined"], await client.Names("SitJoined"));
        // HyperJoin has already given the player a seat, which is why asking for another one is
        // refused.
        await client.Call("Sit", new SitBuyInSettings { SitNo = 0 });
        Assert.Equal(ErrorMessageCode.YouAreAlreadySitting, (await client.Expect<ErrorInfo>("SitKo")).ErrorMessageCode);
        // The target -2 is accepted here, while -1, 9 and the extremes of int are refused in the
        // test of senseless arguments.
        Assert.True(await client.Call<bool>("RoomGift", RoomGiftType.Drink, 101, -2));
        Assert.False(await client.Call<bool>("SetTopOff", true));

        var account = World.Accounts.Find(client.Me.UserId)!;
        // Calls once a second, in turn or not, until the tally shows a played hand. Only then is
        // there an UpdateChips to compare with the account.
        while (account.Played.TimePlayedProfitBigPotBigJackRefBonus[1] == 0)
        {
            Time.Advance(TimeSpan.FromSeconds(1));
            await client.Call("PlayerAction", ActionType.Call, 0);
        }
        var sitNo = World.Tables.SeatOf(account);
        Assert.Equal(account.Info.Chip, (await client.Expect<UpdateChipsInfo[]>("UpdateChips")).Single(result => result.SitNo == sitNo).ChipAmount);
        await client.Call("ToLobby");
        await client.Expect("JoinLobby");
        Assert.Null(World.Tables.TableOf(account));
    }

    [Fact]
    public async Task A_crash_in_mid_hand_gives_the_bets_back_and_keeps_a_players_table()
    {
        var client = await Player();
        var (owned, wish) = (client.Me.Chip, LowestHoldem);
        (wish.AccessType, wish.Password) = (RoomAccessType.Private, "sesame");
        await client.Call("CreateTable", wish);
        var roomId = (await client.Expect<TableState>("JoinOk")).RoomInfo.RoomId;
        Assert.False(await client.Call<bool>("SetAutoClose", false));
        await client.Call("Sit", new SitBuyInSettings { SitNo = 0 });
        Assert.Equal("Done.", World.Run(() => World.Commands.Run("bots 2")));
        // Without a hand the bet is null, and null is not above 1,000,000 either, so the loop also
        // waits for the deal. It ends with more than a million of the player's chips in the
        // middle, the state that the crash must hit.
        while (World.Tables.Find(roomId)!.SeatAt(0)!.InHand?.Bet is not > 1_000_000)
        {
            Time.Advance(TimeSpan.FromSeconds(0.5));
            await client.Call("PlayerAction", ActionType.Raise, long.MaxValue);
        }

        await Crash();
        Assert.Equal(owned, (await Player()).Me.Chip);
        // The second device proves that the table came back under its old number and with its
        // password: the wrong word gives JoinKo, the right one JoinOk.
        var guest = await Player("another device");
        await guest.Call("JoinRoom", roomId, "wrong");
        await guest.Call("JoinRoom", roomId, "sesame");
        Assert.Equal(["JoinKo", "JoinOk"], await guest.Names("JoinOk"));
    }

    [Fact]
    public async Task A_crash_in_a_round_against_the_house_gives_the_bets_back_and_keeps_every_tables_number()
    {
        var client = await Player();
        var (owned, game) = (client.Me.Chip, World.Tables.LobbyItems.Find(game => game.Mode == PokerMode.CasinoHoldem)!);
        await client.Call("HyperJoin", new HyperRoom { Mode = game.Mode, Stake = game.Stakes[0].Stake });
        Time.Advance(TimeSpan.FromSeconds(1.6));
        // Neither the empty bet nor a poker action at a dealer table may stake anything, or the
        // balance checked below would be off.
        await client.Call("Bet", (object?)null);
        await client.Call("PlayerAction", ActionType.Raise, 1);
        await client.Call("Bet", (object)new long[] { 3, 0, 0 });
        await client.Call("Ready");
        // Ten short steps instead of one long one, so that a timer started by an earlier one can
        // still come due within the ten seconds.
        for (var second = 0; second < 10; second++) Time.Advance(TimeSpan.FromSeconds(1));
        await client.Call("Choice", 2);
        // Three units were bet and Choice 2 adds twice as many, so 3 + 6 = 9 units are out when
        // the server goes down.
        Assert.Equal(owned - 9 * game.Stakes[0].Stake[0], World.Tables.Visited.Single().Seats.Single(seat => !seat.Account.IsBot).Balance);

        await Crash();
        Assert.Equal(owned, (await Player()).Me.Chip);
        // Stored jackpots and players' tables are known by their numbers, so the poker tables keep theirs whatever else is on offer.
        var poker = World.Tables.All.Where(table => table is { Poker: not null, Ownership: null }).ToList();
        // This pins the order as well as the numbers: exactly 1000 tables, 1001 to 2000 ascending.
        // Index 320 below is therefore table 1321, and index 440 table 1441.
        Assert.Equal(Enumerable.Range(1001, 1000), poker.Select(table => table.Info.RoomId));
        Assert.Equal((PokerMode.Holdem, PokerMode.Vell), (poker[320].Info.Mode, poker[440].Info.Mode));
    }

    [Fact]
    public async Task A_crash_in_a_tournament_costs_no_buy_in()
    {
        var client = await Player();
        var (owned, game) = (client.Me.Chip, World.Tables.LobbyItems.Find(game => game.Mode == PokerMode.SitNGo)!);
        await client.Call("HyperJoin", new HyperRoom { Mode = game.Mode, Stake = game.Stakes[0].Stake });
        // The loop below leaves only between hands and with a stack that differs from the buy-in.
        // The crash must then give back what was paid for the seat and not what lies at it.
        var seat = World.Tables.Visited.Single().Seats.Single(seat => !seat.Account.IsBot);
        while (seat.InHand is not null || seat.Chips == seat.BuyIn) Time.Advance(TimeSpan.FromSeconds(0.5));

        await Crash();
        Assert.Equal(owned, (await Player()).Me.Chip);
    }

    [Fact]
    public async Task Only_the_owner_locks_a_table_and_only_a_VIP_keeps_it_for_VIPs()
    {
        var (owner, guest) = (await Player(), await Player("another device"));
        await owner.Call("CreateTable", LowestHoldem);
        var table = World.Tables.Visited.Single();
        await guest.Call("JoinRoom", table.Info.RoomId, null);
        // This call and the owner's next two must change nothing. Had one gone through, the guest
        // would have been told of Invite, Vip or 99 before hearing of Private.
        await guest.Call("SetAccessType", RoomAccessType.Invite, "");
        await owner.Call("SetAccessType", RoomAccessType.Vip, "");
        await owner.Call("SetAccessType", 99, "");
        await owner.Call("SetAccessType", RoomAccessType.Private, null);
        await owner.Call("SetAccessType", RoomAccessType.Private, "sesame");
        Assert.Equal(RoomAccessType.Private, await guest.Expect<RoomAccessType>("ChangeAccessType"));
        Assert.Equal((false, true), (await guest.Call<bool>("SetSpectorOff", true), await owner.Call<bool>("SetSpectorOff", true)));
    }

    [Fact]
    public async Task Senseless_arguments_move_no_chips_and_every_join_is_answered()
    {
        var client = await Player();
        await client.Call("HyperJoin", (object?)null);
        await client.Call("CreateTable", new { });
        await client.Call("JoinRoom", int.MaxValue, null);
        await client.Call("JoinRoom", World.Tables.All.First().Info.RoomId, null);
        // Four calls, four answers in the same order: a join that fails must say so, since the
        // client is waiting for a reply.
        Assert.Equal(["HyperJoinError", "CreateKo", "JoinKo", "JoinOk"], await client.Names("JoinOk"));

        var (account, table) = (World.Accounts.Find(client.Me.UserId)!, World.Tables.Visited.Single());
        // JoinRoom only lets the player in to watch, so a seat is still needed. Seats run from 0
        // to 8, which makes 9 the first number out of range in the loop below.
        var free = Enumerable.Range(0, 9).First(sitNo => table.SeatAt(sitNo) is null);
        await client.Call("Sit", (object?)null);
        await client.Call("Sit", new SitBuyInSettings { SitNo = int.MaxValue });
        // The seat is valid and only the amount is senseless: the player is seated all the same,
        // with the table's least buy-in, as the last assertion shows.
        await client.Call("Sit", new SitBuyInSettings { SitNo = free, Chip = long.MinValue });
        Assert.Equal(["SitKo", "SitKo", "SitJoined"], await client.Names("SitJoined"));
        foreach (var target in (int[])[int.MinValue, -1, 9, int.MaxValue])
        {
            await client.Call("SendChips", target);
            Assert.False(await client.Call<bool>("RoomGift", RoomGiftType.Drink, 101, target));
        }
        // By now this is the player's own seat, so the chips would go from the player to the same
        // player.
        await client.Call("SendChips", free);
        await client.Call("VoteKick", (object?)null);
        await client.Call("KickChoice", 99);
        await client.Call("PublicMessage", (object?)null);
        Assert.False(await client.Call<bool>("GameInvite", (object?)null));
        Assert.Equal((table.Info.MinBuy, client.Me.Chip, client.Me.Gold), (table.SeatOf(account)!.Chips, account.Info.Chip, account.Info.Gold));
    }
}
