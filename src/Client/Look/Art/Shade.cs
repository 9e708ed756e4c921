using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>
/// The shadow or glow around a shape, or with an inset shadow the one that its edge casts into it. It is blurred as a mask,
/// and only where it can be seen, which takes a hundredth of what the toolkit needs.
/// </summary>
sealed class Shade(RoundedRect shape, BoxShadow shadow) : ICustomDrawOperation
{
    const float WorthStrips = 60_000;

    public Rect Bounds { get; } = shadow.IsInset ? shape.Rect : shadow.TransformBounds(shape.Rect);

    /// <summary>As soft as the toolkit makes a shadow with this blur.</summary>
    float Sigma => shadow.Blur > 0 ? 0.288675f * (float)shadow.Blur + 0.5f : 0;

    public bool HitTest(Point point) => false;

    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose() { }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null) return;
        using var caster = shape.ToSkia();
        using var cast = new SKRoundRect(caster);
        var spread = (float)(shadow.IsInset ? -shadow.Spread : shadow.Spread);
        cast.Inflate(spread, spread);
        cast.Offset((float)shadow.OffsetX, (float)shadow.OffsetY);
        using var ink = Paints.Fill((uint)shadow.Color.ToSKColor().WithAlpha((byte)(shadow.Color.A * lease.CurrentOpacity))).Blurred(Sigma);
        var canvas = new Easel(lease.SkCanvas);
        canvas.Save();
        canvas.ClipRoundRect(caster, shadow.IsInset ? SKClipOperation.Intersect : SKClipOperation.Difference);
        if (shadow.IsInset) DrawInside(canvas, cast, ink);
        else canvas.DrawRoundRect(cast, ink);
        canvas.Restore();
    }

    void DrawInside(Easel canvas, SKRoundRect hole, Ink ink)
    {
        var area = shape.Rect.ToSKRect();
        var reach = 3 * Sigma + (float)(Math.Abs(shadow.OffsetX) + Math.Abs(shadow.OffsetY) + shadow.Spread);
        using var wall = new SKRoundRect(SKRect.Inflate(area, reach, reach));
        var edge = reach + (float)Math.Max(shape.RadiiTopLeft.X, shape.RadiiBottomLeft.X);
        SKRect[] strips = area.Width * area.Height < WorthStrips || 2 * edge >= Math.Min(area.Width, area.Height) ? [area] :
        [
            area with { Bottom = area.Top + edge }, area with { Top = area.Bottom - edge },
            new(area.Left, area.Top + edge, area.Left + edge, area.Bottom - edge), new(area.Right - edge, area.Top + edge, area.Right, area.Bottom - edge),
        ];
        foreach (var strip in strips)
        {
            canvas.Save();
            canvas.ClipRect(strip);
            canvas.DrawRoundRectDifference(wall, hole, ink);
            canvas.Restore();
        }
    }
}
