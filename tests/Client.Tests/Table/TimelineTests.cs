/*
 * Checks the calculations behind the table's timing and hints: when cards are dealt, where and
 * when the board is turned, how the turn ring is filled and coloured, which hand is within reach
 * and who is ahead. Each test hands plain values to the code and compares what comes back, without
 * a window or a stepped clock.
 */
using Avalonia.Media;

namespace Vell.Client.Tests;

public class TimelineTests
{
    [Fact]
    public void Cards_go_round_the_table_one_at_a_time()
    {
        // Seats start 0.075 s apart and three of them make a round of 0.225 s, so seat 7 gets its
        // second card at 0.075 + 0.225 = 0.3. Rounding removes floating-point noise.
        var cards = HandTimeline.Deal([3, 7, 5])
            .SelectMany(seat => new[] { 0, 1 }, (seat, card) => (seat.SitNo, At: Math.Round(seat.Delay + card * seat.RoundTime, 3)));
        Assert.Equal([(3, 0), (7, 0.075), (5, 0.15), (3, 0.225), (7, 0.3), (5, 0.375)], cards.OrderBy(card => card.At));
    }

    [Theory]
    [InlineData("flop", "Ah,Kd,2c", new[] { 0, 1, 2 })]
    [InlineData("street", "9s", new[] { 3 })]
    [InlineData("river", "9s", new[] { 4 })]
    public void A_street_is_turned_in_its_places_before_the_hands_are_read(string type, string cards, int[] places)
    {
        var steps = HandTimeline.Board(type, cards.Split(','), PokerMode.Holdem).ToList();
        Assert.Equal(places, steps.Select(step => step.Index));
        // The sum binds before "??": a card that spreads may flip only after spreading, and one
        // with a null SpreadsAt not before its flight is over.
        Assert.All(steps, step => Assert.InRange(step.FlipsAt, step.SpreadsAt + HandTimeline.Spreading ?? HandTimeline.BoardFlight, HandTimeline.StreetShown));
    }

    /// <summary>
    /// The place depends on the game as well as the type: "street" is index 3 in Holdem but 1 in
    /// Ridem. An unknown type gives no steps.
    /// </summary>
    [Theory]
    [InlineData(PokerMode.Ridem, "street", "9s", new[] { 1 })]
    [InlineData(PokerMode.Ridem, "river", "9s", new[] { 2 })]
    [InlineData(PokerMode.CaribbeanStud, "last", "Ks,8d,2c", new[] { 1, 2 })]
    [InlineData(PokerMode.Trio, "dealer", "Ks,8d,2c", new[] { 0, 1, 2 })]
    [InlineData(PokerMode.Holdem357, "hand5", "Ks,8d", new[] { 3, 4 })]
    [InlineData(PokerMode.Holdem357, "hand7", "Ks,8d", new[] { 5, 6 })]
    [InlineData(PokerMode.Trio, "other", "Ks", new int[0])]
    public void The_dealer_games_have_their_own_places_on_the_board(PokerMode mode, string type, string cards, int[] places) =>
        Assert.Equal(places, HandTimeline.Board(type, cards.Split(','), mode).Select(step => step.Index));

    /// <summary>
    /// Fill is the share of the whole length still left: 6 of 15 s gone gives 0.6, and more elapsed
    /// than the length gives 0.
    /// </summary>
    [Theory]
    [InlineData(15, 0, 0, 1, "#00FF00")]
    [InlineData(15, 0, 5, 1, "#FFEB04")]
    [InlineData(15, 0, 10, 1, "#FF0000")]
    [InlineData(15, 6, 0, 0.6, "#FFCC00")]
    [InlineData(15, 6, 3, 0.6, "#FF0000")]
    [InlineData(15, 12, 0, 0.2, "#FF0000")]
    [InlineData(15, 20, 0, 0, "#FF0000")]
    [InlineData(0, 0, 0, 0, "#FF0000")]
    public void The_ring_starts_with_what_is_left_and_reddens_by_thirds(double length, double elapsed, double later, double fill, string colour)
    {
        var time = new TurnTime(length, elapsed);
        Assert.Equal(fill, time.Fill, 6);
        // ColorAt takes the share of the remaining time that has passed, such as 5 / 15. The test
        // for 0 avoids 0 / 0 where no time is left.
        Assert.Equal(Color.Parse(colour), time.ColorAt(later == 0 ? 0 : later / time.Left));
    }

    /// <summary>
    /// Four hearts leave 13 - 4 = 9 outs, or 7 once 3h and Qh are seen. In Royal only the four aces
    /// complete K-Q-J-T with five seats; with seven the deck has nines as well, which makes 8. A
    /// pair of aces gets no hint, since one card brings nothing above trips.
    /// </summary>
    [Theory]
    [InlineData(PokerMode.Holdem, 9, "Ah Kh 2h 7h 9c", "", HandIds.Flush, 9)]
    [InlineData(PokerMode.Holdem, 9, "Ah Kh 2h 7h 9c", "3h Qh", HandIds.Flush, 7)]
    [InlineData(PokerMode.Holdem, 9, "9h 8h 7h 6h 2c", "", HandIds.StraightFlush, 2)]
    [InlineData(PokerMode.Holdem, 9, "Ah Ad 2c 7s 9c", "", null, 0)]
    [InlineData(PokerMode.Royal, 5, "Kh Qd Jc Ts Th", "", HandIds.Straight, 4)]
    [InlineData(PokerMode.Royal, 7, "Kh Qd Jc Ts Th", "", HandIds.Straight, 8)]
    public void The_hint_is_the_best_hand_above_trips_that_a_card_of_the_deck_makes(PokerMode mode, int seats, string own, string seen, int? handId, int outs)
    {
        var cards = HandEvaluate.ToCardValues(own);
        var hint = PossibleHandItem.Best(cards, HandEvaluate.Evaluate(cards).Id, HandEvaluate.ToCardValues(seen), new() { Mode = mode, MaxPlayers = seats });
        Assert.Equal((handId, outs), (hint?.HandId, hint?.Cards.Split(',').Length ?? 0));
    }

    [Fact]
    public async Task Equal_hands_are_both_the_best()
    {
        // The first two hands both hold the ace-high straight, and the board's four suits rule out
        // a flush, so no river parts them and each gets half.
        PlayersHand[] hands = [Hand(0, "As Kd"), Hand(1, "Ac Kh"), Hand(2, "7c 2d")];
        var weighed = await PlayersHand.WeighAsync(hands, HandEvaluate.ToCardValues("Qh Jd Tc 4s"), new(), TestContext.Current.CancellationToken);
        Assert.Equal([(true, 0.5), (true, 0.5), (false, 0)], weighed.Select(hand => (hand.IsBest, hand.Odds)));

        static PlayersHand Hand(int sitNo, string cards) => new(sitNo, HandEvaluate.ToCardValues(cards));
    }
}
