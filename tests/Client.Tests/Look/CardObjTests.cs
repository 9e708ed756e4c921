/*
 * Checks how a playing card turns, resets, takes a verdict and shows metal, on the stepped clock
 * of OnCanvasTest. An animated call changes CardValue at once, while IsFaceUp follows the motion,
 * so the tests step the clock to either side of the moment that matters. A later call has to win
 * over one that is still waiting or moving.
 */
namespace Vell.Client.Tests;

public class CardObjTests : OnCanvasTest
{
    [AvaloniaTheory]
    [InlineData(true, 1.15)]
    [InlineData(false, 1.35)]
    public void The_face_appears_when_the_card_stands_on_its_edge(bool inPlace, double edgeOn)
    {
        var card = Show(new CardObj());
        card.SetCardValue("Th", isAnimate: true, delay: 1, inPlace);
        Assert.Equal((10, true), (card.CardValue.Rank, card.IsRedCard));
        // Looks 0.02 seconds before and after the edge-on moment. The delay of 1 is included, so
        // the turn takes 0.15 seconds to get there in place and 0.35 otherwise.
        Clock.Step(edgeOn - 0.02);
        Assert.False(card.IsFaceUp);
        Clock.Step(0.04);
        Assert.True(card.IsFaceUp);
        Clock.Step(0.4);
        Assert.Equal(Vector.One, card.Children[0].ScaleXY);
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void The_last_call_wins_and_a_hidden_value_changes_nothing()
    {
        var card = Show(new CardObj());
        card.SetCardValue("As");
        card.SetCardValue("?", isAnimate: true);
        Assert.Equal(("As", true), (card.CardValue.Value, card.IsFaceUp));

        card.TurnBack(isAnimate: true, delay: 2);
        // Overtakes the turn back, which still waits out its delay of 2. If that one stayed alive,
        // the card would lie face down after three seconds.
        card.SetCardValue("Kd", isAnimate: true);
        Assert.False(card.IsFaceUp);
        Clock.Step(3);
        Assert.Equal(("Kd", true), (card.CardValue.Value, card.IsFaceUp));

        card.SetCardValue("2c", isAnimate: true, delay: 1);
        card.ResetCard();
        Clock.Step(3);
        Assert.Equal(("", false), (card.CardValue.Value, card.IsFaceUp));
    }

    [AvaloniaFact]
    public void Turning_back_forgets_the_value_at_once_and_slides_home_at_the_end()
    {
        var card = Show(new CardObj { X = 200 });
        card.SetCardValue("As");
        card.TurnBack(isAnimate: true, delay: 0.5, resetPos: true);
        Clock.Step(0.6);
        // The turn began 0.1 seconds ago: the value is gone, but the face and the position have
        // yet to change.
        Assert.Equal(("", true, 200), (card.CardValue.Value, card.IsFaceUp, card.X));
        Clock.Step(0.5);
        Assert.Equal((false, 0), (card.IsFaceUp, card.X));
    }

    [AvaloniaTheory]
    [InlineData(true, false, true, false)]
    [InlineData(true, true, false, false)]
    [InlineData(false, false, false, true)]
    public void A_verdict_shows_and_is_not_carried_into_the_next_hand(bool isWin, bool isOmaha, bool standsOut, bool grey)
    {
        var card = Show(new CardObj());
        card.SetCardValue("As");
        // The opposite verdict comes first and gets 0.1 seconds to start, so the next call must
        // also undo its traces.
        card.WinOrUnWin(!isWin);
        Clock.Step(0.1);
        card.WinOrUnWin(isWin, isOmaha);
        Clock.Step(0.3);
        Assert.Equal((standsOut, standsOut, grey), (card.IsHighlighted, card.Children[0].Scale > 1, card.IsGreyedOut));

        card.Bingo.IsVisible = true;
        card.ResetCard();
        Assert.Equal((false, 1, false, false), (card.IsHighlighted, card.Children[0].Scale, card.IsGreyedOut, card.Bingo.IsVisible));
    }

    [AvaloniaFact]
    public void A_card_is_metal_only_face_up_at_a_table_that_lists_it()
    {
        var card = Show(new CardObj());
        // Qh stands before Qs in the list, so a match by rank alone would pick the wrong entry.
        // Metal stays null until the face is up.
        card.SetCardValue("Qs", isAnimate: true, golds: [new() { Value = "Qh" }, new() { Value = "Qs", Type = SpecialCard.Silver }]);
        Assert.Null(card.Metal);
        Clock.Step(2);
        Assert.Equal(SpecialCard.Silver, card.Metal);
        Assert.False(Clock.IsMoving);
        card.SetCardValue("Qs");
        Assert.Null(card.Metal);
    }
}
