using SkiaSharp;

namespace Vell.Client;

/// <summary>A picture with a 3D look, named by its emoji: Of="🎁". Square, and as large as its place allows.</summary>
public class Picture : Painting
{
    public static readonly StyledProperty<string?> OfProperty = AvaloniaProperty.Register<Picture, string?>(nameof(Of));

    const double NaturalSize = 256;

    public string? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }

    protected override string Subject => Of ?? "";

    protected override Size MeasureOverride(Size availableSize)
    {
        var side = Math.Min(NaturalSize, Math.Min(availableSize.Width, availableSize.Height));
        return new Size(side, side);
    }

    protected override void Paint(Easel canvas, float width, float height)
    {
        if (!string.IsNullOrEmpty(Of)) canvas.DrawImage(Artwork.SkiaPicture(Of), SKRect.Create(width, height).AspectFit(new SKSize(1, 1)), Paints.Smooth);
    }
}
