/*
 * Plays scripted poker hands on a local server world under a stepped clock and writes what the
 * viewer's session receives to one .jsonl file per hand. Record opens a table through Open, forces
 * the cards and joins the viewer, then steps the clock. A MarkTurn push schedules an Act, which
 * takes the next letter of the script and so brings about further pushes. The loop ends when the
 * closing push of the hand or tournament has been read. The clock is reset before the world is
 * made, and the cards are forced before the stepping begins.
 */
using System.Runtime.CompilerServices;
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>
/// Makes the recordings in src/Client/Table/Replay/Hands anew from the local server's tables. It runs only when asked:
/// <c>dotnet test --project tests/Client.Tests -- --filter-class "*HandRecorder" --explicit only</c>.
/// </summary>
public class HandRecorder
{
    const double ThinkingSeconds = 0.8;

    /// <summary>
    /// Open gives entry sitNo to the player it seats in round sitNo, so nine players is the limit.
    /// </summary>
    static readonly (string Name, string Flag)[] People =
    [
        ("Isabella", "BR"), ("Big Tom", "US"), ("Yuki", "JP"), ("Bartholomew van der Berg", "NL"), ("Priya", "IN"), ("Otto", "DE"),
        ("ليلى الخطيب", "AE"), ("Dmitri", "GR"), ("Lola", "ES"),
    ];

    /// <param name="holes">By seat; the viewer has the first seat and the button.</param>
    /// <param name="moves">In turn order: call, raise, all in, fold. After them everybody calls.</param>
    [AvaloniaTheory(Explicit = true)]
    [InlineData("holdem", PokerMode.Holdem, 9, "Ah 9c Kd As 4h", "Ac Ks,9d 8d,Qh Jh,7c 2d,Ad Tc,5s 5c,8s 3h,Kh Qs,Js Ts", "fccfcfccc cccrccfff cccccr")]
    [InlineData("all-in", PokerMode.Holdem, 9, "Qh 9h 4c Ts 3h", "Ah Kh,Qs Qd,Jc Js,Ac Ad,8s 7s,Kc Jd,6h 5h,9c 9d,Td Tc", "aaaaaaaaa")]
    [InlineData("split-pot", PokerMode.Holdem, 5, "Qh Jd Tc 4s 4d", "As Kd,Ac Kh,7c 2d,9s 3h,Qs 5c", "fr")]
    [InlineData("rejoin", PokerMode.Holdem, 7, "Jh 8h 2c Ks 5h", "Ah Th,Kd Jc", "cfcfccc rcfc")]
    [InlineData("watching", PokerMode.Holdem, 9, "", "", "rfff")]
    [InlineData("omaha", PokerMode.Omaha, 7, "Kh 9h 4c 2h Js", "Ah Qh Ks 7d", "cfcfr")]
    [InlineData("joker", PokerMode.Joker, 5, "Qd Xh 7c 7s 2d", "Xs Qs", "f")]
    [InlineData("royal", PokerMode.Royal, 3, "Ah Kh Ts Td Jc", "Qs As,Kd Ks,Th Qd", "r")]
    [InlineData("turbo", PokerMode.Turbo, 5, "", "7c 2d", "ffrff")]
    [InlineData("vell", PokerMode.Vell, 7, "", "", "cfcfccc afaa")]
    [InlineData("king", PokerMode.KingOfTable, 7, "As 8d 3c Ad Jh", "Ac Ah", "rfcfc")]
    [InlineData("vell-royal", PokerMode.VellRoyal, 5, "", "", "cfcc aa")]
    [InlineData("king-omaha", PokerMode.KingOfOmaha, 7, "", "", "rfcfc")]
    [InlineData("king-royal", PokerMode.KingRoyal, 7, "", "", "rfcfc")]
    [InlineData("king-vell", PokerMode.KingVell, 7, "", "", "cfcfccc afaa")]
    [InlineData("king-vell-royal", PokerMode.KingVellRoyal, 7, "", "", "cfcfccc afaa")]
    [InlineData("sit-and-go", PokerMode.SitNGo, 3, "Kd 8s 3h 9c Kc", "Ks Kh,Ah Qd,Jc Js", "aaa")]
    public void Record(string name, PokerMode mode, int seats, string board, string holes, string moves)
    {
        Clock.Reset(new(2026, 3, 10, 20, 0, 0, DateTimeKind.Utc));
        using var world = new World(new() { Time = new SteppedTime() });
        var viewer = world.Accounts.Create();
        var table = Open(world, viewer, mode, seats, isWatching: name == "watching");
        table.Dealer.Deck.ForcedBoard = board.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The position in the list is the seat number: "Ah Th,Kd Jc" forces seats 0 and 1, and the
        // seats after them get no forced cards.
        foreach (var (sitNo, cards) in holes.Split(',', StringSplitOptions.RemoveEmptyEntries).Index()) table.Dealer.Deck.ForcedHoles[sitNo] = cards.Split(' ');

        var (pushes, script, start) = (new List<RecordedPush>(), new Queue<char>(moves.Replace(" ", "")), 0.0);
        Rejoin();
        // The closing push is looked for before each step of 0.05 seconds, so the recorded times
        // have that grain. A tournament goes on over several hands if need be, because a Clear
        // does not end it.
        for (var last = mode.IsTournaments() ? "OverArena" : "Clear"; !pushes.Exists(push => push.Name == last); Clock.Step(0.05))
        {
            while (viewer.Session!.Outbox.TryRead(out var push))
            {
                pushes.Add(new(Clock.Now - start, push.Name, push.Argument));
                if (push.Name != "MarkTurn") continue;
                var seat = table.SeatAt(push.As<int>())!;
                // In the rejoin hand the viewer's first turn on street 1 is interrupted: the new
                // join comes 6 seconds into it and the action after 9, so 3 seconds of the turn
                // are left to record. Rejoin moves start away from 0, which keeps this from
                // happening again.
                if (name == "rejoin" && start == 0 && seat.Account == viewer && table.Poker!.Hand!.Rules.Street == 1) Clock.After(6, Rejoin);
                Clock.After(seat.Account != viewer ? ThinkingSeconds : name == "rejoin" && start == 0 ? 9 : 3 * ThinkingSeconds, () => Act(seat));
            }
            Assert.True(Clock.Now < 300, "The hand does not end.");
        }
        // What came before CurrentUserInfo is dropped, so that a recording opens with that push.
        File.WriteAllLines(PathOf(name), pushes.SkipWhile(push => push.Name != "CurrentUserInfo").Select(push => $"{push}"));

        // Empties the outbox and the list before joining, so that the recording holds just what a
        // newly joined client is sent, with times counted from this moment.
        void Rejoin()
        {
            while (viewer.Session!.Outbox.TryRead(out _)) { }
            pushes.Clear();
            start = Clock.Now;
            world.Tables.Join(viewer, table.Info.RoomId, null);
        }

        void Act(TableSeat seat)
        {
            var move = script.TryDequeue(out var next) ? next : 'c';
            // A raise goes to three times the larger of the big blind and the highest bet: with a
            // big blind of 100 and a bet of 400 it is 1200, with no bet yet 300. All in is sent as
            // a raise of the largest long.
            var amount = move == 'a' ? long.MaxValue : 3 * Math.Max(table.Info.BigBlind, table.Poker!.Hand!.Rules.HighestBet);
            if (move == 'r' && seat.Account != viewer) table.Push("PublicMessage", Taunt(seat));
            table.Poker!.Act(seat, move switch { 'f' => ActionType.Fold, 'c' => ActionType.Call, _ => ActionType.Raise }, amount);
        }
    }

