/*
 * Plays scripted blackjack rounds on an in-process server and writes what the viewer receives to a
 * file, so that tests can replay it. Record fixes the clock, opens a table with three seats and
 * forces the cards, then steps the clock and reads the viewer's outbox until a Clear arrives.
 * Pushes trigger bets, insurance answers and choices as delayed clock actions. Rejoin and Choose
 * share the list of pushes, the start time and the queue of choices with that loop.
 */
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>Like <see cref="HandRecorder"/>, for blackjack: <c>--filter-class "*BlackJackRecorder" --explicit only</c>.</summary>
public class BlackJackRecorder
{
    static readonly long[][] Bets = [[4, 1, 0, 1, 1], [10, 0, 2], [5, 1, 1, 1, 1]];

    /// <param name="holes">By seat, the viewer's first; then the dealer's.</param>
    /// <param name="choices">In turn order: double, split (P), hit, stand; R joins the table again.</param>
    [AvaloniaTheory(Explicit = true)]
    [InlineData("blackjack-split", "8s 8h,Ad Kc,7c 7h,6d Ts", "3c Td Kh 3d Ac 5s 9h", "PHSPHSS")]
    [InlineData("blackjack-insurance", "Ts 9h,5d 6c,Kc Qh,Ad Ks", "", "")]
    [InlineData("blackjack-rejoin", "9s 9h,Tc 4h,5s 6h,7d Ts", "Ac 3d 8h Qs Jd", "PSRHSHD")]
    public void Record(string name, string holes, string cards, string choices)
    {
        Clock.Reset(new(2026, 3, 10, 20, 0, 0, DateTimeKind.Utc));
        using var world = new World(new() { Time = new SteppedTime() });
        var viewer = world.Accounts.Create();
        var table = HandRecorder.Open(world, viewer, PokerMode.BlackJack, seats: 3, isWatching: false);
        var (dealer, script, start) = (table.House!, new Queue<char>(choices), 0.0);
        dealer.Deck.ForcedBoard = cards.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The first three hands go to seats 0 to 2 and the fourth to the dealer's seat.
        foreach (var (sitNo, hand) in holes.Split(',').Index()) dealer.Deck.ForcedHoles[sitNo < 3 ? sitNo : FairDeck.DealerSeat] = hand.Split(' ');

        List<RecordedPush> pushes = [];
        // The initializer joins the table, so the recording begins with a fresh join.
        for (Rejoin(); !pushes.Exists(push => push.Name == "Clear"); Clock.Step(0.05))
        {
            while (viewer.Session!.Outbox.TryRead(out var push))
            {
                pushes.Add(new(Clock.Now - start, push.Name, push.Argument));
                if (push.Name == "BlackJackMarkTurn") Clock.After(2, () => Choose(table.SeatAt(push.As<BlackJackMarkTurn>().SitNo)!));
                foreach (var seat in table.Seats)
                {
                    // Seats 0, 1 and 2 answer after 3, 2.2 and 1.4 seconds and bet at half that
                    // time, so a bet precedes its Ready.
                    var at = 3 - 0.8 * seat.SitNo;
                    if (push.Name == "BetStart") Clock.After(at / 2, () => dealer.Bet(seat, Bets[seat.SitNo]));
                    if (push.Name == "BetStart") Clock.After(at, () => dealer.Answer(seat, "Ready"));
                    // Seats 0 and 2 send 1, seat 1 sends 0.
                    if (push.Name == "BlackJackInsuranceStart") Clock.After(at, () => dealer.Answer(seat, "BlackJackInsurance", 1 - seat.SitNo % 2));
                }
            }
            Assert.True(Clock.Now < 300, "The round does not end.");
        }
        File.WriteAllLines(HandRecorder.PathOf(name), pushes.SkipWhile(push => push.Name != "CurrentUserInfo").Select(push => $"{push}"));

        void Rejoin()
        {
            // Drops what came before the new join; times then count from this moment.
            while (viewer.Session!.Outbox.TryRead(out _)) { }
            pushes.Clear();
            start = Clock.Now;
            world.Tables.Join(viewer, table.Info.RoomId, null);
        }

        void Choose(TableSeat seat)
        {
            // The letter's place in the text is the offset from BlackJackDouble, so H gives 2. R
            // is not found, gives -1 and falls through to the rejoin, after which the same seat
            // takes the next letter.
            if ("DPHS".IndexOf(script.Dequeue()) is >= 0 and var choice)
            {
                dealer.Answer(seat, "Choice", (int)ActionType.BlackJackDouble + choice);
                return;
            }
            Rejoin();
            Clock.After(3, () => Choose(seat));
        }
    }
}
