/*
 * Paints a box behind its child and lays that child out inside the padding and border. Render
 * works from the back to the front: outer shadows, background, inset shadows, then the border. An
 * even border is stroked with a pen, while an uneven one is filled as the area between two
 * outlines that Ring builds. Measuring and arranging both go through Edge, so the space asked for
 * and the space kept free agree.
 */
namespace Vell.Client;

/// <summary>A border for gradients and shadows: it draws them by <see cref="Wash"/> and <see cref="Shade"/>, at a fraction of the toolkit's cost.</summary>
public class Surface : Decorator
{
    public static readonly StyledProperty<IBrush?> BackgroundProperty = Border.BackgroundProperty.AddOwner<Surface>();
    public static readonly StyledProperty<IBrush?> BorderBrushProperty = Border.BorderBrushProperty.AddOwner<Surface>();
    public static readonly StyledProperty<Thickness> BorderThicknessProperty = Border.BorderThicknessProperty.AddOwner<Surface>();
    public static readonly StyledProperty<CornerRadius> CornerRadiusProperty = Border.CornerRadiusProperty.AddOwner<Surface>();
    public static readonly StyledProperty<BoxShadows> BoxShadowProperty = Border.BoxShadowProperty.AddOwner<Surface>();

    static Surface()
    {
        // Scaled.PixelsProperty is listed because Render hands its value to each Shade, which
        // would otherwise keep an outdated one.
        AffectsRender<Surface>(BackgroundProperty, BorderBrushProperty, BorderThicknessProperty, CornerRadiusProperty,
            BoxShadowProperty, Scaled.PixelsProperty);
        // The border is part of Edge, so a new thickness changes the size and not just the
        // picture.
        AffectsMeasure<Surface>(BorderThicknessProperty);
    }

    public IBrush? Background { get => GetValue(BackgroundProperty); set => SetValue(BackgroundProperty, value); }

    public IBrush? BorderBrush { get => GetValue(BorderBrushProperty); set => SetValue(BorderBrushProperty, value); }

    public Thickness BorderThickness { get => GetValue(BorderThicknessProperty); set => SetValue(BorderThicknessProperty, value); }

    public CornerRadius CornerRadius { get => GetValue(CornerRadiusProperty); set => SetValue(CornerRadiusProperty, value); }

    public BoxShadows BoxShadow { get => GetValue(BoxShadowProperty); set => SetValue(BoxShadowProperty, value); }

    Thickness Edge => Padding + BorderThickness;

    public sealed override void Render(DrawingContext context)
    {
        // A line that is the same on all sides lies across the edge of the shape; any other is a ring along its inside.
        var line = BorderThickness.IsUniform ? BorderThickness.Left : 0;
        // The pen is centred on its path, so the shape shrinks by half a line to keep the stroke
        // within the bounds: a line of 4 moves each side in by 2.
        var shape = new RoundedRect(new Rect(Bounds.Size).Deflate(line / 2), CornerRadius);
        if (shape.Rect.Width <= 0 || shape.Rect.Height <= 0) return;
        DrawShades(isInset: false);
        Wash.Fill(context, Background, shape);
        DrawShades(isInset: true);
        if (line > 0) context.DrawRectangle(null, new Pen(BorderBrush, line), shape);
        else if (BorderThickness != default) context.DrawGeometry(BorderBrush, null, Ring());

        void DrawShades(bool isInset)
        {
            foreach (var shadow in BoxShadow)
            {
                // Each shadow belongs to just one of the two passes, and an empty one is skipped.
                if (shadow.IsInset == isInset && shadow != default) context.Custom(new Shade(shape, shadow, GetValue(Scaled.PixelsProperty)));
            }
        }
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        // Without a child it still asks for room for its padding and border.
        if (Child is null) return new Size().Inflate(Edge);
        Child.Measure(availableSize.Deflate(Edge));
        return Child.DesiredSize.Inflate(Edge);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        Child?.Arrange(new Rect(finalSize).Deflate(Edge));
        return finalSize;
    }

    StreamGeometry Ring()
    {
        var (area, line, corners) = (new Rect(Bounds.Size), BorderThickness, CornerRadius);
        var ring = new StreamGeometry();
        // The figure is complete once this is disposed, which happens on return, before the caller
        // draws the ring.
        using var pen = ring.Open();
        // Both outlines run the same way round; this rule leaves the inner one hollow.
        pen.SetFillRule(FillRule.EvenOdd);
        Trace(area, corners);
        Trace(area.Deflate(line), new(Less(corners.TopLeft, line.Left, line.Top), Less(corners.TopRight, line.Right, line.Top),
            Less(corners.BottomRight, line.Right, line.Bottom), Less(corners.BottomLeft, line.Left, line.Bottom)));
        return ring;

        // The inner corner stays a circle, reduced by the thicker of its two sides and never below
        // zero: radius 12 beside lines of 1 and 4 gives 8, radius 3 gives a square corner.
        static double Less(double radius, double side, double end) => Math.Max(0, radius - Math.Max(side, end));

        void Trace(Rect edge, CornerRadius radii)
        {
            // Starts just past the top left corner, where the last turn ends.
            pen.BeginFigure(edge.TopLeft + new Vector(radii.TopLeft, 0), isFilled: true);
            Turn(edge.TopRight, new(-1, 0), new(0, 1), radii.TopRight);
            Turn(edge.BottomRight, new(0, -1), new(-1, 0), radii.BottomRight);
            Turn(edge.BottomLeft, new(1, 0), new(0, -1), radii.BottomLeft);
            Turn(edge.TopLeft, new(0, 1), new(1, 0), radii.TopLeft);
            pen.EndFigure(isClosed: true);
        }

        // Here back points along the side just drawn and on along the next. At a top right corner
        // of (100, 0) with radius 10, the line ends at (90, 0) and the arc at (100, 10).
        void Turn(Point corner, Vector back, Vector on, double radius)
        {
            pen.LineTo(corner + back * radius);
            if (radius > 0) pen.ArcTo(corner + on * radius, new Size(radius, radius), 0, false, SweepDirection.Clockwise);
        }
    }
}
