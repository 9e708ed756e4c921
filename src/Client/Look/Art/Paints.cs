/*
 * Makes the paints for drawn art. Fill and Line give one plain colour, while Down, Across, Along
 * and Pool turn lists of colours into a gradient and pass it through Shaded. Blurred, Dashed and
 * Stroked change the ink they are given and return that same ink, so calls can be chained. Colours
 * are written as alpha, red, green, blue, a byte each. Callers own the ink they get and dispose it
 * after drawing.
 */
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The few kinds of paint that all code-drawn art is made of.</summary>
static class Paints
{
    public static readonly uint[] Gold = [0xFFFFF6C8, 0xFFF8CC54, 0xFFB9710F, 0xFFFFE48A, 0xFFC8811A];

    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// One shader serves all calls of Grain, so it must outlive the inks that borrow it.
    /// </summary>
    static readonly SKShader Noise = MakeNoise();

    public static Ink Fill(uint colour) => new() { Color = colour, IsAntialias = true };

    public static Ink Line(uint colour, float width) =>
        new() { Color = colour, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Colours from y0 down to y1.</summary>
    public static Ink Down(float y0, float y1, params uint[] colours) => Along(new(0, y0), new(0, y1), colours);

    public static Ink Across(float x0, float x1, params uint[] colours) => Along(new(x0, 0), new(x1, 0), colours);

    /// <summary>
    /// The colours are spread evenly, three of them at 0, 0.5 and 1, and Clamp carries the end
    /// colours on beyond both points.
    /// </summary>
    public static Ink Along(SKPoint from, SKPoint to, params uint[] colours) =>
        Shaded(SKShader.CreateLinearGradient(from, to, Colours(colours), SKShaderTileMode.Clamp));

    /// <summary>Colours from a centre outwards; squash below 1 makes the pool of light flat.</summary>
    public static Ink Pool(float x, float y, float radius, float squash, params uint[] colours) =>
        Shaded(SKShader.CreateRadialGradient(default, radius, Colours(colours), null,
            SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(1, squash, x, y)));

    public static Ink Blurred(this Ink ink, float sigma)
    {
        ink.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        return ink;
    }

    public static Ink Dashed(this Ink ink, float dash, float gap)
    {
        ink.PathEffect = SKPathEffect.CreateDash([dash, gap], 0);
        return ink;
    }

    public static Ink Stroked(this Ink ink, float width)
    {
        ink.IsStroke = true;
        ink.StrokeWidth = width;
        return ink;
    }

    /// <summary>
    /// Mixes each byte by itself, alpha included, and cuts off fractions: 0 and 255 at a share of
    /// 0.5 give 127. The share must stay within 0 to 1, or a byte could spill into its neighbour.
    /// </summary>
    public static uint Mix(uint colour, uint other, float share)
    {
        uint mixed = 0;
        for (var shift = 0; shift < 32; shift += 8) mixed |= (uint)((colour >> shift & 255) * (1 - share) + (other >> shift & 255) * share) << shift;
        return mixed;
    }

    /// <summary>Fine grain that keeps large gradients from looking like plastic.</summary>
    public static void Grain(this Easel canvas, byte strength)
    {
        using var grain = new Ink { Shader = Noise, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(strength) };
        canvas.DrawPaint(grain);
    }

    public static SKRoundRect ToSkia(this RoundedRect shape)
    {
        var corners = new SKRoundRect();
        corners.SetRectRadii(shape.Rect.ToSKRect(),
            [Corner(shape.RadiiTopLeft), Corner(shape.RadiiTopRight), Corner(shape.RadiiBottomRight), Corner(shape.RadiiBottomLeft)]);
        return corners;

        static SKPoint Corner(Vector radii) => new((float)radii.X, (float)radii.Y);
    }

    static SKShader MakeNoise()
    {
        var dice = new Random(7);
        using var tile = new SKBitmap(256, 256);
        // Greys run from 70 to 185, centred on middle grey, so soft light roughens a surface
        // without shifting its brightness much.
        tile.Pixels = [.. Enumerable.Range(0, 256 * 256).Select(_ => { var v = (byte)(70 + dice.Next(116)); return new SKColor(v, v, v); })];
        return SKShader.CreateBitmap(tile, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    /// <summary>
    /// Dithering breaks up the bands that slow gradients would show.
    /// </summary>
    static Ink Shaded(SKShader shader) => new() { IsAntialias = true, IsDither = true, Shader = shader };

    static SKColor[] Colours(uint[] colours) => Array.ConvertAll(colours, c => new SKColor(c));
}
