namespace Vell.Client;

/// <summary>A surface that stands on a backdrop. It looks like a border, but its <see cref="Shade"/> costs a tenth of the toolkit's shadow.</summary>
public class Pane : Decorator
{
    public static readonly StyledProperty<IBrush?> BackgroundProperty = Border.BackgroundProperty.AddOwner<Pane>();
    public static readonly StyledProperty<IBrush?> BorderBrushProperty = Border.BorderBrushProperty.AddOwner<Pane>();
    public static readonly StyledProperty<Thickness> BorderThicknessProperty = Border.BorderThicknessProperty.AddOwner<Pane>();
    public static readonly StyledProperty<CornerRadius> CornerRadiusProperty = Border.CornerRadiusProperty.AddOwner<Pane>();
    public static readonly StyledProperty<BoxShadows> BoxShadowProperty = Border.BoxShadowProperty.AddOwner<Pane>();

    static Pane()
    {
        AffectsRender<Pane>(BackgroundProperty, BorderBrushProperty, BorderThicknessProperty, CornerRadiusProperty, BoxShadowProperty);
        AffectsMeasure<Pane>(BorderThicknessProperty);
    }

    public IBrush? Background { get => GetValue(BackgroundProperty); set => SetValue(BackgroundProperty, value); }

    public IBrush? BorderBrush { get => GetValue(BorderBrushProperty); set => SetValue(BorderBrushProperty, value); }

    /// <summary>The same on all sides.</summary>
    public Thickness BorderThickness { get => GetValue(BorderThicknessProperty); set => SetValue(BorderThicknessProperty, value); }

    /// <summary>The same at all corners.</summary>
    public CornerRadius CornerRadius { get => GetValue(CornerRadiusProperty); set => SetValue(CornerRadiusProperty, value); }

    public BoxShadows BoxShadow { get => GetValue(BoxShadowProperty); set => SetValue(BoxShadowProperty, value); }

    Thickness Edge => Padding + BorderThickness;

    public sealed override void Render(DrawingContext context)
    {
        var rim = BorderThickness.Left;
        var shape = new RoundedRect(new Rect(Bounds.Size).Deflate(rim / 2), CornerRadius);
        BoxShadows inside = default;
        foreach (var shadow in BoxShadow)
        {
            if (shadow.IsInset) inside = new(shadow);
            else context.Custom(new Shade(shape.Rect, CornerRadius.TopLeft, shadow));
        }
        context.DrawRectangle(Background, rim > 0 ? new Pen(BorderBrush, rim) : null, shape, inside);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        if (Child is null) return new Size().Inflate(Edge);
        Child.Measure(availableSize.Deflate(Edge));
        return Child.DesiredSize.Inflate(Edge);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        Child?.Arrange(new Rect(finalSize).Deflate(Edge));
        return finalSize;
    }
}
