/*
 * Checks the blackjack rules without a table or a server. The first two tests deal fixed cards and
 * compare exact winnings; the last two play hundreds of thousands of rounds from a seeded shoe and
 * check that the share of money returned stays within bounds. They share one path: Betting makes a
 * seat, Play pays for and makes a choice for as long as the round has a Turn, DealerDraws is
 * called until it gives null, and Return turns the winnings of a spot into chips. Winnings of -1
 * mean that the stake goes back, and 0 that it is lost.
 */
using static Vell.Rules.BlackJackSpot;

namespace Vell.Server.Tests;

public class BlackJackRoundTests
{
    /// <summary>The cards in the order in which they leave the shoe: player, dealer, player, hole card, and on.</summary>
    [Theory]
    [InlineData("As 9d Kh 5c", "", 150, 0, 250)]
    [InlineData("As Ad Kh Tc", "", -1, 0, 100)]
    [InlineData("Ts Kd 9h Ac", "", 0, 0, 0)]
    [InlineData("Ts Ad 8h 6c", "S", 100, 0, 200)] // the dealer stands on soft 17
    [InlineData("Ts Td 8h 8c", "S", -1, 0, 100)]
    [InlineData("Ts Td 6h 6c 6d", "H", 0, 0, 0)]
    [InlineData("Ts Td 3h 6c 7d", "S", 100, 0, 200)]
    [InlineData("Ts Td Kh 6c 6d", "S", -1, 0, 100)] // 22
    [InlineData("5s Td 6h 9c Kd", "D", 100, 100, 300)] // free
    [InlineData("5s Td 6h 9c 8d", "D", -1, 0, 100)]
    [InlineData("As Td 6h 9c 2d", "D", -1, -1, 200)] // paid
    [InlineData("8s Td 8h 9c Td 3c Ks", "PSH", 0, 100, 100)]
    [InlineData("Ks Td Qh 9c Ad 9s", "PS", 100, -1, 300)] // 21 after a split is no blackjack
    [InlineData("As Td Ah 9c 2d Ks", "P", 0, 100, 100)] // split aces get one card each
    public void A_round_is_played_and_paid(string cards, string choices, long main, long extra, long returned)
    {
        var shoe = new Queue<string>(cards.Split(' '));
        var seat = Betting(100);
        var round = new BlackJackRound([seat], () => new(shoe.Dequeue()), new());
        // D, P, H and S give 0, 1, 2 and 3, so double, split, hit and stand must follow one
        // another in ActionType in that order.
        foreach (var choice in choices) Play(round, ActionType.BlackJackDouble + "DPHS".IndexOf(choice));
        Assert.Null(round.Turn);
        while (round.DealerDraws() is not null) { }

        // Every listed card must have been drawn. One draw too many would already have thrown in
        // Dequeue.
        Assert.Empty(shoe);
        // A free double has no stake in Extra but still wins: 200 from the main bet and 100 from
        // Extra make 300. If it ties, the -1 brings back an Extra stake of 0, and 100 remain.
        Assert.Equal((main, extra, returned), (round.Winnings(seat, Main), round.Winnings(seat, Extra), Return(round, Main) + Return(round, Extra)));
    }

    /// <summary>
    /// An ace is low in Ah 2c 3h and high in Qh Kc Ah, but Kh Ac 2h does not run round the corner
    /// and wins nothing.
    /// </summary>
    [Theory]
    [InlineData("7s 7s 7s", 250, 100, 25)]
    [InlineData("7s 7c 7h", 100, 30, 12)]
    [InlineData("6h 7h 8h", 20, 40, 0)]
    [InlineData("Ah 2c 3h", 0, 10, 0)]
    [InlineData("Qh Kc Ah", 4, 10, 0)]
    [InlineData("Kh Ac 2h", 0, 0, 0)]
    [InlineData("9h 9c 2h", 2, 0, 6)]
    [InlineData("Kd 7d 2d", 1, 5, 0)]
    [InlineData("Kd Qd 5c", 0, 0, 0)]
    public void The_deal_decides_three_side_bets(string cards, int hot3, int first3, int pair)
    {
        Card[] dealt = [.. cards.Split(' ').Select(card => new Card(card))];
        Assert.Equal([hot3, first3, pair], new[] { Hot3, First3, Pair }.Select(spot => BlackJackSideBets.OfDeal(spot, dealt[0], dealt[1], dealt[2], new())));
    }

