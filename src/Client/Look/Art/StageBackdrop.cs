/*
 * Paints a stage from back to front, each layer over the last: wall and glow, beams, floor with
 * its reflections, curtains, then darkening at top and bottom. The floor line at 72% of the height
 * ties the layers together, as the beams end on it and the mirrored glow starts from it.
 * Reordering the steps changes the picture, since most paints are half transparent.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Behind the lobby and other big screens: a show stage with curtains, beams and a shining floor.</summary>
public class StageBackdrop : Painting
{
    protected override double Detail => 0.5;

    protected override void Paint(Easel canvas, float width, float height)
    {
        float floor = height * 0.72f, middle = width / 2;
        using (var back = Paints.Down(0, floor, 0xFF150736, 0xFF3A1580, 0xFF7A2CB8)) canvas.DrawPaint(back);
        using (var glow = Paints.Pool(middle, floor * 0.82f, width * 0.5f, 0.62f, 0xE0FF8AD8, 0xA0B04CF0, 0x405A22C0, 0x00000000)) canvas.DrawPaint(glow);

        // Beams fan out from above the middle.
        using (var beam = Paints.Down(-80, floor, 0x70FFE0F4, 0x30E0B0FF, 0x00FFFFFF).Blurred(16))
            for (var i = -3; i <= 3; i++)
            {
                // Leaves out the upright beam, so three fan out to each side.
                if (i == 0) continue;
                // At a width of 1920 the outermost beam goes from 210 to 979 off the middle, just
                // past the edge at 960.
                float from = middle + i * 70, to = middle + i * width * 0.17f;
                using var light = new SKPath();
                light.AddPoly([new(from - 14, -60), new(from + 14, -60), new(to + 100, floor), new(to - 100, floor)]);
                canvas.DrawPath(light, beam);
            }
        RoomBackdrop.Lights(canvas, width, floor, 60, 5);

        // The floor mirrors the glow.
        using (var boards = Paints.Down(floor, height, 0xFF5A1E9C, 0xFF2A0F60, 0xFF140732)) canvas.DrawRect(0, floor, width, height - floor, boards);
        // The pool is centred 10 below the floor line and the rectangle cuts off what lies above
        // it, so little more than its lower half shows.
        using (var mirror = Paints.Pool(middle, floor + 10, width * 0.46f, 0.32f, 0xC0FF9AE0, 0x60A040E0, 0x00000000))
            canvas.DrawRect(0, floor, width, height - floor, mirror);
        using (var brink = Paints.Across(0, width, 0x00FFD0F0, 0xD0FFD0F0, 0x00FFD0F0).Blurred(2)) canvas.DrawRect(0, floor - 2, width, 4, brink);

        for (var i = 0; i < 3; i++)
        {
            // Each ring is wider, thinner and softer than the one before. The colours run out 620
            // from the middle, just beyond the largest radius of 610, so the rings fade at their
            // sides.
            using var ring = Paints.Across(middle - 620, middle + 620, 0x00FFB0F0, 0xE0FFD8F8, 0x00FFB0F0).Stroked(5 - i).Blurred(1 + i * 2);
            canvas.DrawOval(middle, floor + 120, 430 + i * 90, 62 + i * 16, ring);
        }

        // Curtains frame both sides.
        foreach (var side in new[] { 1, -1 })
        {
            canvas.Save();
            // Mirrors about the middle, so the curtain drawn from 0 to 288 lands at the right
            // edge.
            if (side < 0) canvas.Scale(-1, 1, middle, 0);
            Curtain.PaintFolds(canvas, 288, height);
            using (var dim = Paints.Across(0, 288, 0xC0100424, 0x30100424)) canvas.DrawRect(-10, 0, 298, height, dim);
            using (var shade = Paints.Across(288, 350, 0x90100424, 0x00100424)) canvas.DrawRect(288, 0, 62, height, shade);
            canvas.Restore();
        }
        // Comes after the curtains so that they darken too.
        using (var top = Paints.Down(0, 200, 0xC00C0322, 0x000C0322)) canvas.DrawRect(0, 0, width, 200, top);
        using (var foot = Paints.Down(height - 260, height, 0x000C0322, 0xE00C0322)) canvas.DrawRect(0, height - 260, width, 260, foot);
        canvas.Grain(24);
    }
}
