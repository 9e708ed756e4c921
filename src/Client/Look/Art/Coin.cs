/*
 * Draws a coin, either as a control or as an image of its own. Both ways end in Stamp, which works
 * in a space 200 wide and layers shadow, side, rim, sunk well and diamond.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A gold coin stamped with a diamond.</summary>
public class Coin : Painting
{
    /// <summary>The coin where a picture is asked for: "🪙".</summary>
    internal static SKImage Image()
    {
        // A coin of 224 in 256 pixels: its centre falls at x 128 and y 124, a little high, which
        // leaves room for the side and shadow below. The snapshot outlives the surface and goes to
        // the caller.
        using var surface = SKSurface.Create(new SKImageInfo(256, 256));
        surface.Canvas.Translate(16, 14);
        Stamp(new Easel(surface.Canvas), 224);
        return surface.Snapshot();
    }

    protected override double Bleed => 6;

    protected override void Paint(Easel canvas, float width, float height) => Stamp(canvas, width);

    static void Stamp(Easel canvas, float width)
    {
        canvas.Scale(width / 200);
        canvas.Translate(100, 98);
        using (var shadow = Paints.Fill(0x80060018).Blurred(6)) canvas.DrawCircle(2, 9, 96, shadow);
        using (var side = Paints.Across(-96, 96, 0xFF7A3E06, 0xFFD98A1C, 0xFF7A3E06)) canvas.DrawCircle(0, 6, 96, side);
        using (var rim = Paints.Down(-96, 96, 0xFFFFF3B0, 0xFFFFC93C, 0xFFE08E14)) canvas.DrawCircle(0, 0, 96, rim);
        using (var fall = Paints.Fill(0xFFB4680A)) canvas.DrawCircle(0, 0, 76, fall);
        using (var well = Paints.Down(-76, 80, 0xFFE79A18, 0xFFFFC63A, 0xFFFFE27A)) canvas.DrawCircle(0, 3, 74, well);
        foreach (var (drop, colour) in new[] { (5f, 0xFFA85C08), (-3f, 0xFFFFF9D8), (0f, 0xFFFFD65A) })
        {
            // A copy, because Transform changes a path in place and the one in Suits is shared.
            using var stone = new SKPath(PlayingCard.Suits['d']);
            stone.Transform(SKMatrix.CreateScale(1.02f, 1.02f).PostConcat(SKMatrix.CreateTranslation(0, drop)));
            using var stamp = Paints.Fill(colour);
            canvas.DrawPath(stone, stamp);
        }
        using var shine = Paints.Line(0xC0FFFFFF, 5).Blurred(1.5f);
        canvas.DrawArc(new SKRect(-87, -87, 87, 87), 200, 80, false, shine);
    }
}