    /// <summary>
    /// Seats the players and returns the table with the viewer joined. A watching viewer gets no
    /// seat: five bots then take seats 0, 2, 4, 6 and 8 and leave the odd ones free.
    /// </summary>
    internal static GameTable Open(World world, Account viewer, PokerMode mode, int seats, bool isWatching)
    {
        var level = world.Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[isWatching ? 7 : 0];
        var table = world.Tables.OpenExtra(mode, level, seats, bots: 0);
        world.Sessions.Open(viewer);
        world.Tables.Join(viewer, table.Info.RoomId, null);
        for (var sitNo = 0; sitNo < (isWatching ? 5 : seats); sitNo++)
        {
            var player = sitNo == 0 && !isWatching ? viewer : world.Accounts.Bots[7 * sitNo];
            // Gives stacks of unequal size between 40% and 100% of the largest buy-in: seat 0 gets
            // 4 + 3 = 7 tenths, seat 1 gets 4 + 8 % 7 = 5 tenths, seat 2 gets 4 + 13 % 7 = 10
            // tenths.
            var chips = table.Info.MaxBuy / 10 * (4 + (5 * sitNo + 3) % 7);
            (player.Info.Username, player.Info.Flag, player.Info.Chip) = (People[sitNo].Name, People[sitNo].Flag, 12 * table.Info.MaxBuy);
            player.Info.PictureUrl = $"avatar_{3 + 6 * sitNo}"; // the others come from the server
            Assert.Null(table.Sit(player, isWatching ? 2 * sitNo : sitNo, chips));
        }
        table.Bots.Keep(table.Seats.Count(seat => seat.Account.IsBot));
        return table;
    }

    static PublicMessage Taunt(TableSeat seat) =>
        new() { SitNo = seat.SitNo, UserId = seat.Account.Id, Username = seat.Account.Info.Username, Message = "Feeling lucky 😎" };

    /// <summary>
    /// The compiler fills in the path of the calling source file, and the way up to src is counted
    /// from its folder. A caller must therefore lie as deep in the tree as this one.
    /// </summary>
    internal static string PathOf(string name, [CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Client/Table/Replay/Hands", name + ".jsonl");
}
