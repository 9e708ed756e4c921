/*
 * Takes a snapshot of a swarm's specks for one frame and draws it through Skia. The constructor
 * fills a pooled array and joins the bounds; Render works out each speck's pose and opacity from
 * its age, then draws a shared picture or, where it has none, a plain rectangle; Dispose gives the
 * array back. Pictures and colour filters are static and outlive the frame.
 */
using System.Buffers;
using System.Collections.Concurrent;
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>One frame of a swarm, placed and drawn on the render thread as a single thing.</summary>
sealed class SpeckDrawing : ICustomDrawOperation
{
    static readonly SKImage Glow = Paint(star: false), Star = Paint(star: true);
    static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    static readonly ConcurrentDictionary<Color, SKColorFilter> Tints = [];

    readonly double _now;
    /// <summary>
    /// The rented array may be longer than asked for, so the count is kept apart.
    /// </summary>
    readonly int _count;
    Speck[]? _specks;

    public SpeckDrawing(List<Speck> specks, double now)
    {
        (_now, _count, _specks) = (now, specks.Count, ArrayPool<Speck>.Shared.Rent(specks.Count));
        specks.CopyTo(_specks);
        // Needs specks that went through WithReach: Reach spans the whole life, so the bounds hold
        // at whatever age they are drawn.
        foreach (var speck in specks) Bounds = Bounds.Union(speck.Reach);
    }

    public Rect Bounds { get; }

    public static SKImage? PictureOf(ParticleShape shape) => shape switch { ParticleShape.Glow => Glow, ParticleShape.Star => Star, _ => null };

    public bool HitTest(Point point) => false;

    /// <summary>
    /// No frame equals another, so a new one is not skipped as unchanged.
    /// </summary>
    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose()
    {
        // The exchange hands the array to one caller, so a second Dispose returns nothing to the
        // pool. Clearing drops the references to pictures.
        if (Interlocked.Exchange(ref _specks, null) is { } specks) ArrayPool<Speck>.Shared.Return(specks, clearArray: true);
    }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null || _specks is null) return;
        using var paint = new Ink();
        var canvas = new Easel(lease.SkCanvas);
        var outer = lease.SkCanvas.TotalMatrix;
        foreach (ref readonly var speck in _specks.AsSpan(0, _count))
        {
            var age = _now - speck.Born;
            // SetMatrix replaces what was there, so the pose is joined to the outer matrix;
            // PreConcat applies the pose first.
            canvas.SetMatrix(outer.PreConcat(speck.PoseAt(age).ToSKMatrix()));
            // With an opaque tint, no goal and 5/6 of its life gone, a speck has opacity 0.5, and
            // 255 * 0.5 is cut to alpha 127.
            paint.Color = speck.Tint.ToSKColor().WithAlpha((byte)(speck.Tint.A * speck.OpacityAt(age) * lease.CurrentOpacity));
            // A picture takes only alpha from the ink's colour, so its tint needs a filter. Set
            // for each speck, as the ink still carries the last one's.
            paint.ColorFilter = speck.Picture is null || speck.Tint == Colors.White ? null : Tints.GetOrAdd(speck.Tint, Multiply);
            if (speck.Picture is { } picture) canvas.DrawImage(picture, Centred(picture.Width, picture.Height), Sampling, paint);
            else canvas.DrawRect(Centred(8, 5), paint);
        }
        canvas.SetMatrix(outer);
    }

    /// <summary>A rectangle of these proportions about the origin, 1 along its longer side.</summary>
    static SKRect Centred(float width, float height)
    {
        // Edges lie half a side from the origin: 8 by 5 gives ±0.5 by ±0.3125.
        var whole = 2 * Math.Max(width, height);
        return new SKRect(-width / whole, -height / whole, width / whole, height / whole);
    }

    /// <summary>
    /// Opaque, because the ink's alpha already carries the tint's.
    /// </summary>
    static SKColorFilter Multiply(Color tint) => SKColorFilter.CreateBlendMode(tint.ToSKColor().WithAlpha(255), SKBlendMode.Modulate);

    static SKImage Paint(bool star)
    {
        const float Radius = 32, Waist = 3;
        using var surface = SKSurface.Create(Raster.Info(2 * (int)Radius, 2 * (int)Radius));
        SKColor[] light = [SKColors.White, SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0)];
        using var shader = SKShader.CreateRadialGradient(default, star ? Radius * 0.6f : Radius, light, [0.12f, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new Ink { Shader = shader, IsAntialias = true };
        var canvas = new Easel(surface.Canvas);
        canvas.Translate(Radius, Radius);
        canvas.DrawCircle(0, 0, Radius, paint);
        (paint.Shader, paint.Color) = (null, SKColors.White);
        // Radius and Waist must stay whole: the text is formatted in the current culture, which
        // may write a fraction with a comma.
        using var rays = SKPath.ParseSvgPathData(
            $"M0 -{Radius} Q{Waist} -{Waist} {Radius} 0 Q{Waist} {Waist} 0 {Radius} Q-{Waist} {Waist} -{Radius} 0 Q-{Waist} -{Waist} 0 -{Radius}");
        if (star) canvas.DrawPath(rays, paint);
        return surface.Snapshot();
    }
}
