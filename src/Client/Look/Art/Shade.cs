using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The shadow or glow around a shape. It is blurred as a mask, of which the renderer works out the corners alone.</summary>
sealed class Shade(RoundedRect shape, BoxShadow shadow) : ICustomDrawOperation
{
    public Rect Bounds { get; } = shadow.TransformBounds(shape.Rect);

    public bool HitTest(Point point) => false;

    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose() { }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null) return;
        using var caster = ToSkia(shape);
        using var cast = ToSkia(shape);
        cast.Inflate((float)shadow.Spread, (float)shadow.Spread);
        cast.Offset((float)shadow.OffsetX, (float)shadow.OffsetY);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, SigmaOf(shadow.Blur));
        using var paint = new SKPaint { MaskFilter = blur, IsAntialias = true, Color = shadow.Color.ToSKColor() };
        paint.Color = paint.Color.WithAlpha((byte)(shadow.Color.A * lease.CurrentOpacity));
        var canvas = lease.SkCanvas;
        canvas.Save();
        canvas.ClipRoundRect(caster, SKClipOperation.Difference, antialias: true);
        canvas.DrawRoundRect(cast, paint);
        canvas.Restore();
    }

    /// <summary>As soft as the toolkit makes a shadow with this blur.</summary>
    static float SigmaOf(double blur) => blur > 0 ? 0.288675f * (float)blur + 0.5f : 0;

    static SKRoundRect ToSkia(RoundedRect shape)
    {
        var round = new SKRoundRect();
        round.SetRectRadii(shape.Rect.ToSKRect(), [Corner(shape.RadiiTopLeft), Corner(shape.RadiiTopRight), Corner(shape.RadiiBottomRight), Corner(shape.RadiiBottomLeft)]);
        return round;
    }

    static SKPoint Corner(Vector radii) => new((float)radii.X, (float)radii.Y);
}
