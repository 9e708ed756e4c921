/*
 * Draws a gauge in two strokes round one centre, a full track and over it an arc as long as Value
 * asks, with centre and radius both taken from the width alone.
 */
namespace Vell.Client;

/// <summary>A ring that is filled clockwise from the top by Value, 0 to 1: time left, level, loading.</summary>
public class Ring : Control
{
    public static readonly StyledProperty<double> ValueProperty = AvaloniaProperty.Register<Ring, double>(nameof(Value));
    public static readonly StyledProperty<double> ThicknessProperty = AvaloniaProperty.Register<Ring, double>(nameof(Thickness), 8);
    public static readonly StyledProperty<IBrush?> StrokeProperty = AvaloniaProperty.Register<Ring, IBrush?>(nameof(Stroke));
    public static readonly StyledProperty<IBrush?> TrackProperty = AvaloniaProperty.Register<Ring, IBrush?>(nameof(Track));

    static Ring() => AffectsRender<Ring>(ValueProperty, ThicknessProperty, StrokeProperty, TrackProperty);

    public double Value { get => GetValue(ValueProperty); set => SetValue(ValueProperty, value); }
    public double Thickness { get => GetValue(ThicknessProperty); set => SetValue(ThicknessProperty, value); }
    public IBrush? Stroke { get => GetValue(StrokeProperty); set => SetValue(StrokeProperty, value); }
    public IBrush? Track { get => GetValue(TrackProperty); set => SetValue(TrackProperty, value); }

    public override void Render(DrawingContext context)
    {
        double r = (Bounds.Width - Thickness) / 2, c = Bounds.Width / 2;
        context.DrawEllipse(null, new Pen(Track, Thickness), new Point(c, c), r, r);
        // An arc that ends exactly where it began would have no length, so a full ring stops just
        // short of its start and the round caps cover the gap.
        var value = Math.Clamp(Value, 0, 0.9999);
        if (value == 0) return;
        // Angles start at three o'clock and grow clockwise, as y points down; the quarter turn
        // back moves zero to the top. A value of 0.25 gives 0, the rightmost point.
        var end = value * Math.Tau - Math.PI / 2;
        var arc = new StreamGeometry();
        using (var g = arc.Open())
        {
            g.BeginFigure(new Point(c, c - r), false);
            g.ArcTo(new Point(c + r * Math.Cos(end), c + r * Math.Sin(end)), new Size(r, r), 0, value > 0.5, SweepDirection.Clockwise);
            g.EndFigure(false);
        }
        // Two units thinner than the track, which leaves one unit of it visible on each side.
        context.DrawGeometry(null, new Pen(Stroke, Thickness - 2, lineCap: PenLineCap.Round), arc);
    }
}
