/*
 * Drives the world through the text commands of its console and checks what people at the tables
 * then hear as messages. A command is run directly, but its effect on a player shows only once
 * Step or UntilNext has moved the clock and let the watchers empty their outboxes. So each test
 * seats somebody first, runs a line, steps, and then reads the messages kept by the watcher.
 */
namespace Vell.Server.Tests;

public class TableCommandTests : TableTest
{
    [Fact]
    public void The_console_brings_about_a_jackpot_a_board_and_a_kick()
    {
        var player = Person();
        Assert.StartsWith("The player is at no table.", World.Commands.Run("board As"));
        (player.Account.Settings.Jackpot, player.IsDeckForced) = (true, true);
        Tables.QuickJoin(player.Account, Wish());
        Assert.StartsWith("\"Xs\" is not in", World.Commands.Run("board Xs"));

        World.Commands.Run("bots 1");
        World.Commands.Run("jackpot");
        // The player has to call along: by default Until lets the time of a turn run out.
        UntilNext(player, "Clear", Call);
        Assert.Equal([player.SitNo], player.Last<JackpotWinnerInfo>("JackPotWinner").Sits);

        World.Commands.Run("board as,KD 7h");
        World.Commands.Run("holes Ah Ad");
        // The command took "as" and "KD" in mixed case and with mixed separators; the deck holds
        // them in one spelling.
        Assert.Equal(["As", "Kd", "7h"], player.Table!.Dealer.Deck.ForcedBoard);
        UntilNext(player, "DealHoles");
        Assert.Equal("Ah,Ad", player.Last<DealHolesInfo>("DealHoles").Cards);

        World.Commands.Run("votekick");
        UntilNext(player, "JoinLobby", Call);
        Assert.InRange(Use.Cast<long>(player.Last<ErrorInfo>("Kicked").Data), 400, 600);
    }

    [Fact]
    public void Who_comes_back_from_a_table_hears_how_many_play_now()
    {
        var player = Person();
        var before = Players(Tables.CountedLobbyItems());
        Tables.QuickJoin(player.Account, Wish());
        Time.Advance(TimeSpan.FromMinutes(20));
        Tables.SendToLobby(player.Account);
        Step();
        // Arrays are compared entry by entry, one sum of players per mode, so a single changed
        // mode is enough.
        Assert.NotEqual(before, Players(player.Last<List<GameMode>>("GameModesChanged")));

        static int[] Players(List<GameMode> games) => [.. games.Select(game => game.Stakes.Sum(level => level.Players))];
    }

    [Fact]
    public void A_closed_mode_tells_its_tables_and_takes_nobody_in()
    {
        var player = Person();
        Tables.QuickJoin(player.Account, Wish());
        World.Commands.Run("manytables Holdem 3000");
        Assert.True(Tables.List(PokerMode.Holdem, null).Count > 3000);

        World.Commands.Run("closemode Holdem");
        Step();
        var holdem = player.Last<GameMode[]>("GameModesChanged").Single(game => game.Mode == PokerMode.Holdem);
        // Single demands that the closed mode stays in the list, marked as not enabled, and the
        // count that its closing is told just once.
        Assert.Equal((1, false), (player.Count("GameModesClosed"), holdem.IsEnable));
        Assert.Equal(ErrorMessageCode.RoomDisable, Tables.QuickJoin(player.Account, Wish())?.ErrorMessageCode);
        Assert.Empty(Tables.List(PokerMode.Holdem, null));
    }

    [Theory]
    [InlineData("bigwin 3b", "SpecialWinnerNotif")]
    [InlineData("lottery", "LotteryWinnerNotif")]
    [InlineData("albumpack", "WinAlbumPack")]
    [InlineData("eventpoint 100", "EventPoint")]
    public void News_is_shown_and_pays_nothing(string line, string message)
    {
        var player = Person();
        Assert.Equal("Done.", World.Commands.Run(line));
        Step();
        // The news must be the last message of the step, and the chips still the 500,000,000 that
        // Person handed out.
        Assert.Equal((message, Rich), (player.Heard[^1].Name, player.Account.Info.Chip));
    }
}
