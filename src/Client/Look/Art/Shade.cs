using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>
/// The shadow or glow around a shape, or with an inset shadow the one that its edge casts into it. Between its corners it is the same all along,
/// so it is painted once for each kind of corner, in the pixels it has in the window, and stretched: a hundredth of what the toolkit needs.
/// </summary>
sealed class Shade(RoundedRect shape, BoxShadow shadow, double pixels) : ICustomDrawOperation
{
    static readonly RecentCache<(RoundedRect, BoxShadow, double), SKImage> Painted = new(capacity: 8 << 20);

    public Rect Bounds { get; } = shadow.IsInset ? shape.Rect : shadow.TransformBounds(shape.Rect);

    /// <summary>As soft as the toolkit makes a shadow with this blur.</summary>
    float Sigma => shadow.Blur > 0 ? 0.288675f * (float)shadow.Blur + 0.5f : 0;

    /// <summary>How far from its sides something else than the nearest side counts.</summary>
    double Corner => 3 * Sigma + Math.Abs(shadow.OffsetX) + Math.Abs(shadow.OffsetY) + Math.Abs(shadow.Spread)
        + Math.Max(Math.Max(Round(shape.RadiiTopLeft), Round(shape.RadiiTopRight)), Math.Max(Round(shape.RadiiBottomLeft), Round(shape.RadiiBottomRight)));

    public bool HitTest(Point point) => false;

    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose() { }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null) return;
        var (whole, even) = (shape.Rect, shape.Rect.Deflate(Corner));
        var across = new Stretch(Bounds.Left, Bounds.Right, even.Left, even.Right, pixels);
        var down = new Stretch(Bounds.Top, Bounds.Bottom, even.Top, even.Bottom, pixels);
        var place = whole.WithWidth(Math.Round(whole.Width - across.Spared / pixels, 3)).WithHeight(Math.Round(whole.Height - down.Spared / pixels, 3));
        var small = new RoundedRect(place, shape.RadiiTopLeft, shape.RadiiTopRight, shape.RadiiBottomRight, shape.RadiiBottomLeft);
        var image = Painted.Get((small, shadow, pixels), 4L * across.Length * down.Length, () => Paint(small, across, down));

        var canvas = new Easel(lease.SkCanvas);
        using var ink = new Ink { Color = SKColors.White.WithAlpha((byte)(255 * lease.CurrentOpacity)) };
        canvas.Save();
        canvas.Scale((float)(1 / pixels));
        var sampling = new SKSamplingOptions(IsAligned(lease.SkCanvas.TotalMatrix) ? SKFilterMode.Nearest : SKFilterMode.Linear);
        foreach (var column in across.Parts)
        {
            foreach (var row in down.Parts)
            {
                if (column.IsStretched && row.IsStretched) continue; // nothing is seen that far inside
                var part = new SKRect(column.From, row.From, column.To, row.To);
                canvas.DrawImage(image, part, new(column.Start, row.Start, column.End, row.End), sampling, ink);
            }
        }
        canvas.Restore();
    }

    static double Round(Vector corner) => Math.Max(corner.X, corner.Y);

    /// <summary>Pixel lies on pixel, so that there is nothing to smooth.</summary>
    static bool IsAligned(SKMatrix matrix)
    {
        return IsWhole(matrix.TransX) && IsWhole(matrix.TransY) && IsNear(matrix.ScaleX, 1) && IsNear(matrix.ScaleY, 1) && matrix is { SkewX: 0, SkewY: 0 };

        static bool IsWhole(float length) => IsNear(length, MathF.Round(length));

        static bool IsNear(float length, float other) => Math.Abs(length - other) < 0.001f;
    }

    SKImage Paint(RoundedRect small, Stretch across, Stretch down)
    {
        using var surface = SKSurface.Create(new SKImageInfo(across.Length, down.Length, SKColorType.Bgra8888, SKAlphaType.Premul));
        var canvas = new Easel(surface.Canvas);
        canvas.Translate(-across.Start, -down.Start);
        canvas.Scale((float)pixels);
        using var caster = small.ToSkia();
        using var cast = new SKRoundRect(caster);
        var spread = (float)(shadow.IsInset ? -shadow.Spread : shadow.Spread);
        cast.Inflate(spread, spread);
        cast.Offset((float)shadow.OffsetX, (float)shadow.OffsetY);
        using var ink = Paints.Fill((uint)shadow.Color.ToSKColor()).Blurred(Sigma);
        canvas.ClipRoundRect(caster, shadow.IsInset ? SKClipOperation.Intersect : SKClipOperation.Difference);
        if (shadow.IsInset)
        {
            var reach = (float)Corner;
            using var wall = new SKRoundRect(SKRect.Inflate(caster.Rect, reach, reach));
            canvas.DrawRoundRectDifference(wall, cast, ink);
        }
        else canvas.DrawRoundRect(cast, ink);
        return surface.Snapshot();
    }

    /// <summary>One direction, in whole pixels: where it is long enough, all between its two ends comes from one pixel.</summary>
    readonly struct Stretch
    {
        readonly int _end, _middle;

        public Stretch(double start, double end, double firstCorner, double lastCorner, double pixels)
        {
            (Start, _end) = ((int)Math.Floor(start * pixels), (int)Math.Ceiling(end * pixels));
            _middle = (int)Math.Ceiling(firstCorner * pixels);
            Spared = Math.Max(0, (int)Math.Floor(lastCorner * pixels) - _middle - 1);
        }

        public int Start { get; }
        public int Spared { get; }
        public int Length => _end - Start - Spared;

        /// <summary>From where to where in the small picture, and in the window.</summary>
        public (int From, int To, int Start, int End, bool IsStretched)[] Parts
        {
            get
            {
                if (Spared == 0) return [(0, Length, Start, _end, false)];
                var (middle, last) = (_middle - Start, _middle + 1 + Spared);
                return [(0, middle, Start, _middle, false), (middle, middle + 1, _middle, last, true), (middle + 1, Length, last, _end, false)];
            }
        }
    }
}
