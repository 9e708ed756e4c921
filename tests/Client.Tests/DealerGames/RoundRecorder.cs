/*
 * Plays one scripted round of a dealer game on an in-process server and writes the viewer's pushes
 * to a file, from which tests replay it. Record fixes the clock, forces cards and multiplier,
 * joins the viewer anew and steps the clock until a Clear arrives. Each BetStart calls Answer,
 * which schedules the bets and answers of the seats for that step. Card texts, bets and seat
 * numbers determine the round, so a changed row also changes what the replaying tests expect.
 */
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>Like <see cref="HandRecorder"/>, for rounds against the dealer: <c>--filter-class "*RoundRecorder" --explicit only</c>.</summary>
public class RoundRecorder
{
    /// <param name="holes">By seat, the viewer's first; then the dealer's, where he has hole cards.</param>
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
    public void Record(string name, PokerMode mode, int seats, string board, string holes, long[] bets, int passesAt = 0)
    {
        Clock.Reset(new(2026, 3, 10, 20, 0, 0, DateTimeKind.Utc));
        using var world = new World(new() { Time = new SteppedTime() });
        var viewer = world.Accounts.Create();
        viewer.Settings.Jackpot = mode == PokerMode.HighCardFlush;
        var table = HandRecorder.Open(world, viewer, mode, seats, isWatching: false);
        var dealer = table.House!;
        dealer.Deck.ForcedBoard = board.Split(' ');
        // Hands beyond the seats go to the dealer: with 5 seats the sixth is his. Empty entries
        // are dropped, so games on shared cards force no holes at all.
        foreach (var (sitNo, cards) in holes.Split(',', StringSplitOptions.RemoveEmptyEntries).Index())
            dealer.Deck.ForcedHoles[sitNo < seats ? sitNo : FairDeck.DealerSeat] = cards.Split(' ');
        (dealer as CardGameDealer)?.ForcedMultiplier = 3;

        // Empties the outbox of what opening the table sent, so that the recording starts with the
        // join that follows.
        while (viewer.Session!.Outbox.TryRead(out _)) { }
        world.Tables.Join(viewer, table.Info.RoomId, null);
        List<RecordedPush> pushes = [];
        for (; !pushes.Exists(push => push.Name == "Clear"); Clock.Step(0.05))
        {
            while (viewer.Session!.Outbox.TryRead(out var push))
            {
                pushes.Add(new(Clock.Now, push.Name, push.Argument));
                // Comes once for the betting window, step 0, and again for each decision.
                if (push.Name == "BetStart") Answer(push.As<BetStartInfo>().Step);
            }
            Assert.True(Clock.Now < 300, "The round does not end.");
        }
        // Keeps the messages from the viewer's own info onwards, where a replay begins.
        File.WriteAllLines(HandRecorder.PathOf(name), pushes.SkipWhile(push => push.Name != "CurrentUserInfo").Select(push => $"{push}"));

        // With hole cards, seat n puts 2n + 1 on the first spot and odd seats copy the viewer's
        // other bets: for 3, 1 seat 1 bets 3, 1 and seat 2 bets 5, 0. On shared cards seat n bets
        // n on each third spot: seat 1 on spots 2 and 5, seat 2 on 1, 4 and 7.
        long[] OthersBets(int sitNo) => holes != ""
            ? [2 * sitNo + 1, .. bets.Skip(1).Select(count => count * (sitNo % 2))]
            : [.. bets.Select((_, spot) => (spot + sitNo) % 3 == 0 ? sitNo : 0)];

        void Answer(int step)
        {
            foreach (var seat in table.Seats)
            {
                // The default of 0 meets the Ready answer alone, as decisions have higher steps;
                // the viewer then never passes at a decision.
                var passes = seat.SitNo == 2 || seat.Account == viewer && step == passesAt;
                // The viewer answers after 3 seconds, the others from 1.3 seconds on, so his keys
                // stay open while they act. The last of the possible bets is the highest.
                var (at, choice) = (seat.Account == viewer ? 3 : 1 + 0.3 * seat.SitNo, passes ? Choices.Pass : Choices.Bets(mode, step)[^1]);
                // Bets are placed in the opening step alone, at half the time of the Ready that
                // closes them.
                if (step == 0) Clock.After(at / 2, () => dealer.Bet(seat, seat.Account == viewer ? bets : OthersBets(seat.SitNo)));
                Clock.After(at, () => dealer.Answer(seat, step == 0 ? "Ready" : "Choice", choice));
            }
        }
    }
}
