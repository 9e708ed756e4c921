/*
 * Plays scripted rounds at RecordedTable and has them written to files under the given names.
 * Nothing moves by itself: each of the three methods passes Record a callback that waits for the
 * push announcing a turn or a betting step, then schedules the answers on the clock with
 * Clock.After. Poker works through a string of moves, AgainstTheDealer derives the other players'
 * bets from the viewer's, and BlackJack follows a string of choices. The delays are part of the
 * result, since they set the pace of the recording.
 */
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>
/// Makes the recordings in src/Client/Table/Replay/Hands anew from the local server's tables. It runs only when asked:
/// <c>dotnet test --project tests/Client.Tests -- --filter-class "*.Recorder" --explicit only</c>.
/// </summary>
public class Recorder
{
    /// <summary>
    /// Pause before another player's move at the poker tables. The viewer takes three times as
    /// long, 2.4 seconds.
    /// </summary>
    const double ThinkingSeconds = 0.8;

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
    public void Poker(string name, PokerMode mode, int seats, string board, string holes, string moves)
    {
        // The names "watching" and "rejoin" also steer the play, so renaming those cases changes
        // what is recorded.
        using var recorded = new RecordedTable(mode, seats, board, holes, isWatching: name == "watching");
        // Spaces in the moves are there only for the reader and are dropped.
        var (table, viewer, script) = (recorded.Table, recorded.Viewer, new Queue<char>(moves.Replace(" ", "")));
        recorded.Record(name, push =>
        {
            if (push.Name != "MarkTurn") return;
            // HasRejoined turns true once Join has run with the clock moving, which ends the
            // special treatment and lets the viewer return to his usual pace.
            var (seat, willRejoin) = (table.SeatAt(push.As<int>())!, name == "rejoin" && !recorded.HasRejoined);
            // The viewer leaves his turn open, joins again after 6 seconds and acts at 9, so the
            // new recording starts in the middle of his turn. What was captured before that is
            // discarded by Join.
            if (willRejoin && seat.Account == viewer && table.Poker!.Hand!.Rules.Street == 1) Clock.After(6, recorded.Join);
            Clock.After(seat.Account != viewer ? ThinkingSeconds : willRejoin ? 9 : 3 * ThinkingSeconds, () => Act(seat));
        });

        void Act(TableSeat seat)
        {
            // A script that has run out means call, so the moves need to cover only the
            // interesting part of a hand.
            var move = script.TryDequeue(out var next) ? next : 'c';
            // A raise is three times the larger of big blind and highest bet: with a blind of 100
            // and a bet of 400 it is 1200, with no bet yet 300. All in is sent as a raise of the
            // largest possible number.
            var amount = move == 'a' ? long.MaxValue : 3 * Math.Max(table.Info.BigBlind, table.Poker!.Hand!.Rules.HighestBet);
            // The chat line is pushed before the raise itself, so it comes first in the recording.
            // The viewer's own raises have none.
            if (move == 'r' && seat.Account != viewer) table.Push("PublicMessage", Taunt(seat));
            table.Poker!.Act(seat, move switch { 'f' => ActionType.Fold, 'c' => ActionType.Call, _ => ActionType.Raise }, amount);
        }
    }

