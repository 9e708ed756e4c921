/*
 * Makes saving go wrong in different ways and checks what the player owns afterwards: a step that
 * throws, a crash, a restart, a disk that refuses writes, and a world file that is spoiled, newer
 * or in use. Most tests sign in a TestClient, open a private table with a forced deal through
 * Winning or SitToWin, and let PlayUntil act and move the clock until a condition holds. Me, Table
 * and Seat look their objects up at every use, so they stay right when Crash or Restart brings up
 * another world. Execute writes to the world file directly, and each caller disposes the server
 * first.
 */
using System.Net;
using Microsoft.Data.Sqlite;

namespace Vell.Server.Tests;

/// <summary>What becomes of the chips when a step, the disk, the file or the whole server fails.</summary>
public sealed class BooksTests : ServerTest
{
    const long SmallBlind = 100_000;

    /// <summary>
    /// Crash and Restart can only bring back what was written, so the world of these tests has to
    /// live in a file.
    /// </summary>
    protected override bool IsSaved => true;

    string WorldFile => Path.Combine(Folder, "world.db");
    /// <summary>
    /// Single throws unless exactly one account is no bot, so a test here can have only one human
    /// player. In the first test this also catches an account left behind by the failed step.
    /// </summary>
    Account Me => World.Accounts.All.Single(account => !account.IsBot);
    GameTable Table => World.Tables.TableOf(Me)!;
    TableSeat Seat => Table.SeatOf(Me)!;

    [Fact]
    public async Task A_step_that_fails_leaves_nothing_in_memory_on_disk_in_the_outbox_or_in_the_diary()
    {
        var client = await Player();
        // The whole account is kept as text, so one comparison covers chips, gold and every state
        // that hangs on it.
        var before = Json.WriteWhole(Me);
        Assert.Throws<InvalidOperationException>(() => World.Run(() =>
        {
            // Each statement up to the throw touches another kind of thing that has to be undone:
            // the account, its state, a state of the world, a row in the database, a timer, a
            // message and a new account.
            World.Cashier.Charge(Me, chips: 5, gold: 1);
            Me.State<BingoPlayer>().FreeDue = 1;
            World.State<SkippedTime>().Seconds = 1;
            World.Database.Append("note", "half");
            World.After(TimeSpan.FromSeconds(1), () => World.Cashier.Pay(Me, 7));
            Me.Push("Half");
            World.Accounts.Create();
            throw new InvalidOperationException();
        }));
        // The timer was set for one second. Had it outlived the failed step, it would fire within
        // these two and the 7 chips would show in the comparison below.
        Time.Advance(TimeSpan.FromSeconds(2));

        // The call makes a later message arrive, so the names received up to JoinLobby would
        // include "Half" if it had been sent.
        await client.Call("ToLobby");
        Assert.DoesNotContain("Half", await client.Names("JoinLobby"));
        Assert.Equal(before, Json.WriteWhole(Me));
        Assert.Null(World.Peek<SkippedTime>());
        // The first comparison looked at memory; after the crash the same one looks at what the
        // disk holds.
        await Crash();
        Assert.Equal(before, Json.WriteWhole(Me));
        Assert.Empty(World.Database.Read<string>("note"));
    }

    [Theory]
    [InlineData(PokerMode.BlackJack)]
    [InlineData(PokerMode.Holdem)]
    public async Task A_win_is_saved_before_it_is_shown_and_tips_from_it_create_nothing(PokerMode mode)
    {
        var client = await Winning(mode);
        await PlayUntil(client, () => Seat.Balance > client.Me.Chip);
        var won = Seat.Balance;
        // The row is read straight from the database at the first moment the win can be seen at
        // the seat, with no time passing in between.
        Assert.Equal(won, World.Database.Read<Account>("account", Me.Id)!.Info.Chip);

        // One small blind or more stays at the seat: 1,000,000 chips give 10 - 1 = 9 tips and
        // leave 100,000. The crash then shows that each tip was taken from the saved balance too.
        var tips = Seat.Chips / SmallBlind - 1;
        for (var tip = 0; tip < tips; tip++) await client.Call("DealerTip");
        await Crash();
        Assert.Equal(won - tips * SmallBlind, Me.Info.Chip);
    }

