/*
 * Paints the case of a slot machine in layers: Paint works out five equal windows, lets Body draw
 * the whole case, then lets Reel fill each window and strokes a groove around it. Body must run
 * first, as its metal face also covers the ground under the windows. Both steps are virtual, so
 * SlotGlass gets the same windows and grooves while it swaps what is drawn in them.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A golden cabinet with five reels sunk into it.</summary>
public class SlotCabinet : Painting
{
    /// <summary>From the outer edge to the reels, and between two reels: the margin and spacing of whatever holds the cards.</summary>
    const float Frame = 64, Gap = 12;

    protected override double Bleed => 80;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // What two frames and four gaps leave is shared by five: a width of 1136 gives (1136 - 128
        // - 48) / 5 = 192, and the last window ends at 1072, 64 from the edge.
        var reel = (width - 2 * Frame - 4 * Gap) / 5;
        var windows = Enumerable.Range(0, 5).Select(i => SKRect.Create(Frame + i * (reel + Gap), Frame, reel, height - 2 * Frame)).ToArray();
        Body(canvas, width, height);
        foreach (var window in windows)
        {
            canvas.Save();
            using var shape = new SKPath();
            shape.AddRoundRect(window, 16, 16);
            canvas.ClipPath(shape);
            Reel(canvas, window);
            canvas.Restore();
            // Stroked after Restore, because the clip would cut off the outer half of the line.
            using var groove = Paints.Down(window.Top, window.Bottom, 0xFF5A2A04, 0xFF9A5A0A, 0xFFFFF0B0).Stroked(3);
            canvas.DrawPath(shape, groove);
        }
    }

    /// <summary>
    /// Runs with the clip set to the window, so DrawPaint fills no more than that and an override
    /// may draw past its edges.
    /// </summary>
    protected virtual void Reel(Easel canvas, SKRect window)
    {
        using var drum = Paints.Down(window.Top, window.Bottom, 0xFF1A0840, 0xFF3C1C84, 0xFF4E2AA4, 0xFF3C1C84, 0xFF1A0840);
        canvas.DrawPaint(drum);
    }

    protected virtual void Body(Easel canvas, float width, float height)
    {
        SKRect In(float inset) => new(inset, inset, width - inset, height - inset);
        // Disposes the paint it is given, so each call needs a new one.
        void Box(float inset, float radius, Ink paint)
        {
            using (paint) canvas.DrawRoundRect(In(inset), radius, radius, paint);
        }
        uint[] metal = [0xFFFFF3B8, 0xFFFFD257, 0xFFD98E1B, 0xFFF5BC3E, 0xFFA9640E, 0xFFE3A12A, 0xFF8A4A08];

        canvas.Save();
        canvas.Translate(0, 26);
        Box(4, 60, Paints.Fill(0xD0040010).Blurred(26));
        canvas.Restore();
        // The gold box that follows covers all of this but the lowest 12, which show as the
        // thickness of the case.
        canvas.Save();
        canvas.Translate(0, 12);
        Box(0, 60, Paints.Across(0, width, 0xFF5A2A04, 0xFF9A5A10, 0xFFC98A1E, 0xFF9A5A10, 0xFF5A2A04));
        canvas.Restore();
        Box(0, 60, Paints.Down(0, height, metal));
        Box(2, 58, Paints.Down(0, height, 0xF0FFFFFF, 0x50FFF0C0, 0x00FFF0C0, 0x60FFE0A0).Stroked(3));

        // A lacquered channel with lamps.
        Box(13, 48, Paints.Fill(0xFF5A2A04));
        Box(16, 46, Paints.Down(0, height, 0xFF5C0F52, 0xFFA01C6E, 0xFF6A1258, 0xFF3C0838));
        Box(20, 42, Paints.Line(0x90100010, 9).Blurred(4));
        using (var channel = new SKPath())
        {
            channel.AddRoundRect(In(30), 34, 34);
            using var way = new SKPathMeasure(channel);
            // Doubling makes the count even, so lit and unlit lamps still alternate where the path
            // closes: a length of 3000 gives 32 * 2 = 64 lamps, about 47 apart.
            var count = (int)(way.Length / 92) * 2;
            for (var i = 0; i < count; i++)
            {
                way.GetPosition(way.Length * i / count, out var at);
                var lit = i % 2 == 0;
                if (lit) using (var glow = Paints.Pool(at.X, at.Y, 26, 1, 0xC0FFC860, 0x40FF8A40, 0x00FF8A40)) canvas.DrawCircle(at, 26, glow);
                using var bulb = lit
                    ? Paints.Pool(at.X, at.Y - 2, 8, 1, 0xFFFFFFFF, 0xFFFFF0B0, 0xFFFFC450)
                    : Paints.Pool(at.X - 1, at.Y - 3, 8, 1, 0xFFFFD890, 0xFFC87A34, 0xFF7A3A20);
                canvas.DrawCircle(at, 7.5f, bulb);
            }
        }

        // The face between the reels.
        Box(44, 28, Paints.Fill(0xA0100010).Blurred(5));
        Box(46, 28, Paints.Down(0, height, metal));
        Box(47.5f, 27, Paints.Down(0, height, 0xF0FFFFFF, 0x40FFF0C0, 0x70FFE0A0).Stroked(2.5f));
    }
}
