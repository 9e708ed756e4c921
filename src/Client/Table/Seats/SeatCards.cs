namespace Vell.Client;

/// <summary>Holds a seat's cards: a fan behind the face while they are hidden, a row over it when they are open. One move runs at a time.</summary>
public sealed class SeatCards : Anchored
{
    public const double OpenSeconds = 0.3;
    const double BackScale = 0.44, OpenScale = 0.72, Tilt = 14, TopRow = 260;

    static readonly Ease FoldShrink = Ease.Through((0, 0), (0.3, -0.8), (1, 1));

    Tween? _move;
    int _inwards = 1;
    bool _isFanned;

    public SeatCards() => (IsVisible, IsHitTestVisible) = (false, false);

    List<CardObj> Cards => [.. Children.OfType<CardObj>()];

    /// <summary>The more cards a hand has, the smaller they open.</summary>
    public static double OpenFactor(int count) => count switch { 2 => 1, 3 or 4 => 0.9, 7 => 0.7, _ => 0.75 };

    public static Point OpenPlace(int index, int count) => new TableFrame(0, -6, 0.78, 0.78)[PointOf(Positions.SitCardLocalMove, index, count)];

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
            var (at, point) = (delay + index * stagger, PointOf(Positions.SitCardLocalPosition, index, cards.Count));
            var (place, angle) = (new TableFrame(80, 34, Wide: 0.8)[point], (Positions.SitCardLocalRotate.GetValueOrDefault(cards.Count)?[index] ?? 0) - Tilt);
            card.ResetCard();
            (card.Opacity, card.Scale, card.WorldPosition) = (0, 0.7, TablePlaces.DealSpot);
            move.Insert(at, card.MoveTo(_inwards * place.X, place.Y - point.X / 5, 0.4).OnStart(() => Audio.PlayOneShot(Audio._audio.Deal)))
                .Join(card.TurnTo(_inwards * angle, 0.35).From(_inwards * 120))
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
        var (side, row) = (_inwards > 0 ? 0 : 1, this.WorldPosition.Y > TopRow ? 1 : 0);
        var parting = Positions.SitCardFoldLocalMove[side][row];
        var move = this.Sequence()
            .Append(this.ScaleTo(0.75, 0.35).Ease(FoldShrink))
            .Join(this.MoveToWorld(target, 0.5))
            .Join(this.TurnBy(Positions.SitCardFoldRotateZ[side].Z, 0.45).Ease(Ease.OutCirc))
            .Insert(0.35, first.TurnBy(Positions.SitCardFoldRotate[1 - side].Z, 0.2))
            .Insert(0.8, first.FadeTo(0, 0.2));
        if (cards is [_, var second, ..])
        {
            move.Insert(0.35, second.MoveTo(parting.X, parting.Y, 0.35))
                .Join(second.TurnBy(Positions.SitCardFoldRotate[side].Z, 0.3).Ease(Ease.OutCirc))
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
            move.Insert(0, card.MoveTo(OpenPlace(index, cards.Count), OpenSeconds))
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

    /// <summary>A hand of a size that no game has is spread like the longest.</summary>
    static TablePoint PointOf(IReadOnlyDictionary<int, IReadOnlyList<TablePoint>> layouts, int index, int count) =>
        layouts.TryGetValue(count, out var points)
            ? points[index]
            : layouts[7][0] with { X = layouts[7][^1].X * (2.0 * index - count + 1) / Math.Max(1, count - 1) };

    Sequence Begin(bool isFanned)
    {
        Settle();
        this.Position = default;
        this.Scale = 1;
        this.Angle = 0;
        IsVisible = true;
        _isFanned = isFanned;
        ZIndex = isFanned ? -1 : 1;
        var move = this.Sequence();
        _move = move;
        return move;
    }
}
