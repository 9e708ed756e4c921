/*
 * Builds its cards and a label afresh for each Show and throws them away in Stop, so one instance
 * serves many hands. Stop runs before a new show, at the end of the sequence, and whenever a
 * caller wants the cards gone early.
 */
namespace Vell.Client;

/// <summary>The cards that a player chose to show after a hand: they rise over the seat, turn and float away.</summary>
public sealed class ShowCard : Anchored
{
    const double CardScale = 0.68, Stagger = 0.075, MoveSeconds = 0.5;

    public ShowCard() => (IsVisible, IsHitTestVisible) = (false, false);

    public void Show(int handId, PokerMode mode, IReadOnlyList<string> texts)
    {
        // Without this the cards of an earlier show would stay, and its sequence would still call
        // Stop and remove the new ones.
        Stop();
        foreach (var (index, text) in texts.Index())
        {
            var card = this.Add(new CardObj { Scale = CardScale * SeatCards.OpenFactor(texts.Count) }, SeatCards.OpenPlace(index, texts.Count).WithY(46));
            card.SetCardValue(text, isAnimate: true, index * Stagger, flipInPlace: true);
        }
        this.Add(new SeatLabel(), new Point(0, -24)).ShowHand(HandEvaluate.HandNameLocalization(handId, mode));
        (IsVisible, Opacity, this.Position) = (true, 0, new(-5, -50));
        // In place after 0.5 seconds, leaving at 3, cleared at 3.5.
        this.Sequence()
            .Append(this.MoveYTo(0, MoveSeconds)).Join(this.FadeTo(1, MoveSeconds))
            .Insert(3, this.MoveYTo(80, MoveSeconds)).Join(this.FadeTo(0, MoveSeconds))
            .Call(Stop);
    }

    public void Stop()
    {
        this.KillTweens();
        this.DestroyChildren();
        IsVisible = false;
    }
}
