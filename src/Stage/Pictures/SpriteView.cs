namespace Vell.Stage;

/// <summary>Shows a sprite by name, or any image: sliced, partly filled, tinted, grey, glowing, round or with soft edges.</summary>
public partial class SpriteView : Control
{
    public static readonly StyledProperty<string?> SpriteProperty = AvaloniaProperty.Register<SpriteView, string?>(nameof(Sprite));
    public static readonly StyledProperty<IImage?> SourceProperty = AvaloniaProperty.Register<SpriteView, IImage?>(nameof(Source));
    public static readonly StyledProperty<Stretch> StretchProperty = AvaloniaProperty.Register<SpriteView, Stretch>(nameof(Stretch), Stretch.Uniform);
    public static readonly StyledProperty<Thickness?> SliceProperty = AvaloniaProperty.Register<SpriteView, Thickness?>(nameof(Slice));
    public static readonly StyledProperty<double> FillProperty = AvaloniaProperty.Register<SpriteView, double>(nameof(Fill), 1);
    public static readonly StyledProperty<FillDirection> FillDirectionProperty = AvaloniaProperty.Register<SpriteView, FillDirection>(nameof(FillDirection));
    public static readonly StyledProperty<Color> TintProperty = AvaloniaProperty.Register<SpriteView, Color>(nameof(Tint), Colors.White);
    public static readonly StyledProperty<double> GreyProperty = AvaloniaProperty.Register<SpriteView, double>(nameof(Grey));
    public static readonly StyledProperty<Color> GlowProperty = AvaloniaProperty.Register<SpriteView, Color>(nameof(Glow));
    public static readonly StyledProperty<bool> IsRoundProperty = AvaloniaProperty.Register<SpriteView, bool>(nameof(IsRound));
    public static readonly StyledProperty<CornerRadius> CornerRadiusProperty = Border.CornerRadiusProperty.AddOwner<SpriteView>();
    public static readonly StyledProperty<double> SoftEdgeProperty = AvaloniaProperty.Register<SpriteView, double>(nameof(SoftEdge));

    // Remembered, because the picture shown before may be disposed by now.
    (Size, Thickness?)? _size;

    static SpriteView() => AffectsRender<SpriteView>(
        StretchProperty, SliceProperty, FillProperty, FillDirectionProperty, TintProperty, GreyProperty, GlowProperty, IsRoundProperty, CornerRadiusProperty,
        SoftEdgeProperty);

    /// <summary>A name in <see cref="Sprites"/>. It shows while there is no <see cref="Source"/>, so it can stand in for a late picture.</summary>
    public string? Sprite { get => GetValue(SpriteProperty); set => SetValue(SpriteProperty, value); }
    public IImage? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }
    public Stretch Stretch { get => GetValue(StretchProperty); set => SetValue(StretchProperty, value); }

    /// <summary>The border that keeps its size while the middle stretches over the whole view; the sprite's own unless set.</summary>
    public Thickness? Slice { get => GetValue(SliceProperty); set => SetValue(SliceProperty, value); }

    /// <summary>The part that shows, 0 to 1.</summary>
    public double Fill { get => GetValue(FillProperty); set => SetValue(FillProperty, value); }
    public FillDirection FillDirection { get => GetValue(FillDirectionProperty); set => SetValue(FillDirectionProperty, value); }
    public Color Tint { get => GetValue(TintProperty); set => SetValue(TintProperty, value); }

    /// <summary>0 for full colour, 1 for none.</summary>
    public double Grey { get => GetValue(GreyProperty); set => SetValue(GreyProperty, value); }
    public Color Glow { get => GetValue(GlowProperty); set => SetValue(GlowProperty, value); }
    public bool IsRound { get => GetValue(IsRoundProperty); set => SetValue(IsRoundProperty, value); }
    public CornerRadius CornerRadius { get => GetValue(CornerRadiusProperty); set => SetValue(CornerRadiusProperty, value); }

    /// <summary>The width over which the picture fades out towards its edge.</summary>
    public double SoftEdge { get => GetValue(SoftEdgeProperty); set => SetValue(SoftEdgeProperty, value); }

    /// <summary>What is on show: the source, else the named sprite if it has arrived.</summary>
    public IImage? Image { get; private set; }

    protected override bool BypassFlowDirectionPolicies => true;

    Thickness SliceInUse => Slice ?? (Image as Sprite)?.Slice ?? default;

    protected override Size MeasureOverride(Size availableSize)
    {
        if (Image is null) return default;
        return SliceInUse == default ? Stretch.CalculateSize(availableSize, Image.Size) : default(Size).Inflate(SliceInUse);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == SpriteProperty || change.Property == SourceProperty) Refresh();
        else if (change.Property == StretchProperty || change.Property == SliceProperty) InvalidateMeasure();
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Sprites.Changed += Refresh;
        Refresh();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        Sprites.Changed -= Refresh;
    }

    void Refresh()
    {
        var image = Source ?? Sprites.Find(Sprite);
        if (image == Image) return;
        if (SizeOf(image) != _size) InvalidateMeasure();
        (Image, _size) = (image, SizeOf(image));
        InvalidateVisual();
    }

    static (Size, Thickness?)? SizeOf(IImage? image) => image is null ? null : (image.Size, (image as Sprite)?.Slice);
}