    /// <param name="bets">The viewer's, in small blinds by spot. Seat 2 always passes; the others answer with the highest bet.</param>
    /// <param name="passesAt">The step at which the viewer passes too.</param>
    [AvaloniaTheory(Explicit = true)]
    [InlineData("casino-holdem", PokerMode.CasinoHoldem, 3, "Ad 9h 4h 2h 7s", "Ah Kh,9c 8c,3s 2d,Qs Qd", new long[] { 3, 1 })]
    [InlineData("caribbean-stud", PokerMode.CaribbeanStud, 3, "Ks 8d 8c 5h 2s", "Qh Qs Jd Jc 3h,7c 7d As 9h 4c,Tc 9d 6s 4d 2h", new long[] { 5, 1 })]
    [InlineData("trio", PokerMode.Trio, 5, "Kc Qd 9s", "Jh Th 9h,As Ad 4c,7c 5d 2s,Ks 8h 3d,6s 6d 2c", new long[] { 2, 1, 1 })]
    [InlineData("caribbean-holdem", PokerMode.CaribbeanHoldem, 5, "Ks Js 5d 9s 5c", "As Ts,Kd 8h,7c 2d,Jh Jc,6d 6h,Kh 4c", new long[] { 4 })]
    [InlineData("ultimate", PokerMode.Ultimate, 3, "Qs Td 4c Qh 4s", "Qd Jd,As Kc,8c 3h,Th 9c", new long[] { 2, 0, 1 }, 1)]
    [InlineData("wild-card-stud", PokerMode.WildCardStud, 3, "Kd Kc 9s 6h 3c", "Ah Ad Xs 7c 4d,Qs Qh 8d 8c 5s,Jc 9d 6s 4h 3d", new long[] { 2, 0, 1 })]
    [InlineData("holdem-bonus", PokerMode.HoldemBonus, 3, "Qc Jd 3s 7h Ts", "As Ks,9h 9d,7c 2d,Qh 8s", new long[] { 2, 0, 0, 0, 1 }, 3)]
    [InlineData("ridem", PokerMode.Ridem, 3, "Jd 4s Jc", "Js Jh 4d,Ac Kc 9h,8s 5d 2c", new long[] { 2, 0, 0, 1, 1 }, 2)]
    [InlineData("high-card-flush", PokerMode.HighCardFlush, 3, "Th Ks Js 4s 2d 8c Jh",
        "5h 6h 7h 8h 9h Kc 3d,Ad Qd 9d 4d As 7c 2c,2s 7s 3h 5d 6d 4c 9c", new long[] { 3, 1, 1 })]
    [InlineData("holdem-357", PokerMode.Holdem357, 7, "9h 9c Kd 4s 2h Kh 9s", "", new long[] { 3, 0, 2, 1 })]
    [InlineData("holdem-bet", PokerMode.HoldemBet, 7, "Ah Qs Jh Qd 9h Qc 4h 2s 7h", "", new long[] { 1, 5, 0, 2, 0, 0, 0, 1 })]
    [InlineData("baccarat", PokerMode.Baccarat, 7, "7h 2s 7c Ad 3d 2c", "", new long[] { 5, 0, 1, 0, 1 })]
    [InlineData("dragon-tiger", PokerMode.DragonTiger, 7, "9h 9s", "", new long[] { 4, 0, 1 })]
    public void AgainstTheDealer(string name, PokerMode mode, int seats, string board, string holes, long[] bets, int passesAt = 0)
    {
        using var recorded = new RecordedTable(mode, seats, board, holes);
        var (table, viewer, dealer) = (recorded.Table, recorded.Viewer, recorded.Table.House!);
        (dealer as CardGameDealer)?.ForcedMultiplier = 3;
        recorded.Record(name, push =>
        {
            // Each betting step announces itself with this push, and all seats are answered for
            // from that single message.
            if (push.Name == "BetStart") Answer(push.As<BetStartInfo>().Step);
        });

        // With hole cards, seats bet 2 * seat + 1 on the first spot and only odd seats copy the
        // side bets: from 2, 1, 1 seat 1 makes 3, 1, 1 and seat 2 makes 5, 0, 0. Without them, a
        // seat bets its own number where spot plus seat divides by three, so seat 1 puts 0, 0, 1,
        // 0 on four spots.
        long[] OthersBets(int sitNo) => holes != ""
            ? [2 * sitNo + 1, .. bets.Skip(1).Select(count => count * (sitNo % 2))]
            : [.. bets.Select((_, spot) => (spot + sitNo) % 3 == 0 ? sitNo : 0)];

        void Answer(int step)
        {
            foreach (var seat in table.Seats)
            {
                // Step 0 is answered with "Ready" and not "Choice", so the default passesAt of 0
                // means that the viewer passes at none of the later steps.
                var passes = seat.SitNo == 2 || seat.Account == viewer && step == passesAt;
                // The others answer one after another, seat 1 at 1.3 and seat 2 at 1.6 seconds,
                // and the viewer at 3. The last of the possible bets is taken as the choice.
                var (at, choice) = (seat.Account == viewer ? 3 : 1 + 0.3 * seat.SitNo, passes ? Choices.Pass : Choices.Bets(mode, step)[^1]);
                // Bets go in at half the time, so they are on the table before the same seat
                // reports ready. Only step 0 takes them.
                if (step == 0) Clock.After(at / 2, () => dealer.Bet(seat, seat.Account == viewer ? bets : OthersBets(seat.SitNo)));
                Clock.After(at, () => dealer.Answer(seat, step == 0 ? "Ready" : "Choice", choice));
            }
        }
    }

