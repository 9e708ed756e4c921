/*
 * Draws large gradient fills cheaply: Fill decides whether a brush is of a kind that can be
 * handled and the shape large enough, and otherwise leaves it to the toolkit. A Wash copies what
 * it needs from the brush, and its first Render has Sketch paint the gradient into a tiny image.
 * Render then stretches that image over the shape as a shader, so the outline stays sharp however
 * coarse the gradient is.
 */
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>A shape filled with a gradient that is worked out for a few pixels and stretched, which takes a tenth of what the toolkit needs.</summary>
sealed class Wash : ICustomDrawOperation
{
    /// <summary>Units that share a pixel of a gradient that runs both ways.</summary>
    const int Coarse = 8;

    readonly RoundedRect _shape;
    readonly SKColor[] _colours;
    readonly float[] _places;
    readonly double _opacity;
    readonly bool _isColumn;
    readonly Point _centre;
    readonly Vector _radii;
    /// <summary>
    /// Made by the first Render and used again by later ones, which works because shape and
    /// gradient are fixed once constructed.
    /// </summary>
    SKImage? _small;

    /// <summary>
    /// Copies values instead of keeping the brush, as Avalonia calls Render on its render thread.
    /// </summary>
    Wash(RoundedRect shape, IGradientBrush brush)
    {
        _shape = shape;
        _isColumn = brush is ILinearGradientBrush;
        if (brush is IRadialGradientBrush pool)
        {
            // Measured from the shape's own corner; Render adds the position of Bounds when it
            // stretches the image.
            _centre = pool.Center.ToPixels(shape.Rect.Size);
            _radii = new(pool.RadiusX.ToValue(shape.Rect.Width), pool.RadiusY.ToValue(shape.Rect.Height));
        }
        _opacity = brush.Opacity;
        _colours = [.. brush.GradientStops.Select(stop => stop.Color.ToSKColor())];
        _places = [.. brush.GradientStops.Select(stop => (float)stop.Offset)];
    }

    public Rect Bounds => _shape.Rect;

    /// <summary>Fills a shape as the toolkit does, but faster where that is worth it.</summary>
    public static void Fill(DrawingContext context, IBrush? brush, RoundedRect shape)
    {
        const double Worthwhile = 6_000;
        var isKnown = brush is ILinearGradientBrush { StartPoint: { Point: { X: 0, Y: 0 } }, EndPoint: { Point: { X: 0, Y: 1 } } }
            or IRadialGradientBrush { Center.Unit: RelativeUnit.Relative };
        // A null brush matches neither pattern and goes to DrawRectangle. So does a shape of 100
        // by 60, whose area is exactly the limit.
        if (isKnown && shape.Rect.Width * shape.Rect.Height > Worthwhile) context.Custom(new Wash(shape, (IGradientBrush)brush!));
        else context.DrawRectangle(brush, null, shape);
    }

    public bool HitTest(Point point) => Bounds.Contains(point);

    public bool Equals(ICustomDrawOperation? other) => false;

    public void Dispose() { }

    public void Render(ImmediateDrawingContext context)
    {
        using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
        if (lease is null) return;
        var (width, height) = ((float)Bounds.Width, (float)Bounds.Height);
        // A gradient straight down needs one column with a row per unit. Others take a pixel per 8
        // units, rounded up: 300 by 200 becomes 38 by 25.
        var columns = _isColumn ? 1 : (int)Math.Ceiling(width / Coarse);
        var rows = (int)Math.Ceiling(_isColumn ? height : height / Coarse);

        _small ??= Sketch(columns, rows);
        // Divides by the rounded counts, so the image ends exactly at the shape's edge: 300 / 38
        // is 7.89 units a pixel, not 8.
        var stretch = SKMatrix.CreateScaleTranslation(width / columns, height / rows, (float)Bounds.X, (float)Bounds.Y);
        var sampling = new SKSamplingOptions(_isColumn ? SKFilterMode.Nearest : SKFilterMode.Linear);
        using var stretched = _small.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling, stretch);
        // The shader gives the colours and the white ink only its alpha, so both opacities
        // multiply: 0.5 and 0.5 give 63 of 255.
        using var ink = new Ink { Shader = stretched, IsAntialias = true, Color = SKColors.White.WithAlpha((byte)(255 * _opacity * lease.CurrentOpacity)) };
        using var shape = _shape.ToSkia();
        new Easel(lease.SkCanvas).DrawRoundRect(shape, ink);
    }

    SKImage Sketch(int columns, int rows)
    {
        using var sketch = SKSurface.Create(new SKImageInfo(columns, rows, SKColorType.Bgra8888, SKAlphaType.Premul));
        // Lets Gradient work in the shape's units although the image is far smaller.
        sketch.Canvas.Scale(columns / (float)Bounds.Width, rows / (float)Bounds.Height);
        using var gradient = new Ink { Shader = Gradient() };
        new Easel(sketch.Canvas).DrawPaint(gradient);
        return sketch.Snapshot();
    }

    SKShader Gradient()
    {
        if (_isColumn) return SKShader.CreateLinearGradient(default, new(0, (float)Bounds.Height), _colours, _places, SKShaderTileMode.Clamp);
        // Turns a circle of radius 1 at the origin into the brush's ellipse around its centre.
        var oval = SKMatrix.CreateScaleTranslation((float)_radii.X, (float)_radii.Y, (float)_centre.X, (float)_centre.Y);
        return SKShader.CreateRadialGradient(default, 1, _colours, _places, SKShaderTileMode.Clamp, oval);
    }
}
