namespace Vell.Client;

/// <summary>Shows its child, 1920 x 1080 units, as large as fits, and tells all below how many pixels a unit has.</summary>
public class Scaled : Decorator
{
    public static readonly AttachedProperty<double> PixelsProperty = AvaloniaProperty.RegisterAttached<Scaled, Control, double>("Pixels", 1, inherits: true);

    public Scaled() => ClipToBounds = true;

    /// <summary>Keeps an element with all it contains as one bitmap, in the pixels it has in the window.</summary>
    public static void KeepAsBitmap(Control element)
    {
        var cache = new BitmapCache();
        element.CacheMode = cache;
        element.AttachedToVisualTree += (_, _) => Fit();
        element.PropertyChanged += (_, change) => { if (change.Property == PixelsProperty) Fit(); };

        void Fit() => cache.RenderAtScale = element.GetValue(PixelsProperty) / Density(element);
    }

    static double Density(Visual element) => TopLevel.GetTopLevel(element)?.RenderScaling ?? 1;

    /// <summary>Whole pixels for 16 x 9 units: each layer is then copied pixel by pixel instead of being scaled in every frame.</summary>
    public static double PixelsFor(Size window, double density = 1) => Math.Max(1, Math.Floor(Math.Min(window.Width / 16, window.Height / 9) * density)) / 120;

    protected override Size MeasureOverride(Size available)
    {
        Child?.Measure(new Size(1920, 1080));
        return default;
    }

    protected override Size ArrangeOverride(Size size)
    {
        var density = Density(this);
        var pixels = PixelsFor(size, density);
        SetValue(PixelsProperty, pixels);
        if (Child == null) return size;
        var scale = pixels / density;
        Child.RenderTransformOrigin = RelativePoint.TopLeft;
        Child.RenderTransform = new MatrixTransform(Matrix.CreateScale(scale, scale));
        Child.Arrange(new Rect(Whole(size.Width - 1920 * scale), Whole(size.Height - 1080 * scale), 1920, 1080));
        return size;

        double Whole(double rest) => Math.Floor(rest / 2 * density) / density;
    }
}