    /// <param name="choices">In turn order: double, split (P), hit, stand; R joins the table again.</param>
    [AvaloniaTheory(Explicit = true)]
    [InlineData("blackjack-split", "8s 8h,Ad Kc,7c 7h,6d Ts", "3c Td Kh 3d Ac 5s 9h", "PHSPHSS")]
    [InlineData("blackjack-insurance", "Ts 9h,5d 6c,Kc Qh,Ad Ks", "", "")]
    [InlineData("blackjack-rejoin", "9s 9h,Tc 4h,5s 6h,7d Ts", "Ac 3d 8h Qs Jd", "PSRHSHD")]
    public void BlackJack(string name, string holes, string cards, string choices)
    {
        // One row per seat, the viewer's first. The number of rows is also the number of seats, so
        // a fourth list of hole cards is the dealer's.
        long[][] bets = [[4, 1, 0, 1, 1], [10, 0, 2], [5, 1, 1, 1, 1]];
        using var recorded = new RecordedTable(PokerMode.BlackJack, bets.Length, cards, holes);
        var (table, dealer, script) = (recorded.Table, recorded.Table.House!, new Queue<char>(choices));
        recorded.Record(name, push =>
        {
            // The seat is read from the push, but the letter is taken from the script only when
            // the 2 seconds are over.
            if (push.Name == "BlackJackMarkTurn") Clock.After(2, () => Choose(table.SeatAt(push.As<BlackJackMarkTurn>().SitNo)!));
            foreach (var seat in table.Seats)
            {
                // Higher seats go first: seat 2 at 1.4 seconds, seat 1 at 2.2 and the viewer last
                // at 3.
                var at = 3 - 0.8 * seat.SitNo;
                if (push.Name == "BetStart") Clock.After(at / 2, () => dealer.Bet(seat, bets[seat.SitNo]));
                if (push.Name == "BetStart") Clock.After(at, () => dealer.Answer(seat, "Ready"));
                // Seats 0 and 2 answer the insurance question with 1, seat 1 with 0.
                if (push.Name == "BlackJackInsuranceStart") Clock.After(at, () => dealer.Answer(seat, "BlackJackInsurance", 1 - seat.SitNo % 2));
            }
        });

        // Uses up one letter for each turn. The script has no default, and Dequeue throws when it
        // is empty, so the choices must cover the whole round; an empty string suits only a round
        // without turns.
        void Choose(TableSeat seat)
        {
            // The position in "DPHS" is added to BlackJackDouble, so the letters must keep the
            // order of the enum: D adds 0, P 1, H 2 and S 3. An R is not found, gives -1 and falls
            // through to the rejoining below.
            if ("DPHS".IndexOf(script.Dequeue()) is >= 0 and var choice)
            {
                dealer.Answer(seat, "Choice", (int)ActionType.BlackJackDouble + choice);
                return;
            }
            recorded.Join();
            // The turn is still open after joining again, so the same seat takes the next letter:
            // in "PSRHSHD" the H after the R.
            Clock.After(3, () => Choose(seat));
        }
    }

    static PublicMessage Taunt(TableSeat seat) =>
        new() { SitNo = seat.SitNo, UserId = seat.Account.Id, Username = seat.Account.Info.Username, Message = "Feeling lucky 😎" };
}
