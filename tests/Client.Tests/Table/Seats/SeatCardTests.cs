/*
 * Follows the cards of one seat from the deal through folding, opening and showing to their return
 * to the pool. SeatTest supplies the room and the seat; Cards asks the pool what belongs to the
 * seat, while Shown looks for what is visible beneath the seat in the visual tree. The clock is
 * stepped to moments just before and after an event, so changing a delay in a call means changing
 * the steps that follow it.
 */
namespace Vell.Client.Tests;

public class SeatCardTests : SeatTest
{
    [AvaloniaFact]
    public void Cards_leave_the_deal_spot_in_turn_each_with_its_sound_and_lie_towards_the_middle()
    {
        // The first card leaves at 0.2 s and the second a round later, at 1.2 s. The checks fall
        // at 0.15, 0.25, 0.75 and 1.75 s, thus around each start.
        Sit.DealCards(0.2, 1, 2);
        Clock.Step(0.15);
        Assert.All(Cards, card => Assert.Equal((0, 0), (Math.Round(Point.Distance(card.WorldPosition, TablePlaces.DealSpot)), card.Opacity)));
        Assert.False(Audio.Sfx.IsPlaying);
        Clock.Step(0.1);
        Assert.True(Audio.Sfx.IsPlaying);
        Clock.Step(0.5);
        Assert.Equal((1, 0), (Cards[0].Opacity, Cards[1].Opacity));
        Clock.Step(1);
        Assert.All(Cards, card => Assert.InRange(card.WorldPosition.X, 440, 490));

        Sit.SetPosition(new(-540, -192), animate: true);
        Clock.Step(1);
        Assert.All(Cards, card => Assert.InRange(card.WorldPosition.X, -490, -440));
    }

    [AvaloniaTheory, InlineData(0), InlineData(1), InlineData(2), InlineData(4)]
    public void A_fold_cuts_the_deal_short_in_silence_and_the_next_deal_starts_afresh(int count)
    {
        Sit.DealCards(0.5, 0.5, count);
        Sit.Fold();
        // The check runs before each step, so silence is tested from 0 to 0.5 s and the clock ends
        // at 0.6 s, with the folded cards at their goal.
        for (var step = 0; step < 6; step++, Clock.Step(0.1)) Assert.False(Audio.Sfx.IsPlaying);
        Assert.All(Cards, card => Assert.InRange(Point.Distance(card.WorldPosition, TablePlaces.FoldRight), 0, 25));
        Clock.Step(0.5);
        Assert.Empty(Shown<CardObj>());

        // Returns the folded cards first, so that the count of two below can only come from the
        // new deal.
        Room.CardPool.CardsClear();
        Sit.DealCards(0, 0, 2, animate: false);
        Assert.Equal(2, Shown<CardObj>().Count(card => card.Opacity == 1 && Point.Distance(card.WorldPosition, Sit.Position) < 100));
    }

    /// <summary>
    /// The rows open as many cards as were dealt, cards where none were dealt, and more than were
    /// dealt; OpenCard has to make up the difference. With two or four dealt, the deal is still
    /// running when they open.
    /// </summary>
    [AvaloniaTheory, InlineData(2, "As,Kd", true), InlineData(4, "As,Kd,2c,Th", true)]
    [InlineData(0, "As,Kd", false), InlineData(2, "As,Kd,2c,Th,3h,4h,5h,6h", false)]
    public void Open_cards_lie_in_order_over_the_seat_and_stay_there_when_it_moves(int dealt, string hand, bool animate)
    {
        Sit.DealCards(0, 0.5, dealt);
        Clock.Step(0.1);
        var cards = Sit.OpenCard(hand.Split(','), animate, "Pair");
        Clock.Step(1);
        Sit.SetPosition(new(-300, 0));
        Assert.Equal(hand, string.Join(",", cards.OrderBy(card => card.WorldPosition.X).Select(card => card.CardValue.Value)));
        Assert.All(cards, card => Assert.True(card.IsFaceUp && card.IsShown && card.Opacity == 1));
        Assert.Equal(-300, cards.Average(card => card.WorldPosition.X), 3);
        Sit.Winner(2000);
        // The hand name given to OpenCard outranks the plain "Winner" that a win shows otherwise.
        Assert.Equal("Pair", Sit.Label.Text);
    }

    [AvaloniaFact]
    public void A_cleared_seat_lets_go_of_cards_that_are_dealt_to_someone_else()
    {
        Sit.DealCards(0, 0.3, 2);
        Clock.Step(0.1);
        // The pool takes the cards back in mid-deal, before the seat is cleared. Any movement the
        // seat still held would then drag the board's card away during the two seconds below.
        Room.CardPool.CardsClear();
        Sit.Clear();
        var card = Room.CardPool.GetCard(CardPool.Board, 0, Root);
        Clock.Step(2);
        Assert.Equal((TablePlaces.DealSpot, 1, 0), (card.WorldPosition, card.Scale, card.Angle));
    }

    [AvaloniaTheory, InlineData("As,Kd"), InlineData("As,Kd,2c"), InlineData("As,Kd,2c,Th")]
    public void Shown_cards_replace_those_before_and_float_away(string hand)
    {
        Sit.ShowCard.Show(0, PokerMode.Omaha, ["2h", "3h", "4h", "5h"]);
        Clock.Step(2);
        Sit.ShowCard.Show(0, PokerMode.Holdem, hand.Split(','));
        // This is 4.9 s after the first Show and 2.9 s after the second, so the end of the first
        // showing must not cut the second short.
        Clock.Step(2.9);
        Assert.Equal(hand, string.Join(",", Shown<CardObj>().Where(card => card.IsFaceUp).Select(card => card.CardValue.Value)));
        Assert.Equal(1, Sit.ShowCard.Opacity);
        Clock.Step(0.7);
        Assert.Empty(Shown<CardObj>());
    }
}
