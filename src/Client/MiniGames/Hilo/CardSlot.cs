namespace Vell.Client;

/// <summary>The card that is guessed on, and to its right the deck from which the next one is turned.</summary>
public sealed class CardSlot : Anchored
{
    CardObj? _next;

    public double CardWidth { get; set; } = 150;
    public double Gap { get; set; } = 12;

    public CardObj Current { get; private set; } = null!;

    double Aside => (CardWidth + Gap) / 2;

    protected override bool BypassFlowDirectionPolicies => true;

    /// <summary>Clears it and shows this card, or a back.</summary>
    public void Lay(string? card, bool isAnimated = false)
    {
        this.KillTweens();
        this.DestroyChildren();
        Width = 2 * CardWidth + Gap;
        Height = Math.Round(CardWidth * 1.4);
        foreach (var depth in (int[])[2, 1, 0]) NewCard(Aside + 5 * depth).Y = -4 * depth;
        _next = null;
        Current = NewCard(-Aside);
        Current.SetCardValue(card ?? "", isAnimated);
    }

    /// <summary>Turns the next card on the deck.</summary>
    public CardObj Turn(string card)
    {
        if (_next is not null) Lay(_next.CardValue.Value);
        _next = NewCard(Aside);
        _next.SetCardValue(card, isAnimate: true);
        return _next;
    }

    /// <summary>The turned card slides over and takes the place of the current one, which then goes.</summary>
    public void Advance(double delay, double seconds = 0.3)
    {
        var (old, next) = (Current, _next!);
        Current = next;
        _next = null;
        next.MoveXTo(-Aside, seconds).Delay(delay);
        old.Destroy(delay + seconds + 0.2);
    }

    CardObj NewCard(double x) => this.Add(new CardObj { Width = CardWidth, Height = Height }, new Point(x, 0));
}
