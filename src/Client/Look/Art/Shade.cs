using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The shadow or glow around a shape. It is blurred as a mask, of which the renderer works out the corners alone.</summary>
sealed class Shade(Rect shape, double radius, BoxShadow shadow) : ICustomDrawOperation
{
    public Rect Bounds { get; } = shadow.TransformBounds(shape);

    public bool HitTest(Point point) => false;

    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose() { }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null) return;
        using var caster = new SKRoundRect(shape.ToSKRect(), (float)radius);
        using var cast = new SKRoundRect(caster);
        cast.Inflate((float)shadow.Spread, (float)shadow.Spread);
        cast.Offset((float)shadow.OffsetX, (float)shadow.OffsetY);
        using var blur = Paints.Fill((uint)shadow.Color.ToSKColor().WithAlpha((byte)(shadow.Color.A * lease.CurrentOpacity))).Blurred(SigmaOf(shadow.Blur));
        var canvas = new Easel(lease.SkCanvas);
        canvas.Save();
        canvas.ClipRoundRect(caster, SKClipOperation.Difference);
        canvas.DrawRoundRect(cast, blur);
        canvas.Restore();
    }

    /// <summary>As soft as the toolkit makes a shadow with this blur.</summary>
    static float SigmaOf(double blur) => blur > 0 ? 0.288675f * (float)blur + 0.5f : 0;
}
