namespace Vell.Client;

/// <summary>The time that the seat in turn has left, as a ring around its picture.</summary>
public sealed class TurnRing : Ring
{
    readonly SolidColorBrush _colour = new();

    public TurnRing()
    {
        Width = 136;
        Height = 136;
        Thickness = 12;
        Stroke = _colour;
        IsVisible = IsHitTestVisible = false;
    }

    /// <summary>-1 while it does not run.</summary>
    public int SitNo { get; private set; } = -1;

    public void Run(Sit sit, TurnTime time)
    {
        Stop();
        this.SetParent(sit.TurnRingArea, keepPlace: false);
        Run(time);
        (SitNo, this.Scale) = (sit.SitNo, 0.8);
        this.ScaleTo(1, 0.9).Ease(Ease.OutElastic);
    }

    public void Run(TurnTime time)
    {
        this.KillTweens();
        IsVisible = true;
        Show(0);
        Tween.Value(0, 1, time.Left, Show).Ease(Ease.Linear).RealTime().On(this);

        void Show(double progress) => (Value, _colour.Color) = (time.Fill * (1 - progress), time.ColorAt(progress));
    }

    public void Stop()
    {
        this.KillTweens();
        (SitNo, IsVisible) = (-1, false);
    }
}
