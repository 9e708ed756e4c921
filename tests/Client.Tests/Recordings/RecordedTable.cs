/*
 * Sets up a server world on stepped time, seats a fixed company with a forced deck, and captures
 * the messages that the server pushes to one viewer. Record joins the table, then alternates
 * between emptying the viewer's outbox and stepping the clock until the closing message arrives,
 * and writes the result as one line per push. Its callback sees each push as it comes and
 * schedules the players' moves on the same clock. Join may be called during a round, which throws
 * away what was captured so far and starts the times from zero.
 */
using System.Runtime.CompilerServices;
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>A table of the local server with a stacked deck, and all that it tells one viewer.</summary>
sealed class RecordedTable : IDisposable
{
    static readonly (string Name, string Flag)[] People =
    [
        ("Isabella", "BR"), ("Big Tom", "US"), ("Yuki", "JP"), ("Bartholomew van der Berg", "NL"), ("Priya", "IN"), ("Otto", "DE"),
        ("ليلى الخطيب", "AE"), ("Dmitri", "GR"), ("Lola", "ES"),
    ];

    readonly World _world;
    readonly List<RecordedPush> _pushes = [];
    /// <summary>
    /// Clock time of the last Join. It stays 0 through the joins made before the clock is first
    /// stepped, which is what HasRejoined relies on.
    /// </summary>
    double _start;

    /// <param name="holes">By seat, the viewer's first; then the dealer's, where he has hole cards.</param>
    public RecordedTable(PokerMode mode, int seats, string board, string holes, bool isWatching = false)
    {
        Clock.Reset(new(2026, 3, 10, 20, 0, 0, DateTimeKind.Utc));
        _world = new(new() { Time = new SteppedTime() });
        Viewer = _world.Accounts.Create();
        if (mode.IsDealerTable() && mode != PokerMode.BlackJack) Viewer.Settings.Jackpot = mode == PokerMode.HighCardFlush;
        // No bots are asked for, so the seats stay free for the players placed below.
        Table = _world.Tables.OpenExtra(mode, _world.Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[isWatching ? 7 : 0], seats, bots: 0);
        _world.Sessions.Open(Viewer);
        Join();
        // When only watching, the viewer gets no seat and five bots take the even seats 0 to 8.
        for (var sitNo = 0; sitNo < (isWatching ? 5 : seats); sitNo++)
        {
            var player = sitNo == 0 && !isWatching ? Viewer : _world.Accounts.Bots[7 * sitNo];
            // Gives stacks of different sizes, from four to ten tenths of the largest buy-in: seat
            // 0 gets seven tenths, seat 1 five and seat 2 ten.
            var chips = Table.Info.MaxBuy / 10 * (4 + (5 * sitNo + 3) % 7);
            (player.Info.Username, player.Info.Flag, player.Info.Chip) = (People[sitNo].Name, People[sitNo].Flag, 12 * Table.Info.MaxBuy);
            player.Info.PictureUrl = $"avatar_{3 + 6 * sitNo}"; // the others come from the server
            Assert.Null(Table.Sit(player, isWatching ? 2 * sitNo : sitNo, chips));
        }
        Table.Bots.Keep(Table.Seats.Count(seat => seat.Account.IsBot));
        Table.Dealer.Deck.ForcedBoard = board.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A list beyond the last seat belongs to the dealer: with 3 seats the fourth list, at
        // index 3, goes to DealerSeat. Empty strings for board or holes force no cards.
        foreach (var (sitNo, cards) in holes.Split(',', StringSplitOptions.RemoveEmptyEntries).Index())
            Table.Dealer.Deck.ForcedHoles[sitNo < seats ? sitNo : FairDeck.DealerSeat] = cards.Split(' ');
    }

    public Account Viewer { get; }
    public GameTable Table { get; }
    public bool HasRejoined => _start > 0;

    /// <summary>The recording begins anew, with the table as it is now.</summary>
    public void Join()
    {
        // Messages left from before must be gone before the table is joined, or they would open
        // the new recording.
        while (Viewer.Session!.Outbox.TryRead(out _)) { }
        _pushes.Clear();
        _start = Clock.Now;
        _world.Tables.Join(Viewer, Table.Info.RoomId, null);
    }

    /// <summary>Plays one round and writes it down.</summary>
    public void Record(string name, Action<RecordedPush> answer)
    {
        Join();
        // The step comes after each emptying of the outbox, so a push is stamped to within 0.05
        // seconds. A tournament ends with a message of its own.
        for (var last = Table.Info.IsTournament ? "OverArena" : "Clear"; !_pushes.Exists(push => push.Name == last); Clock.Step(0.05))
        {
            while (Viewer.Session!.Outbox.TryRead(out var push))
            {
                _pushes.Add(new(Clock.Now - _start, push.Name, push.Argument));
                answer(_pushes[^1]);
            }
            // Turns a round that waits for a move nobody makes into a failure instead of an
            // endless loop.
            Assert.True(Clock.Now < 300, "The round does not end.");
        }
        // Whatever precedes the first CurrentUserInfo is left out, so a recording begins with that
        // message.
        File.WriteAllLines(PathOf(name), _pushes.SkipWhile(push => push.Name != "CurrentUserInfo").Select(push => $"{push}"));
    }

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The path is that of this source file, filled in at compile time, so the recordings land in
    /// the source tree and not in the build output.
    /// </summary>
    static string PathOf(string name, [CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Client/Table/Replay/Hands", name + ".jsonl");
}
