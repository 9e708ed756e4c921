using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// A playing card in play: it turns over, and shows whether it is part of the winning hand. The last call wins.
/// All of that happens inside it, so whoever deals it is free to move, scale, turn and fade the card itself.
/// </summary>
public class CardObj : Panel
{
    const double HalfTurn = 0.15, Lifting = 0.2, Marking = 0.2;
    const double LiftGrowth = 0.08, WinGrowth = 0.05, LoserShade = 0.55;

    readonly PlayingCard _face = new() { MayLag = true };
    readonly Border _shade = new() { Background = Brush.Parse("#0C0322"), Opacity = 0 };
    readonly CardSheen _sheen = new();
    readonly Panel _inner;
    Tween? _turning, _marking;
    double _turn, _lift, _raise;
    (string? Text, SpecialCard? Metal) _front;

    public CardObj()
    {
        (Width, Height) = (118, 165);
        Children.Add(_inner = new Panel { Children = { _face, _sheen, _shade, Bingo } });
    }

    /// <summary>Its other side has come into view.</summary>
    public event Action? Turned;

    /// <summary>Empty while the card is face down or turning back.</summary>
    public Card CardValue { get; } = new();

    public bool IsRedCard => CardValue.Suit is "h" or "d";

    /// <summary>Whether the face is the side that shows at this moment.</summary>
    public bool IsFaceUp => _turn >= 90;

    public bool IsHighlighted => _face.Lit;

    public bool IsGreyedOut => _shade.Opacity > 0;

    /// <summary>The mark of a card that is on the player's bingo card.</summary>
    public Control Bingo { get; } = new Picture
    {
        Of = "⭐", IsVisible = false, Width = 46, Height = 46, Margin = new Thickness(-6, 0, 0, 28),
        HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Bottom,
    };

    internal SpecialCard? Metal => _face.Metal;

    protected override bool BypassFlowDirectionPolicies => true;

    /// <summary>Turns the card face up, lifting it meanwhile unless it flips in place. "?" changes nothing.</summary>
    /// <param name="golds">The table's special cards.</param>
    public void SetCardValue(string value, bool isAnimate = false, double delay = 0, bool flipInPlace = false, IEnumerable<SpecialCards>? golds = null)
    {
        if (value is "" or ['?', ..]) return;
        CardValue.Set(value);
        _front = (value, golds?.FirstOrDefault(special => special.Value == value)?.Type);
        ResetColor(isAnim: true);
        StopTurning(isAnimate ? 0 : 180);
        if (!isAnimate) return;

        var flip = flipInPlace ? delay : delay + Lifting;
        var turning = this.Sequence().Insert(flip, Turn(180));
        if (!flipInPlace) turning.Insert(delay, Lift(1)).Insert(flip + 2 * HalfTurn, Lift(0));
        if (_front.Metal is not null) turning.Insert(flip + 2 * HalfTurn, _sheen.Sweep());
        _turning = turning;
    }

    /// <param name="resetPos">Slides the card back to the middle of its place afterwards.</param>
    public void TurnBack(bool isAnimate = false, double delay = 0, bool resetPos = false)
    {
        if (!isAnimate)
        {
            ResetCard();
            return;
        }
        CardValue.Clear();
        StopTurning(_turn);
        var turning = this.Sequence().Insert(delay, Turn(0)).Call(delay + HalfTurn, () => Mark(lit: false, shade: 0, raise: 0, Marking));
        if (resetPos) turning.Insert(delay + 2 * HalfTurn, this.MoveXTo(0, Lifting));
        _turning = turning;
    }

    /// <summary>A plain card, face down, at once.</summary>
    public void ResetCard(bool resetRotation = true)
    {
        CardValue.Clear();
        StopTurning(0);
        Mark(lit: false, shade: 0, raise: 0, seconds: 0);
        Bingo.IsVisible = false;
        if (resetRotation) (this.Angle, this.AngleX, this.AngleY) = (0, 0, 0);
    }

    public void ResetColor(bool isAnim = false) => Mark(lit: false, shade: 0, raise: 0, isAnim ? Marking : 0);

    /// <summary>A winning card glows and rises, except in Omaha; a losing one turns dark.</summary>
    public void WinOrUnWin(bool isWin, bool isOmaha = false)
    {
        var standsOut = isWin && !isOmaha;
        Mark(standsOut, isWin ? 0 : LoserShade, standsOut ? 1 : 0, Marking);
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        _shade.CornerRadius = new CornerRadius(e.NewSize.Width * PlayingCard.Roundness);
    }

    Tween Turn(double degrees) => this.To(() => _turn, turn => Pose(turn, _lift, _raise), degrees, 2 * HalfTurn).Ease(Ease.Linear);

    Tween Lift(double share) => this.To(() => _lift, lift => Pose(_turn, lift, _raise), share, Lifting).Ease(Ease.Linear);

    void StopTurning(double degrees)
    {
        _turning?.Kill();
        _sheen.IsVisible = false;
        Pose(degrees, 0, _raise);
    }

    void Mark(bool lit, double shade, double raise, double seconds)
    {
        _marking?.Kill();
        _face.Lit = lit;
        if (seconds > 0 && (shade != _shade.Opacity || raise != _raise))
        {
            _marking = _inner.Sequence().Append(_shade.FadeTo(shade, seconds)).Join(this.To(() => _raise, share => Pose(_turn, _lift, share), raise, seconds));
            return;
        }
        _shade.Opacity = shade;
        Pose(_turn, _lift, raise);
    }

    // Narrowed instead of turned in perspective, which costs three times as much.
    void Pose(double turn, double lift, double raise)
    {
        var wasFaceUp = IsFaceUp;
        (_turn, _lift, _raise) = (turn, lift, raise);
        (_face.Of, _face.Metal) = IsFaceUp ? _front : default;
        var size = 1 + lift * LiftGrowth + raise * WinGrowth;
        _inner.ScaleXY = new Vector(size * Math.Abs(double.CosPi(turn / 180)), size);
        if (IsFaceUp == wasFaceUp) return;
        if (wasFaceUp) Bingo.IsVisible = false;
        Turned?.Invoke();
    }
}
