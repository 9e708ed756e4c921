/*
 * Slides a card back between a hidden spot and its seat with one sequence that moves, turns and
 * fades it together. Show and Hide both finish a running slide first, then give Slide their
 * target.
 */
namespace Vell.Client;

/// <summary>A card back that belongs to a seat, and slides between the dealer's place and its own.</summary>
public sealed class BackCard : PlayingCard
{
    const double Seconds = 0.5;

    static readonly Point HidePosition = new(0, 270);

    readonly Point _showPosition;
    readonly double _showAngle;

    public BackCard(int sitNo, Point showPosition, double showAngle)
    {
        (SitNo, _showPosition, _showAngle) = (sitNo, showPosition, showAngle);
        (Width, Height, Opacity, this.Position) = (52, 73, 0, HidePosition);
    }

    public int SitNo { get; }

    public void Show(bool animate)
    {
        this.CompleteTweens();
        // Starts over from the hidden place even if the card already lies at its seat.
        this.Position = HidePosition;
        Slide(_showPosition, _showAngle, 1, animate);
    }

    public void Hide(bool animate)
    {
        this.CompleteTweens();
        Slide(HidePosition, 0, 0, animate);
    }

    public void ResetAll() => Hide(false);

    void Slide(Point place, double angle, double opacity, bool animate)
    {
        var slide = this.Sequence().Append(this.MoveTo(place, Seconds)).Join(this.TurnTo(angle, Seconds)).Join(this.FadeTo(opacity, Seconds));
        // Completing the new sequence at once leaves the card at the same end values.
        if (!animate) slide.Complete();
    }
}
