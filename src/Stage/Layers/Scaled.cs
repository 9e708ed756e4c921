namespace Vell.Stage;

/// <summary>Shows its child, the canvas of 1920 x 1080 units, as large as fits, and tells all below how many pixels a unit has.</summary>
public class Scaled : Decorator
{
    public static readonly Size CanvasSize = new(1920, 1080);

    public static readonly AttachedProperty<double> PixelsProperty = AvaloniaProperty.RegisterAttached<Scaled, Control, double>("Pixels", 1, inherits: true);
    /// <summary>Keeps an element with all it contains as one bitmap, in the pixels it has in the window: for what moves or fades as a whole.</summary>
    public static readonly AttachedProperty<bool> AsBitmapProperty = AvaloniaProperty.RegisterAttached<Scaled, Control, bool>("AsBitmap");

    static Scaled()
    {
        AsBitmapProperty.Changed.AddClassHandler<Control>((element, _) =>
        {
            element.AttachedToVisualTree -= FitBitmap;
            if (GetAsBitmap(element)) element.AttachedToVisualTree += FitBitmap;
            element.CacheMode = GetAsBitmap(element) ? new BitmapCache() : null;
            FitBitmap(element, null);
            element.InvalidateVisual();
        });
        PixelsProperty.Changed.AddClassHandler<Control>(FitBitmap);
    }

    public Scaled() => ClipToBounds = true;

    public static bool GetAsBitmap(Control element) => element.GetValue(AsBitmapProperty);

    public static void SetAsBitmap(Control element, bool value) => element.SetValue(AsBitmapProperty, value);

    public static void KeepAsBitmap(Control element) => SetAsBitmap(element, true);

    /// <summary>Whole pixels for 16 x 9 units: each layer is then copied pixel by pixel instead of being scaled in every frame.</summary>
    public static double PixelsFor(Size window, double density = 1) => Math.Max(1, Math.Floor(Math.Min(window.Width / 16, window.Height / 9) * density)) / 120;

    protected override Size MeasureOverride(Size available)
    {
        Child?.Measure(CanvasSize);
        return default;
    }

    protected override Size ArrangeOverride(Size size)
    {
        var density = Density(this);
        var pixels = PixelsFor(size, density);
        SetValue(PixelsProperty, pixels);
        if (Child is null) return size;
        var scale = pixels / density;
        Child.RenderTransformOrigin = RelativePoint.TopLeft;
        Child.RenderTransform = new MatrixTransform(Matrix.CreateScale(scale, scale));
        Child.Arrange(new Rect(new Point(Half(size.Width - CanvasSize.Width * scale), Half(size.Height - CanvasSize.Height * scale)), CanvasSize));
        return size;

        double Half(double rest) => Math.Floor(rest / 2 * density) / density;
    }

    static void FitBitmap(object? sender, EventArgs? _)
    {
        if (sender is Control { CacheMode: BitmapCache cache } element) cache.RenderAtScale = element.GetValue(PixelsProperty) / Density(element);
    }

    static double Density(Visual element) => TopLevel.GetTopLevel(element)?.RenderScaling ?? 1;
}
