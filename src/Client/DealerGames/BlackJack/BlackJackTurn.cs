/*
 * Shows the time left for one hand as a shrinking, colour-changing bar. Run moves the single bar
 * to the hand in turn and restarts it; Stop shrinks it away and hides it.
 */
namespace Vell.Client;

/// <summary>The time that the hand in turn has left, as a bar under its cards.</summary>
public sealed class BlackJackTurn : Border
{
    readonly SolidColorBrush _colour = new();
    /// <summary>
    /// The pivot on the left edge makes the bar shrink towards the left.
    /// </summary>
    readonly Border _filler = new() { CornerRadius = new(4), Pivot = new(0, 0.5) };

    public BlackJackTurn()
    {
        Height = 16;
        Padding = new(4);
        CornerRadius = new(8);
        Background = Palette.Brush("Night");
        (Child, _filler.Background, IsVisible) = (_filler, _colour, false);
    }

    public void Run(BlackJackHand hand, TurnTime time)
    {
        // Also drops a Stop under way, whose end would hide the bar again.
        this.KillTweens();
        this.SetParent(hand, keepPlace: false);
        Width = hand.RowWidth + 16;
        IsVisible = true;
        this.Scale = 0.9;
        this.Y = -95;
        Show(0);
        this.ScaleTo(1, 0.9).Ease(Ease.OutElastic);
        Tween.Value(0, 1, time.Left, Show).Ease(Ease.Linear).RealTime().On(this);

        // Starting from a fill of 0.8, half the remaining time leaves 0.4.
        void Show(double progress) => (_filler.ScaleX, _colour.Color) = (time.Fill * (1 - progress), time.ColorAt(progress));
    }

    public void Stop()
    {
        this.KillTweens();
        if (IsVisible) this.ScaleTo(0, 0.2).Ease(Ease.OutBounce).OnComplete(() => IsVisible = false);
    }
}
