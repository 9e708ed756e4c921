/*
 * Tests PokerHand on its own, without tables, messages or a clock. A hand runs in a fixed order:
 * PostBlinds, Act until no Turn is left, CollectBets, DealStreet, and so on up to the river, after
 * which Awards shares out the pots. Deal and RunOut take the worked examples along this path with
 * chosen cards, PlayAtRandom does it with random choices, and CheckWinners works out the random
 * results a second way. The list of modes also feeds the cash-table tests.
 */
namespace Vell.Server.Tests;

public class PokerHandTests
{
    public static readonly PokerMode[] Modes = [.. Enum.GetValues<PokerMode>().Where(mode => mode >= 0 && !Use.IsDealerTable(mode))];

    [Fact]
    public void In_100000_random_hands_no_chip_is_lost_and_the_best_hands_win()
    {
        var (sidePots, splits) = (0, 0);
        // The seed alone decides mode, seats, stacks, deck and play, so one failing hand can be
        // repeated by itself. Tables have 3, 5, 7 or 9 places, and about a third of the stacks are
        // at most 30 chips, which brings early all-ins and side pots.
        Parallel.For(0, 100_000, seed =>
        {
            var random = new Random(seed);
            var (mode, size) = (Modes[seed % Modes.Length], 3 + 2 * random.Next(4));
            HandSeat[] seats = [.. Enumerable.Range(0, random.Next(2, size + 1))
                .Select(sitNo => new HandSeat(sitNo, 1 + random.Next(random.Next(3) == 0 ? 30 : 2000)))];
            var hand = new PokerHand(mode, 5, 10, seats, Deck.GetCards(mode, size, Use.Sha256($"{seed}")));
            PlayAtRandom(hand, random);

            var (pots, awards) = (hand.Pots(), hand.Awards(0.05));
            Assert.Equal(seats.Sum(seat => seat.StartStack), seats.Sum(seat => seat.Stack) + awards.Sum(award => award.Chips + award.Rake));
            // A hand that ends before the flop pays no rake. Later the limit is 30 chips, three
            // big blinds.
            Assert.InRange(awards.Sum(award => award.Rake), 0, hand.Street == 0 ? 0 : 30);
            CheckWinners(hand, awards);
            // The hands run in parallel and share these two counters.
            if (pots.Count > 2) Interlocked.Increment(ref sidePots);
            if (awards.Exists(award => award.Shares.Count > 1)) Interlocked.Increment(ref splits);
        });
        Assert.True(sidePots > 1000 && splits > 1000, $"The hands were too tame: {sidePots} with side pots, {splits} split.");
    }

    /// <summary>
    /// Cards go round one at a time, so seat 0 holds aces, 1 kings, 2 queens and 3 the 2h 3d. The
    /// layers are 4 * 100 = 400, 3 * 201 = 603 and 2 * 199 = 398, and seat 3 keeps the 400 that
    /// nobody could call.
    /// </summary>
    [Fact]
    public void Side_pots_go_to_the_best_hand_among_those_who_paid_for_them()
    {
        var hand = Deal(PokerMode.Holdem, "As Ks Qs 2h Ah Kh Qh 3d 4c 7d 9h Js 2c", 100, 301, 500, 900);
        while (hand.Act(ActionType.Raise, long.MaxValue)) { }
        RunOut(hand);
        Assert.Equal([(0, 400), (1, 603), (2, 398)], Shares(hand));
        Assert.Equal(400, hand.Seats[3].Stack);
    }

    /// <summary>
    /// The board is a royal flush, so everybody ties. The last seat has the button: seat 2 calls
    /// 10, seat 0 folds his small blind of 5, seat 1 checks. Of the 25 chips the odd one goes to
    /// seat 1, the first one left of the button still in.
    /// </summary>
    [Fact]
    public void The_odd_chip_of_a_split_goes_left_of_the_button()
    {
        var hand = Deal(PokerMode.Holdem, "2s 2h 2d 3s 3h 3d Ac Kc Qc Jc Tc", 100, 100, 100);
        foreach (var action in (ActionType[])[ActionType.Call, ActionType.Fold, ActionType.Call]) hand.Act(action);
        RunOut(hand);
        Assert.Equal([(1, 13), (2, 12)], Shares(hand));
    }

    [Fact]
    public void A_raise_is_at_least_the_last_one_and_a_short_all_in_reopens_nothing()
    {
        var hand = Deal(PokerMode.Holdem, "", 55, 1000, 1000);
        Assert.Equal(new(10, true, 20, 1000), hand.Offer(hand.Turn!));
        hand.Act(ActionType.Raise, 40);
        // The raise to 40 was one of 30, so the next must reach 70. Seat 0 asks for 41 but has
        // only 55, which puts him all in.
        hand.Act(ActionType.Raise, 41);
        Assert.Equal((ActionType.Allin, 55), hand.Seats[0].Streets[0]);
        // Call is what must be added, 55 - 10 = 45, while the limits are totals: 55 plus the last
        // full raise of 30 makes 85.
        Assert.Equal(new(45, true, 85, 1000), hand.Offer(hand.Turn!));
        hand.Act(ActionType.Call);
        // Seat 2 has acted already and was raised by just 15, less than a full raise, so his 500
        // becomes a call.
        hand.Act(ActionType.Raise, 500);
        Assert.Equal((ActionType.Call, 55), hand.Seats[2].Streets[0]);
        Assert.Null(hand.Turn);
    }

