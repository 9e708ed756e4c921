/*
 * Paints from back to front: shadow, glazed body, gold bands, star. The outline and the places of
 * the bands and the star follow width and height, while the strokes and the blur are fixed.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A conjuror's cup, upside down: ruby with gold bands.</summary>
public sealed class Cup() : Painting(hasClearEdges: true)
{
    protected override double Bleed => 12;

    protected override void Paint(Easel canvas, float width, float height)
    {
        var (middle, top, foot) = (width / 2, height * 0.08f, height * 0.9f);
        using var body = new SKPath();
        body.MoveTo(width * 0.22f, top);
        // The control point lies above the edge but the curve goes only halfway to it: at height
        // 200, top is 16 and the crown peaks at 3.2.
        body.QuadTo(middle, -top * 0.6f, width * 0.78f, top);
        body.LineTo(width * 0.98f, foot);
        body.QuadTo(middle, height * 1.08f, width * 0.02f, foot);
        body.Close();
        using (var shadow = Paints.Fill(0x90060018).Blurred(5)) canvas.DrawPath(body, shadow);
        using (var glaze = Paints.Across(0, width, 0xFF5A0418, 0xFFE8284C, 0xFFFF7A8C, 0xFFD01838, 0xFF8A0828, 0xFF48041A)) canvas.DrawPath(body, glaze);

        // Cuts the bands, drawn across the full width, to the slanted sides; set earlier, it would
        // cut off the shadow too.
        canvas.ClipPath(body);
        foreach (var (y, thickness) in ((float, float)[])[(foot - 4, 26), (height * 0.24f, 9)])
        {
            using var band = new SKPath();
            band.MoveTo(0, y);
            band.QuadTo(middle, y + height * 0.16f, width, y);
            using var gold = Paints.Across(0, width, 0xFF8A4A08, 0xFFF8CC54, 0xFFFFF6C8, 0xFFE8A630, 0xFF7A3E06).Stroked(thickness);
            canvas.DrawPath(band, gold);
        }
        var star = width * 0.3f;
        canvas.DrawImage(Artwork.SkiaPicture("⭐"), SKRect.Create(middle - star / 2, height * 0.46f, star, star), Paints.Smooth);
    }
}
