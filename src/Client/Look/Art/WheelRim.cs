/*
 * Paints an overlay for a wheel of the same size, leaving the inside see-through but for shade and
 * gloss. The circle where the gold band begins serves as a clip twice: first to keep shade and
 * gloss inside, then, inverted, to keep the drop shadow and glow off the disc. Band, channel and
 * lamps follow unclipped, all centred on the same radius.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>What stands still over a wheel: the gold rim with its lamps, shade and gloss on the disc.</summary>
public class WheelRim() : Painting(hasClearEdges: true)
{
    const int Lamps = 24;

    protected override double Bleed => 90;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // A radius of 400 gives a band of 50, its middle at 375 and a disc of 350.
        float r = width / 2, band = r * 0.125f, middle = r - band / 2;
        canvas.Translate(r, r);
        using var disc = new SKPath();
        disc.AddCircle(0, 0, r - band);
        canvas.Save();
        canvas.ClipPath(disc);
        // Moved down, the ring darkens the disc's upper edge, while at the bottom it slips behind
        // the band and only its blur can reach in.
        using (var fall = Paints.Line(0x90100020, band).Blurred(band * 0.35f)) canvas.DrawCircle(0, band * 0.35f, r - band * 0.7f, fall);
        using (var gloss = Paints.Down(-r, -r * 0.3f, 0x28FFFFFF, 0x00FFFFFF)) canvas.DrawOval(0, -r * 0.72f, r * 0.8f, r * 0.42f, gloss);
        canvas.Restore();

        canvas.Save();
        canvas.ClipPath(disc, SKClipOperation.Difference);
        using (var shadow = Paints.Fill(0xD0060018).Blurred(26)) canvas.DrawCircle(0, 26, r, shadow);
        using (var glow = Paints.Line(0x90FFB040, 20).Blurred(24)) canvas.DrawCircle(0, 0, r, glow);
        canvas.Restore();

        using (var side = Paints.Down(-r, r, 0xFFFFF6C8, 0xFFF8CC54, 0xFF8A4A08, 0xFFE8A630, 0xFF7A3E06).Stroked(band)) canvas.DrawCircle(0, 0, middle, side);
        using (var well = Paints.Down(-r, r, 0xFF4A0C6A, 0xFF8A1C78, 0xFF3A0858).Stroked(band * 0.52f)) canvas.DrawCircle(0, 0, middle, well);
        using (var edge = Paints.Line(0x90280020, 2))
        {
            // 0.26 is half of the channel's 0.52, so these two lines trace its edges.
            canvas.DrawCircle(0, 0, middle - band * 0.26f, edge);
            canvas.DrawCircle(0, 0, middle + band * 0.26f, edge);
            canvas.DrawCircle(0, 0, r - band, edge);
        }
        using (var light = Paints.Line(0xD0FFFFFF, 2.5f).Blurred(0.8f)) canvas.DrawArc(new SKRect(-r + 3, -r + 3, r - 3, r - 3), 205, 130, false, light);

        for (var i = 0; i < Lamps; i++)
        {
            // The half step puts the top between two lamps. An even number of lamps keeps lit and
            // unlit alternating all the way round.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Lamps);
            float x = cos * middle, y = sin * middle, bulb = band * 0.18f;
            var lit = i % 2 == 0;
            if (lit) using (var halo = Paints.Pool(x, y, bulb * 3.6f, 1, 0xE0FFE890, 0x50FFB040, 0x00FF9020)) canvas.DrawCircle(x, y, bulb * 3.6f, halo);
            using var glass = Paints.Pool(x, y - bulb * 0.3f, bulb * 1.2f, 1,
                lit ? [0xFFFFFFFF, 0xFFFFF4B0, 0xFFFFC440] : [0xFFFFD890, 0xFFD08030, 0xFF8A4410]);
            canvas.DrawCircle(x, y, bulb, glass);
        }
    }
}
