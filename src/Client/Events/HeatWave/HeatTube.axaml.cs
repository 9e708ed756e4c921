/*
 * Animates one tube's ball through a round: Rise brings it up, SingleOut sets the picked one
 * apart, SetPrize fills in its content and Drop sinks it again. Open and Shut only add tweens to a
 * sequence that the caller owns. The tube carries the height while Ball carries scale and opacity,
 * so a new phase first halts the tweens of both; the flame is run separately.
 */
namespace Vell.Client;

/// <summary>One of the machine's four tubes: it brings up a ball, which opens to show its prize.</summary>
public sealed partial class HeatTube : Anchored
{
    const double Down = -340, High = -4, Low = -60, OpenSeconds = 0.2;

    readonly HeatBallArt _lid;

    public HeatTube(int colour)
    {
        InitializeComponent();
        Shell.Add(new HeatBallArt(colour, HeatBallArt.Lower));
        _lid = Shell.Add(new HeatBallArt(colour, HeatBallArt.Upper));
        this.Y = Down;
        Ball.Scale = 0;
    }

    public void Rise(double delay, bool isOnFire)
    {
        // The bobbing below repeats without end, between -4 and -38, so it has to be killed before
        // another move of the tube.
        Halt();
        _lid.Position = default;
        _lid.Opacity = Ball.Opacity = 1;
        Prize.Scale = 0;
        Ball.IsEnabled = true;
        Ball.ScaleTo(1, 1).Delay(delay).Ease(Ease.OutBack);
        this.MoveYTo(High, 0.5).Delay(delay).Ease(Ease.OutCubic)
            .OnComplete(() => this.MoveYTo(High - 34, 0.8).Ease(Ease.InOutSine).Forever(Loop.Yoyo));
        if (isOnFire) Burn(delay, 0.5);
    }

    /// <summary>The picked ball is held high and wobbles; the others sink and pale.</summary>
    public void SingleOut(bool isPicked)
    {
        Halt();
        Ball.IsEnabled = false;
        this.MoveYTo(isPicked ? High : Low, 1).Ease(Ease.OutCubic);
        Ball.ScaleTo(isPicked ? 1.18 : 0.95, 1);
        if (isPicked) Shell.PunchAngle(12, 1);
        else Ball.FadeTo(0.5, 0.3);
    }

    public void SetPrize(EventLevelReward prize, bool isWon)
    {
        Icon.Sprite = EventPrizes.Sprite(prize.Type, EventTheme.Of(PokerEventType.AlbumEvent));
        Icon.Grey = isWon ? 0 : 1;
        AmountText.Text = HeatPot.AmountOf(prize.Type, prize.Amount());
        // A prize whose amount is written as an empty text gets no panel.
        AmountPanel.IsVisible = AmountText.Text != "";
        AmountPanel.Opacity = isWon ? 1 : 0.6;
    }

    public void Open(Sequence show) => show
        .Append(_lid.MoveYTo(90, OpenSeconds)).Join(_lid.FadeTo(0, OpenSeconds))
        .Join(Prize.ScaleTo(1, 0.3).Ease(Ease.OutBack)).Join(Prize.MoveYTo(84, 0.3));

    /// <summary>
    /// Starts at a fixed time in the sequence, where Open instead follows whatever was appended
    /// before it.
    /// </summary>
    public void Shut(Sequence show, double at) => show
        .Insert(at, Prize.ScaleTo(0, 0.3)).Join(Prize.MoveYTo(0, 0.3)).Join(_lid.MoveYTo(0, OpenSeconds)).Join(_lid.FadeTo(1, OpenSeconds));

    public void Burn(double delay, double seconds)
    {
        Flame.KillTweens();
        Flame.IsVisible = true;
        Flame.ScaleTo(1, seconds).From(0).Delay(delay);
    }

    public void HideFlame()
    {
        // Also ends a Burn still waiting for its delay, which would otherwise light the flame
        // again.
        Flame.KillTweens();
        Flame.ScaleTo(0, 0.4).OnComplete(() => Flame.IsVisible = false);
    }

    public void Drop(double seconds)
    {
        Halt();
        Ball.IsEnabled = false;
        Ball.ScaleTo(0, seconds).Ease(Ease.InCubic);
        this.MoveYTo(Down, seconds).Ease(Ease.InCubic);
        HideFlame();
    }

    void Halt()
    {
        this.KillTweens();
        Ball.KillTweens();
    }
}
