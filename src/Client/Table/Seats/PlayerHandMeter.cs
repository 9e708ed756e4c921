/*
 * Animates a win chance as ring, colour and percentage, which Write sets together so that they
 * agree on every step. SetValues can be called again while the meter shows: the ring then runs
 * from its present value to the new odds. Hide fades the meter first and resets its visibility and
 * star at the end.
 */
namespace Vell.Client;

/// <summary>A seat's chance to win an all-in showdown, as a ring round a percentage. The best hand has a star.</summary>
public sealed class PlayerHandMeter : Border
{
    readonly Ring _ring = new() { Thickness = 9 };
    readonly TextBlock _percent = new() { Classes = { "number", "centred" } };
    readonly Picture _best = new() { Of = "⭐", Width = 32, Height = 32, Y = 42, Scale = 0 };
    readonly SolidColorBrush _colour = new();

    public PlayerHandMeter()
    {
        (IsVisible, IsHitTestVisible, Opacity) = (false, false, 0);
        // The ring keeps this one brush, so Write recolours it by changing the brush's colour.
        _ring.Stroke = _colour;
        Child = new Panel { Children = { _ring, _percent, _best } };
    }

    /// <param name="odds">0 to 1.</param>
    public void SetValues(double odds, bool isBest)
    {
        if (this.IsGone || !Values.PlayerSettings.HandMeter) return;
        // Also stops a fade-out from Hide, whose end would make the meter invisible again.
        this.KillTweens();
        IsVisible = true;
        this.Sequence()
            .Append(this.FadeTo(1, 0.3))
            .Join(Tween.Value(_ring.Value, odds, 1, Write).Ease(Ease.Linear))
            .Join(_best.ScaleTo(isBest ? 1 : 0, 0.5).Ease(isBest ? Ease.OutElastic : Ease.Linear));
    }

    public void Hide()
    {
        if (!IsVisible) return;
        this.KillTweens();
        this.FadeTo(0, 0.5).OnComplete(() => (IsVisible, _best.Scale) = (false, 0));
    }

    void Write(double odds) =>
        (_ring.Value, _colour.Color, _percent.Text) = (odds, Colors.Odds(odds), Use.ToPercentText(odds, "0.##"));
}
