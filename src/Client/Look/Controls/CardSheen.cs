namespace Vell.Client;

/// <summary>A strip of light that runs once over a metal card, each time at another speed and in either direction.</summary>
class CardSheen : Control
{
    static readonly double[] Speeds = [-1.75, -1.5, -1.25, -1, 1, 1.25, 1.5, 1.75];
    static readonly GradientStops Light = [new(Colors.whiteAlpha, 0), new(Colors.whiteAlpha07, 0.5), new(Colors.whiteAlpha, 1)];

    double _at;

    public CardSheen() => IsVisible = false;

    /// <param name="seconds">For a run from left to right that takes this long.</param>
    public Tween Sweep(double? seconds = null)
    {
        var speed = 1 / seconds ?? Speeds[Random.Shared.Next(Speeds.Length)];
        return Tween.Value(-Math.Sign(speed), Math.Sign(speed), 1 / Math.Abs(speed), (double at) =>
        {
            (_at, IsVisible) = (at, Math.Abs(at) < 1);
            InvalidateVisual();
        }).Ease(Ease.Linear);
    }

    public override void Render(DrawingContext context)
    {
        var strip = new LinearGradientBrush
        {
            StartPoint = new RelativePoint(_at * 1.2 + 0.2, 0.4, RelativeUnit.Relative),
            EndPoint = new RelativePoint(_at * 1.2 + 0.8, 0.6, RelativeUnit.Relative),
            GradientStops = Light,
        };
        context.DrawRectangle(strip.ToImmutable(), null, new RoundedRect(new Rect(Bounds.Size), Bounds.Width * PlayingCard.Roundness));
    }
}