    [Theory]
    [InlineData(PokerMode.BlackJack, 0)]
    [InlineData(PokerMode.Holdem, 0)]
    [InlineData(PokerMode.Holdem, 5)]
    public async Task Whoever_must_go_to_another_server_in_mid_hand_takes_the_stakes_along_but_not_before_the_time_is_up(PokerMode mode, int secondsLeft)
    {
        var client = await Winning(mode);
        var owned = client.Me.Chip;
        await PlayUntil(client, () => Seat.Balance < owned);
        // With no seconds left the stake comes back, so the full balance is expected. With five
        // left, leaving costs what is already staked. It is read now because the seat is gone
        // after SwitchServer.
        var expected = secondsLeft == 0 ? owned : Seat.Balance;
        Server.Command($"restart {secondsLeft}");
        await client.Call("SwitchServer");
        Assert.Equal((expected, null), (Me.Info.Chip, World.Tables.TableOf(Me)));

        // The token makes the new connection the same player, who is told of the returned stake
        // only in the cases where there was one.
        var moved = NewClient();
        moved.Token = client.Token;
        await moved.Connect();
        if (secondsLeft == 0) await moved.Expect("UserMessage");
    }

    [Fact]
    public async Task A_notice_gives_stakes_back_once_and_not_long_after_its_time()
    {
        var client = await Player();
        List<bool> isGivenBack = [];
        // The first notice gives the stake back. "who" announces nothing, so the second round
        // shows that the first notice is used up. The third has a notice of its own, but leaves at
        // least 20 seconds after it.
        foreach (var (notice, secondsLate) in new[] { ("restart 0", 0), ("who", 0), ("restart 0", 20) })
        {
            // SwitchServer took the player from the table, so each round needs a new one.
            await SitToWin(client, PokerMode.Holdem);
            Server.Command(notice);
            Time.Advance(TimeSpan.FromSeconds(secondsLate));
            var owned = Me.Info.Chip;
            await PlayUntil(client, () => Seat.Balance < owned);
            await client.Call("SwitchServer");
            isGivenBack.Add(Me.Info.Chip == owned);
        }
        Assert.Equal([true, false, false], isGivenBack);
    }

    [Fact]
    public async Task What_lies_in_the_jackpots_of_a_house_table_outlasts_a_restart()
    {
        var table = World.Tables.All.First(table => table.Info.Mode == PokerMode.KingOfTable);
        (table.Record.Jackpot, table.Record.KingsJackpot) = (5, 7);
        // The record was changed directly, so Save has to run as a step of the world to get the
        // two numbers to the disk.
        World.Run(table.Save);
        await Restart();
        // The table is looked up again by its room number, since the old object still holds 5 and
        // 7 whatever was saved.
        var record = World.Tables.Find(table.Info.RoomId)!.Record;
        Assert.Equal((5, 7), (record.Jackpot, record.KingsJackpot));
    }

    [Fact]
    public async Task To_quit_in_mid_hand_is_to_fold()
    {
        var client = await Winning(PokerMode.Holdem);
        while (Seat.InHand is not { Bet: > 0 }) Time.Advance(TimeSpan.FromSeconds(0.1));
        // The loop above moves in tenths of a second to stop as soon as the blind is posted,
        // before the player has acted.
        var withoutBlind = Seat.Balance;
        await Restart();
        // Proves that the blind had really left the balance; otherwise the next line would hold
        // even if quitting cost nothing.
        Assert.True(withoutBlind < client.Me.Chip);
        Assert.Equal(withoutBlind, Me.Info.Chip);
    }

