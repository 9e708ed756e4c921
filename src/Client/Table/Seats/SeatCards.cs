namespace Vell.Client;

/// <summary>Holds a seat's cards: a fan behind the face while they are hidden, a row over it when they are open. One move runs at a time.</summary>
public sealed class SeatCards : Anchored
{
    public const double OpenSeconds = 0.3;
    const double BackScale = 0.44, OpenScale = 0.72;

    static readonly Ease FoldShrink = Ease.Through((0, 0), (0.3, -0.8), (1, 1));

    Tween? _move;
    int _inwards = 1;
    bool _isFanned;

    public SeatCards() => (IsVisible, IsHitTestVisible) = (false, false);

    List<CardObj> Cards => [.. Children.OfType<CardObj>()];

    /// <summary>The more cards a hand has, the smaller they open.</summary>
    public static double OpenFactor(int count) => count switch { 2 => 1, 3 or 4 => 0.9, 7 => 0.7, _ => 0.75 };

    /// <summary>How far from the middle of an open row a card lies.</summary>
    public static double OpenOffset(int index, int count) => (index - (count - 1) / 2.0) * Math.Clamp(132.0 / Math.Max(1, count - 1), 31, 78);

    /// <summary>Turns the fan towards the middle of the table: 1 is to the right. Open cards stay where they are.</summary>
    public void Face(int inwards)
    {
        if (inwards == _inwards) return;
        _inwards = inwards;
        if (!_isFanned) return;
        Settle();
        foreach (var card in Cards) (card.X, card.Angle) = (-card.X, -card.Angle);
    }

    public void Deal(Func<List<CardObj>> take, double delay, double stagger, bool animate)
    {
        var move = Begin(isFanned: true);
        var cards = take();
        foreach (var (index, card) in cards.Index())
        {
            var (at, spread) = (delay + index * stagger, (index - (cards.Count - 1) / 2.0) * Math.Min(1, 2.4 / cards.Count));
            card.ResetCard();
            (card.Opacity, card.Scale, card.WorldPosition) = (0, 0.7, TableLayout.DealSpot);
            move.Insert(at, card.MoveTo(_inwards * (76 + spread * 18), 14 - spread * 9, 0.4).OnStart(() => Audio.PlayOneShot(Audio._audio.Deal)))
                .Join(card.TurnTo(-_inwards * (12 + spread * 14), 0.35).From(_inwards * 120))
                .Join(card.ScaleTo(BackScale, 0.25))
                .Join(card.FadeTo(1, 0.25));
        }
        if (!animate) Settle();
    }

    /// <summary>Throws the cards, spinning, to a point of the table, where they part and fade.</summary>
    public void Fold(Point target)
    {
        Settle();
        if (!IsVisible || Cards is not [var first, ..] cards) return;
        (this.Position, _isFanned) = (first.Position, false);
        foreach (var (index, card) in cards.Index())
        {
            card.ResetCard();
            (card.Position, card.Scale, card.Opacity) = (default, BackScale, index < 2 ? 1 : 0);
        }
        var move = this.Sequence()
            .Append(this.ScaleTo(0.75, 0.35).Ease(FoldShrink))
            .Join(this.MoveToWorld(target, 0.5))
            .Join(this.TurnBy(-700 * _inwards, 0.45).Ease(Ease.OutCirc))
            .Insert(0.35, first.TurnBy(20 * _inwards, 0.2))
            .Insert(0.8, first.FadeTo(0, 0.2));
        if (cards is [_, var second, ..])
        {
            move.Insert(0.35, second.MoveTo(20 * _inwards, this.WorldPosition.Y > 200 ? -10 : 10, 0.35))
                .Join(second.TurnBy(-20 * _inwards, 0.3).Ease(Ease.OutCirc))
                .Insert(0.8, second.FadeTo(0, 0.2));
        }
        _move = move.OnEnd(() => IsVisible = false);
    }

    public void Open(List<CardObj> cards, IReadOnlyList<string> texts, bool animate)
    {
        var move = Begin(isFanned: false);
        foreach (var (index, card) in cards.Index())
        {
            card.Opacity = 1;
            card.SetCardValue(texts[index], animate);
            move.Insert(0, card.MoveTo(OpenOffset(index, cards.Count), 10, OpenSeconds))
                .Join(card.ScaleTo(OpenScale * OpenFactor(cards.Count), OpenSeconds))
                .Join(card.TurnTo(0, OpenSeconds));
        }
        if (!animate) Settle();
    }

    /// <summary>Puts the cards where the running move would leave them, without the sounds on the way.</summary>
    public void Settle() => _move?.Complete(callbacks: false);

    public void Hide()
    {
        _move?.Kill();
        IsVisible = _isFanned = false;
    }

    Sequence Begin(bool isFanned)
    {
        Settle();
        (this.Position, this.Scale, this.Angle, IsVisible, _isFanned, ZIndex) = (default, 1, 0, true, isFanned, isFanned ? -1 : 1);
        var move = this.Sequence();
        _move = move;
        return move;
    }
}
