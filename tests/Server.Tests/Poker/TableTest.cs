using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

/// <summary>A world without a network, on a clock that the test steps, and the people in it.</summary>
public abstract class TableTest : IDisposable
{
    protected const long SmallBlind = 100_000, BigBlind = 2 * SmallBlind, Rich = 500_000_000;

    readonly List<TableWatcher> _people = [];
    readonly List<string> _faults = [];

    protected TableTest() => World = new(new() { Time = Time, Log = _faults.Add }) { Switches = { AreTasksPaused = true } };

    protected FakeTimeProvider Time { get; } = new(new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero));

    private protected World World { get; }
    private protected Tables Tables => World.Tables;

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <param name="level">By default too high to rise, and be paid for it, during a test.</param>
    private protected TableWatcher Person(int level = 500)
    {
        var person = new TableWatcher(World);
        person.Account.Info.LevelInfo.Level = level;
        person.Account.Info.Chip = Rich;
        person.Connect();
        _people.Add(person);
        person.Listen();
        return person;
    }

    protected HyperRoom Wish(PokerMode mode = PokerMode.Holdem, int seats = -1, RoomAccessType access = RoomAccessType.Public) => new()
    {
        Mode = mode,
        Stake = Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[0].Stake,
        MaxPlayer = seats,
        AccessType = access,
        Password = "sesame",
    };

    /// <summary>People alone at a private table, in seats 0, 1, ...; the first owns it and has the first button.</summary>
    private protected TableWatcher[] AmongThemselves(PokerMode mode, params long[] buyIns)
    {
        TableWatcher[] players = [.. buyIns.Select(_ => Person())];
        Assert.Null(Tables.Create(players[0].Account, Wish(mode, access: RoomAccessType.Private)));
        return Seat(players, players[0].Table!, buyIns);
    }

    /// <summary>The same at a table of the house.</summary>
    private protected TableWatcher[] AtTheHouse(PokerMode mode, params long[] buyIns)
    {
        var table = Tables.OpenExtra(mode, Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[0], buyIns.Length, bots: 0);
        return Seat([.. buyIns.Select(_ => Person())], table, buyIns);
    }

    TableWatcher[] Seat(TableWatcher[] players, GameTable table, long[] buyIns)
    {
        foreach (var (sitNo, player) in players.Index())
        {
            if (player.Table != table) Assert.Null(Tables.Join(player.Account, table.Info.RoomId, "sesame"));
            Assert.Null(table.Sit(player.Account, sitNo, buyIns[sitNo]));
        }
        return players;
    }

    /// <summary>From now on this person is one of the townsfolk. Nobody else comes, and none of them leaves.</summary>
    private protected static void MakeTownsman(TableWatcher person)
    {
        person.Account.IsBot = true;
        person.Table!.Bots.Keep(person.Table.Seats.Count(seat => seat.Account.IsBot));
    }

    private protected void Force(TableWatcher at, string board, params string[] holesBySeat)
    {
        _people.ForEach(person => person.IsDeckForced = true);
        at.Table!.Dealer.Deck.ForcedBoard = board.Split(' ');
        foreach (var (sitNo, holes) in holesBySeat.Index()) at.Table.Dealer.Deck.ForcedHoles[sitNo] = holes.Split(' ');
    }

    protected void Step(double seconds = 0.5)
    {
        _people.ForEach(person => person.Listen());
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Assert.True(_faults.Count == 0, _faults.FirstOrDefault());
        _people.ForEach(person => person.Listen());
    }

    /// <param name="play">What people do in their turn; by default they let the time run out.</param>
    private protected void Until(Func<bool> isDone, Action<TableWatcher>? play = null)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < 50_000, "It did not happen.");
            if (_people.Find(person => person.Offer is not null || person.Window is not null) is { } inTurn) play?.Invoke(inTurn);
            Step();
        }
    }

    private protected void UntilNext(TableWatcher person, string name, Action<TableWatcher>? play = null)
    {
        var heard = person.Heard.Count;
        Until(() => person.Heard.Skip(heard).Any(push => push.Name == name), play);
    }

    private protected static void Call(TableWatcher person) => person.Act(ActionType.Call);

    private protected static void Shove(TableWatcher person) => person.Act(ActionType.Raise, long.MaxValue);
}