    [Fact]
    public async Task While_the_disk_fails_a_table_waits_a_purchase_is_not_made_and_the_player_is_told()
    {
        var client = await Winning(PokerMode.BlackJack);
        // No forced holes are left once the cards are dealt, so the disk fails in the middle of a
        // round whose outcome is settled.
        await PlayUntil(client, () => Table.Dealer.Deck.ForcedHoles.Count == 0);
        // SQLite then refuses every write on this connection while reads go on working.
        World.Database.File.Execute("PRAGMA query_only = ON");
        await PlayUntil(client, () => World.Database.IsBehind);
        // A minute would be ample to finish the round, yet no winners may be announced while the
        // win cannot be saved.
        for (var second = 0; second < 60; second++) Time.Advance(TimeSpan.FromSeconds(1));
        Assert.DoesNotContain("BetWinners", await client.Names("UserMessage"));

        var gold = Me.Info.Gold;
        // The same refusal reaches each caller in its own form: an exception for a hub call,
        // status 507 for a web request, a sentence for a command. Neither gold nor review may
        // change in memory.
        await Assert.ThrowsAsync<InvalidOperationException>(() => client.Call("PruchaseBingoCard", 1, Use.Sha256("")));
        Assert.Equal(HttpStatusCode.InsufficientStorage, await client.StatusOf("/user/SetReview/true"));
        Assert.Contains("cannot be saved", Server.Command("gold 1"));
        Assert.Equal((gold, false), (Me.Info.Gold, Me.HasReviewed));

        // Once writes work again, the waiting round goes on by itself, and the crash shows that
        // its win of one small blind had been saved.
        World.Database.File.Execute("PRAGMA query_only = OFF");
        for (var second = 0; second < 12; second++) Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Contains("BetWinners", await client.Names("NewRound"));
        await Crash();
        Assert.Equal(client.Me.Chip + SmallBlind, Me.Info.Chip);
    }

    [Theory]
    [InlineData(PokerMode.BlackJack)]
    [InlineData(PokerMode.Holdem)]
    public async Task A_fault_at_a_table_voids_the_round_and_the_next_is_dealt(PokerMode mode)
    {
        var client = await Winning(mode);
        // Both are taken before the bet: the balance that must come back, and the seat number to
        // find the player by in the new table state.
        var (owned, sitNo) = (client.Me.Chip, Seat.SitNo);
        await PlayUntil(client, () => Seat.Balance < owned);
        World.After(TimeSpan.Zero, () =>
        {
            // The fault comes after Involve and Book, so the step has work behind it when it
            // throws.
            Table.Involve();
            Seat.Book();
            throw new InvalidOperationException();
        });
        Time.Advance(TimeSpan.FromTicks(1));
        // RemoveAll counts and removes at once: exactly one fault was logged, and none stays in
        // the log.
        Assert.Equal(1, Log.RemoveAll(line => line.StartsWith("Fault", StringComparison.Ordinal)));

        var again = await client.Expect<TableState>("JoinOk");
        // The client must be able to add up the same sum as the server: the chips it has outside
        // the table plus those shown at its seat.
        Assert.Equal((owned, owned), (Seat.Balance, client.Me.Chip + again.Sits.Single(sit => sit.SitNo == sitNo).SitChip));
        await client.Expect("UserMessage");
        for (var second = 0; second < 15; second++) Time.Advance(TimeSpan.FromSeconds(1));
        await client.Expect("NewRound");
    }