    [Fact]
    public void Between_two_the_button_acts_first_before_the_flop_and_last_after_it()
    {
        var hand = Deal(PokerMode.Holdem, "", 100, 100);
        Assert.Equal((1, 5), (hand.Turn!.SitNo, hand.Turn.Bet));
        hand.Act(ActionType.Call);
        hand.Act(ActionType.Call);
        hand.CollectBets();
        hand.DealStreet();
        Assert.Equal(0, hand.Turn.SitNo);
    }

    /// <summary>
    /// Before the flop a raise to 50 counts only as a call, so the pot is two big blinds. On the
    /// flop a call achieves nothing, and a raise to 20 takes the whole stack of 100.
    /// </summary>
    [Fact]
    public void Under_the_all_in_rules_the_flop_costs_a_blind_and_then_everything()
    {
        var hand = Deal(PokerMode.Vell, "", 100, 200);
        while (hand.Act(ActionType.Raise, 50)) { }
        hand.CollectBets();
        Assert.Equal(20, hand.Pots().Single().Chips);
        hand.DealStreet();
        Assert.False(hand.Act(ActionType.Call));
        hand.Act(ActionType.Raise, 20);
        Assert.True(hand.Seats[0].IsAllIn);
    }

    static void PlayAtRandom(PokerHand hand, Random random)
    {
        hand.PostBlinds();
        // The step count runs over all streets and stops a hand that would go on for ever.
        for (var steps = 0; ; hand.DealStreet())
        {
            while (hand.Turn is { } turn)
            {
                Assert.True(steps++ < 1000, "The hand does not end.");
                var roll = random.Next(100);
                // Two rolls in a hundred fold any seat, on turn or not, as when somebody leaves.
                // Raises may be negative, too small or larger than the stack, and must still leave
                // a legal state.
                if (roll < 2) hand.Fold(hand.Seats[random.Next(hand.Seats.Count)]);
                else hand.Act(roll < 20 ? ActionType.Fold : roll < 72 ? ActionType.Call : ActionType.Raise, roll > 94 ? long.MaxValue : random.Next(-5, 200));
                Assert.True(turn.Stack >= 0);
            }
            var highest = hand.Live.Max(seat => seat.Bet);
            Assert.All(hand.Live, seat => Assert.True(seat.IsAllIn || seat.Bet == highest));
            hand.CollectBets();
            if (hand.IsUncontested || hand.Street == PokerHand.River) return;
        }
    }

    /// <summary>Shares the chips out again, layer by layer and with the fast ranking, and compares.</summary>
    static void CheckWinners(PokerHand hand, List<PotAward> awards)
    {
        // An uncontested hand may end with too few board cards to rank, so the only live seat
        // simply gets 0.
        var worth = hand.Live.ToDictionary(seat => seat, seat => hand.IsUncontested ? 0 : Worth(hand, seat));
        var owed = hand.Seats.ToDictionary(seat => seat, _ => 0.0);
        var (below, livePaid) = (0L, hand.Live.Max(seat => seat.Paid));
        foreach (var level in hand.Seats.Select(seat => seat.Paid).Distinct().Order())
        {
            // Somebody who folded may have paid more than anyone still in. With 50 from a folded
            // seat and 30 and 20 from live ones, no live seat reaches level 50, so that layer goes
            // to those who paid 30.
            var winners = hand.Live.Where(seat => seat.Paid >= Math.Min(level, livePaid)).GroupBy(seat => worth[seat]).MaxBy(group => group.Key)!;
            foreach (var winner in winners) owed[winner] += (double)(level - below) * hand.Seats.Count(seat => seat.Paid >= level) / winners.Count();
            below = level;
        }
        foreach (var seat in hand.Seats)
        {
            var won = awards.Where(award => award.Shares.Any(share => share.Seat == seat)).ToList();
            var beforeRake = won.Sum(award => award.Shares.Single(share => share.Seat == seat).Chips + (double)award.Rake / award.Shares.Count);
            // Whole chips and rounded rake may shift each award by up to one chip, so the
            // tolerance grows with the number of awards won.
            Assert.Equal(owed[seat], beforeRake, tolerance: won.Count);
        }
    }

    static uint Worth(PokerHand hand, HandSeat seat)
    {
        var board = hand.Board;
        if (hand.Mode != PokerMode.Omaha) return CardSet.Strength(CardSet.WithJokersReplaced([.. seat.Cards, .. board]));
        // In Omaha exactly two cards of the hand and three of the board count, so each such choice
        // is tried.
        return HandEvaluate.OmahaTable[0].Max(two => HandEvaluate.OmahaTable[5].Max(three =>
            CardSet.Strength(CardSet.Of([.. two.Select(index => seat.Cards[index]), .. three.Select(index => board[index])]))));
    }

    /// <summary>
    /// The named cards lie on top of a full deck, so an empty text is enough where cards do not
    /// matter. Blinds are 5 and 10, and the last seat has the button.
    /// </summary>
    static PokerHand Deal(PokerMode mode, string deck, params long[] stacks)
    {
        HandSeat[] seats = [.. stacks.Select((stack, sitNo) => new HandSeat(sitNo, stack))];
        var hand = new PokerHand(mode, 5, 10, seats, [.. HandEvaluate.ToCardValues(deck), .. Deck.Holdem]);
        hand.PostBlinds();
        return hand;
    }

    /// <summary>
    /// Expects the betting before the flop to be over. On later streets everybody checks until Act
    /// returns false.
    /// </summary>
    static void RunOut(PokerHand hand)
    {
        for (hand.CollectBets(); hand.Street < PokerHand.River; hand.CollectBets())
        {
            hand.DealStreet();
            while (hand.Act(ActionType.Call)) { }
        }
    }

    static (int, long)[] Shares(PokerHand hand) => [.. hand.Awards(0).SelectMany(award => award.Shares).Select(share => (share.Seat.SitNo, share.Chips))];
}
