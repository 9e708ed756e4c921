/*
 * Paints a table as a stack of ovals, from the floor shadow inwards to the felt, each layer
 * covering part of the one before. The local Oval turns an inset from the outer edge into a path
 * by calling Shape, which builds its points through Outline and Swell. Derived tables can replace
 * Shape and LineInset and keep the layers. Two clips, each between Save and Restore, hold soft
 * strokes inside the rail and then inside the felt.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The card table from slightly above: floor shadow, wooden side, padded rail, gold trim, lit felt.</summary>
public class PokerFelt : Painting
{
    const float Side = 46, Rail = 70;

    public Cloth Cloth { get; init; } = Cloth.Green;

    /// <summary>Without the line that runs round the cloth.</summary>
    public bool IsPlain { get; init; }

    protected virtual float LineInset => 92;
    protected override double Bleed => 90;
    protected override string Subject => $"{Cloth}{IsPlain}";
    protected override bool IsFixed => true;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // The top face leaves Side free at the bottom: a height of 646 gives y and b of 300, and
        // the wood fills the last 46.
        float x = width / 2, y = (height - Side) / 2, a = width / 2, b = y;
        // Insets shrink the height by only 0.9 of what they take from the width, so the rail looks
        // narrower at the front and back.
        SKPath Oval(float inset, float drop = 0) => Shape(x, y + drop, a - inset, b - inset * 0.9f);

        using (var shadow = Paints.Fill(0xD0040010).Blurred(34)) canvas.DrawPath(Oval(6, Side + 34), shadow);

        // The wooden side under the rail, with a gold band.
        using (var wood = Paints.Across(0, width, 0xFF12040C, 0xFF4A1F22, 0xFF6B3230, 0xFF4A1F22, 0xFF12040C))
        {
            canvas.DrawPath(Oval(0, Side), wood);
            // Fills the gap between the top oval and its lowered copy. The factor 0.97 is the half
            // width that Shape gives at mid-height, where v is 0.
            canvas.DrawRect(x - a * 0.97f, y, a * 1.94f, Side, wood);
        }
        using (var band = Paints.Across(0, width, 0xFF7A4208, 0xFFE9A93A, 0xFFFFE9A0, 0xFFE9A93A, 0xFF7A4208).Stroked(4)) canvas.DrawPath(Oval(2, 15), band);

        // The rail is a padded tube: dark at both edges, light where it faces the lamp.
        using var rail = Oval(0);
        canvas.Save();
        canvas.ClipPath(rail);
        using (var leather = Paints.Down(0, height, 0xFF6A2E38, 0xFF4A1C28, 0xFF38121E)) canvas.DrawPaint(leather);
        // Both strokes are centred on an edge of the rail. The clip removes the outer half of the
        // first, and the felt later covers the inner half of the second.
        using (var dark = Paints.Line(0xB0100308, 34).Blurred(12))
        {
            canvas.DrawPath(rail, dark);
            canvas.DrawPath(Oval(Rail), dark);
        }
        // A negative drop lifts the highlight above the middle of the rail, towards the lamp.
        using (var light = Paints.Down(0, height, 0x90FFB9A0, 0x50FF9A90, 0x68FFB0A0).Stroked(16).Blurred(9)) canvas.DrawPath(Oval(Rail * 0.5f, -7), light);
        using (var shine = Paints.Down(0, height, 0x90FFE6D8, 0x10FFFFFF, 0x50FFE6D8).Stroked(4).Blurred(2.5f)) canvas.DrawPath(Oval(Rail * 0.42f, -8), shine);
        using (var seam = Paints.Line(0x60F4C58A, 1.6f).Dashed(9, 6)) canvas.DrawPath(Oval(Rail * 0.8f), seam);
        canvas.Restore();
        using (var rim = Paints.Down(0, height, 0xC0FFD9B0, 0x40FFD9B0, 0x20FFD9B0).Stroked(2)) canvas.DrawPath(Oval(1), rim);

        // Trim and felt.
        using (var groove = Paints.Line(0xFF14040A, 16)) canvas.DrawPath(Oval(Rail), groove);
        using (var trim = Paints.Down(0, height, 0xFFB9710F, 0xFFFFE9A0, 0xFFE9A62C, 0xFF9A5A0A, 0xFFFFDF86, 0xFFFFF3C0).Stroked(8))
            canvas.DrawPath(Oval(Rail), trim);
        using var felt = Oval(Rail + 4);
        canvas.Save();
        canvas.ClipPath(felt);
        using (var cloth = Paints.Pool(x, y - b * 0.16f, a * 0.94f, 0.56f, Cloth.Lit, Cloth.Middle, Cloth.Outer, Cloth.Edge)) canvas.DrawPaint(cloth);
        canvas.Grain(70);
        using (var lamp = Paints.Pool(x, y - b * 0.3f, a * 0.6f, 0.45f, 0x44FFF8D8, 0x00FFF8D8)) canvas.DrawPaint(lamp);
        using (var fall = Paints.Line(0xC0040812, 44).Blurred(18)) canvas.DrawPath(Oval(Rail - 4, 10), fall);
        if (!IsPlain)
        {
            using (var line = Paints.Down(0, height, 0x60FFE9A8, 0xA0FFE9A8).Stroked(2.5f)) canvas.DrawPath(Oval(Rail + LineInset), line);
            using (var line = Paints.Line(0x38FFE9A8, 1.2f)) canvas.DrawPath(Oval(Rail + LineInset + 8), line);
        }
        canvas.Restore();
    }

    /// <summary>An oval with full shoulders; its far side is a little narrower.</summary>
    protected virtual SKPath Shape(float x, float y, float a, float b) => Outline((sin, cos) =>
    {
        // An exponent of 1 would give a plain ellipse; a smaller one pushes points outwards. At 45
        // degrees, 0.707 becomes about 0.78.
        const float Fullness = 2 / 2.75f;
        float u = Swell(cos, Fullness), v = Swell(sin, Fullness);
        // The width factor runs from 0.94 at the far side, where v is -1, to 1 at the near side.
        return new(x + a * u * (0.97f + 0.03f * v), y + b * v);
    });

    /// <summary>A closed path through one point a degree, each found from the sine and cosine of its angle.</summary>
    protected static SKPath Outline(Func<float, float, SKPoint> pointAt)
    {
        var points = new SKPoint[360];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / points.Length);
            points[i] = pointAt(sin, cos);
        }
        var path = new SKPath();
        path.AddPoly(points);
        return path;
    }

    /// <summary>
    /// The power is taken of the absolute value and the sign put back, as a negative number to a
    /// fractional power gives NaN.
    /// </summary>
    protected static float Swell(float share, float fullness) => MathF.CopySign(MathF.Pow(MathF.Abs(share), fullness), share);
}