    [Fact]
    public async Task The_first_version_of_the_world_opens_and_a_copy_of_it_stays()
    {
        // The running server holds the folder, so it has to go before the file is replaced and
        // InitializeAsync starts another on it.
        await Server.DisposeAsync();
        File.Delete(WorldFile);
        Execute(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Worlds", "version-0.sql")));
        await InitializeAsync();

        var client = await Player();
        var bingo = Me.State<BingoPlayer>();
        Assert.Equal(("Guest5760", 5_777_000_000), (client.Me.Username, client.Me.Chip));
        // World.Now counts seconds, so the free card is due in 6 * 3600 = 21,600 of them.
        Assert.Equal((BingoCardState.InProgress, "5c", World.Now + 6 * 3600), (bingo.Card.State, bingo.Card.Cards[0], bingo.FreeDue));
        Assert.Equal(Me, World.Tables.Find(2001)!.Ownership!.Owner);
        Assert.Equal(140, World.Peek<Race>("SitNGo/1")!.Racers.Single(racer => racer.UserId == Me.Id).Score.Points);
        Assert.Contains(World.Peek<RaceWinners>("SitNGo")!.Rows, row => row.UserId == Me.Id && row.WinningJackpot == 5_000_000_000);
        Assert.Empty(Log);
        Assert.True(File.Exists(Path.Combine(Folder, "world.v0.db")));
    }

    [Fact]
    public async Task What_cannot_be_read_is_set_aside_once_and_told_and_the_player_gets_in()
    {
        // This sign-in only creates the account whose saved state is spoiled below.
        var chips = (await Player()).Me.Chip;
        await Server.DisposeAsync();
        // Four things become unreadable: one state within a good account, a table cut off in
        // mid-text, a table whose list is empty, and an account whose Info is a list. The good
        // account itself must survive with its chips.
        Execute("""
            UPDATE documents SET json = json_set(json, '$.States.BingoPlayer', json('{"Card":7}')) WHERE kind = 'account';
            INSERT INTO documents VALUES ('table', '1001', '{"Info":'), ('table', '2001', '{"Info":{"i":2001,"s":[]}}'), ('account', 'x', '{"Info":[]}')
            """);
        await InitializeAsync();

        var client = await Player();
        Assert.Equal("Books/SetAside", (await client.Expect<UserMessage>("UserMessage")).MessageCode);
        await client.Ask<BonusStateResponse>("/bonus/State");
        await Restart();
        await (await Player()).Ask<BonusStateResponse>("/bonus/State");
        // Still four after the second start, so nothing was set aside or reported again.
        Assert.Equal((chips, 4), (Me.Info.Chip, Log.Count));
        // SQLite counts in 64 bits, and Assert.Equal would not take an int 4 for a boxed long.
        Assert.Equal(4L, World.Database.File.Scalar("SELECT count(*) FROM documents WHERE kind = $1", Database.UnreadableKind));
    }

    [Fact]
    public async Task A_folder_that_cannot_serve_is_named_with_its_cause_and_left_as_it_is()
    {
        Assert.Equal(DataFolderException.Causes.InUse, await CauseIn(Folder));
        // No folder can be made beneath a file, so this path can never be written to.
        Assert.Equal(DataFolderException.Causes.Unwritable, await CauseIn(Path.Combine(WorldFile, "below a file")));
        await Server.DisposeAsync();
        // SQLite leaves user_version to the application; 999 stands for a file of a later program.
        Execute("PRAGMA user_version = 999");
        Assert.Equal(DataFolderException.Causes.Newer, await CauseIn(Folder));
        // SQLite itself would take an empty file for a new database, so the server has to refuse
        // it on its own account, and leave the content as it was.
        foreach (var rest in (string[])["no database", ""])
        {
            File.WriteAllText(WorldFile, rest);
            Assert.Equal(DataFolderException.Causes.Damaged, await CauseIn(Folder));
            Assert.Equal(rest, File.ReadAllText(WorldFile));
        }

        File.Move(WorldFile, WorldFile + "-wal"); // all that is left of a world
        Assert.Equal(DataFolderException.Causes.Damaged, await CauseIn(Folder));
        // The log must neither be removed nor get a new, empty world beside it.
        Assert.Equal((false, true), (File.Exists(WorldFile), File.Exists(WorldFile + "-wal")));
        File.Delete(WorldFile + "-wal");
        Directory.CreateDirectory(WorldFile);
        Assert.Equal(DataFolderException.Causes.Damaged, await CauseIn(Folder));

        Directory.Delete(WorldFile);
        // With no world left, a leftover ".new" must not hinder the start that creates one.
        File.WriteAllText(WorldFile + ".new", "left by a start that was killed");
        await InitializeAsync();

        static async Task<DataFolderException.Causes> CauseIn(string folder)
        {
            // ThrowsAsync accepts exactly this type, so a bare file or SQLite error fails the
            // test.
            var failure = await Assert.ThrowsAsync<DataFolderException>(() => LocalServer.StartAsync(new() { DataFolder = folder }));
            Assert.Contains(folder, failure.Message);
            return failure.Cause;
        }
    }

    [Fact]
    public async Task Days_that_pass_keep_the_appointments_and_outlast_a_restart_and_a_refusal_is_for_one_request()
    {
        var (client, start, isKept) = (await Player(), World.Now, false);
        World.After(TimeSpan.FromHours(20), () => isKept = true);
        Server.Command("days 1.5");
        // The command moves the time by 36 hours; the extra tick lets the timers that have come
        // due run.
        Time.Advance(TimeSpan.FromTicks(1));
        Assert.True(isKept);

        Server.Command("refuse");
        // The same request is sent twice: the refused one returns null and the next is served.
        Assert.Null(await client.Call<BingoCard>("PruchaseBingoCard", 0, Use.Sha256("")));
        Assert.NotNull(await client.Call<BingoCard>("PruchaseBingoCard", 0, Use.Sha256("")));
        await Restart();
        Assert.Equal(start + 36 * 3600, World.Now);
    }

    /// <summary>At a private table with the whole balance, about to be dealt the best hand.</summary>
    async Task<TestClient> Winning(PokerMode mode)
    {
        var client = await Player();
        await SitToWin(client, mode);
        return client;
    }

    async Task SitToWin(TestClient client, PokerMode mode)
    {
        // The first stake of the game is used, and its third number becomes the player's chips.
        var stake = World.Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[0].Stake;
        Server.Command("level 500");
        Server.Command($"chips {stake[2]}");
        await client.Call("CreateTable", new HyperRoom { Mode = mode, Stake = stake, AccessType = RoomAccessType.Private, Password = "sesame" });
        await client.Expect("JoinOk");
        await client.Call("Sit", new SitBuyInSettings { SitNo = 0 });
        // In Holdem the player gets a royal flush in spades against one bot. In blackjack 20 meets
        // the dealer's 17, on which the dealer draws no more.
        string[] deal = mode == PokerMode.Holdem ? ["bots 1", "holes As Ks", "board Qs Js Ts 2d 7h"] : ["holes Ts Th", "dealer 9c 8c"];
        // A command that was not accepted would leave the cards to chance, so each must answer
        // "Done."
        Assert.All(deal, line => Assert.Equal("Done.", Server.Command(line)));
    }

    /// <summary>Calls in poker; bets once and stands in blackjack.</summary>
    async Task PlayUntil(TestClient client, Func<bool> isDone)
    {
        // The condition is tested before each action, so nothing is played when it already holds.
        for (var steps = 0; !isDone(); steps++)
        {
            // A thousand steps of 0.3 seconds are 300 seconds of game time, after which the test
            // fails instead of running on.
            Assert.True(steps < 1000, "It did not happen.");
            // In blackjack a balance equal to the client's chips means that no bet is in, so one
            // is made; after that Ready and Stand take turns, as only one of them fits the moment.
            if (Table.Poker is not null) await client.Call("PlayerAction", ActionType.Call, 0);
            else if (Seat.Balance == client.Me.Chip) await client.Call("Bet", (object)new long[] { 1 });
            else await client.Call(steps % 2 == 0 ? "Ready" : "Choice", steps % 2 == 0 ? [] : [(int)ActionType.BlackJackStand]);
            Time.Advance(TimeSpan.FromSeconds(0.3));
        }
    }

    void Execute(string sql)
    {
        // Without pooling the file is let go when the connection closes, so the server can open it
        // and the test can delete or move it.
        using var connection = new SqliteConnection($"Data Source={WorldFile};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    }
}