    [Fact]
    public void Every_bet_returns_a_little_less_than_it_costs()
    {
        var (shoe, ratios) = (new Shoe(new Random(1)), new BlackJackRatios());
        var (staked, returned) = (new double[Count], new double[Count]);
        for (var i = 0; i < 600_000; i++)
        {
            shoe.ShuffleIfDue();
            // Two chips a spot, so that the insurance of half the main bet is the whole number 1.
            var seat = Betting(2, 2, 2, 2, 2);
            var round = new BlackJackRound([seat], shoe.Draw, ratios);
            if (round.OffersInsurance) seat.Stakes[Insurance] = 1;
            foreach (var spot in new[] { Hot3, First3, Pair, Insurance }) Book(spot, spot, seat.Stakes[spot]);
            while (round.Turn is not null) Play(round, BasicStrategy.Choose(seat, round.Dealer[0], long.MaxValue));
            while (round.DealerDraws() is not null) { }
            foreach (var spot in new[] { Main, BustIt }) Book(spot, spot, seat.Stakes[spot]);
            // Chips paid for doubling and splitting follow from the main bet, so they count under
            // Main and its share covers the whole play of the hand.
            Book(Extra, Main, seat.Stakes[Extra]);

            void Book(int spot, int under, long stake) => (staked[under], returned[under]) = (staked[under] + stake, returned[under] + Return(round, spot));
        }
        // Extra has to be numbered after the other spots for this range to take them in and leave
        // it out.
        double[] shares = [.. Enumerable.Range(0, Extra).Select(spot => returned[spot] / staked[spot])];
        Assert.InRange(shares[Main], 0.975, 0.998);
        Assert.All(shares, share => Assert.InRange(share, 0.9, 0.998));
    }

    /// <summary>The least bet with the jackpot's beside it, and every draw chosen for both together.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_chases_the_jackpot_loses_by_it(bool isFull)
    {
        var (shoe, ratios, rules) = (new Shoe(new Random(1)), new BlackJackRatios(), JackpotRules.Of(PokerMode.BlackJack)!);
        var jackpot = isFull ? rules.Most : rules.Least;
        // A prize depends on the number of cards, with eight or more counted alike. Bet and
        // jackpot are both scaled by 100 and the prize divided by 100, which keeps hundredths of a
        // bet.
        var chaser = new JackpotChaser(cards => rules.Prize(new(Math.Min(8, cards) + 1), 100 * jackpot, bet: 100) / 100.0);
        var (staked, back, prizes) = (0.0, 0.0, 0.0);
        const int Rounds = 400_000;
        for (var i = 0; i < Rounds; i++)
        {
            shoe.ShuffleIfDue();
            var seat = Betting(2);
            var round = new BlackJackRound([seat], shoe.Draw, ratios);
            while (round.Turn is not null) Play(round, chaser.Choose(seat, round.Dealer[0]));
            while (round.DealerDraws() is not null) { }
            // Two chips on the main spot count as one unit, beside one unit on the jackpot.
            staked += 1 + seat.Stakes.Sum() / 2.0;
            back += (Return(round, Main) + Return(round, Extra)) / 2.0;
            // After a split just the best prize among the winning hands counts. DefaultIfEmpty
            // gives 0 when no hand wins, where Max would throw.
            prizes += seat.Hands.Where(round.Wins).Select(hand => chaser.Prize(hand.Count)).DefaultIfEmpty().Max();
        }
        TestContext.Current.TestOutputHelper!.WriteLine($"At {jackpot}: the jackpot bet returns {prizes / Rounds:P1}, all bets {(back + prizes) / staked:P1}");
        Assert.InRange((back + prizes) / staked, 0.6, 0.99);
        Assert.InRange(prizes / Rounds, 0.8, 0.99);
    }

    static BlackJackSeat Betting(params long[] bets)
    {
        var wager = new Wager(Count);
        bets.CopyTo(wager.Stakes, 0);
        return new(wager);
    }

    static void Play(BlackJackRound round, ActionType choice)
    {
        // The price must be read and booked before the choice is played, because Play may move
        // Turn on or end it.
        round.Turn!.Stakes[Extra] += round.Turn.PriceOf(choice);
        round.Play(choice);
    }

    static long Return(BlackJackRound round, int spot) => Wager.Proceeds(round.Seats[0].Stakes[spot], round.Winnings(round.Seats[0], spot));
}
