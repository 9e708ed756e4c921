/*
 * Paints an open book from back to front: a blurred shadow, the cover with its gold corners, then
 * for each half a fan of page edges and the open page. Only the top left corner and the left page
 * have coordinates of their own; Paint mirrors the canvas to get the rest, and the shading turns
 * with it. Each mirror or clip stands between a Save and its Restore, which must stay paired or it
 * would carry over into what is drawn next.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>An open book: leather with gold corners, the edges of many pages, two pages that curve into the fold.</summary>
public class AlbumBook : Painting
{
    protected override double Bleed => 80;

    protected override void Paint(Easel canvas, float width, float height)
    {
        var middle = width / 2;
        using (var shadow = Paints.Fill(0xE0040010).Blurred(30)) canvas.DrawRoundRect(SKRect.Create(6, 34, width - 12, height - 6), 40, 40, shadow);

        // The cover.
        using (var side = Paints.Across(0, width, 0xFF2A0614, 0xFF5A1830, 0xFF2A0614, 0xFF5A1830, 0xFF2A0614))
            canvas.DrawRoundRect(SKRect.Create(0, 12, width, height), 34, 34, side);
        using (var leather = Paints.Down(0, height, 0xFF96344E, 0xFF6A1C38, 0xFF4A1028)) canvas.DrawRoundRect(SKRect.Create(width, height), 34, 34, leather);
        using (var light = Paints.Down(0, height, 0xD0FFC8B8, 0x30FFC8B8, 0x30FFC8B8).Stroked(2.5f))
            canvas.DrawRoundRect(SKRect.Create(1.5f, 1.5f, width - 3, height - 3), 33, 33, light);
        using (var metal = Paints.Down(0, 110, Paints.Gold))
        using (var edge = Paints.Line(0x90401800, 2))
            for (var i = 0; i < 4; i++)
            {
                canvas.Save();
                // Flips about the centre of the book: i = 0 is top left, 1 top right, 2 bottom
                // left and 3 bottom right.
                canvas.Scale(i % 2 == 0 ? 1 : -1, i < 2 ? 1 : -1, middle, height / 2);
                using var corner = SKPath.ParseSvgPathData("M0,34A34,34 0 0 1 34,0L104,0C92,40 40,92 0,104Z");
                canvas.DrawPath(corner, metal);
                canvas.DrawPath(corner, edge);
                canvas.Restore();
            }

        // Page edges, then the open pages; the right one mirrors the left.
        for (var side = 1; side >= -1; side -= 2)
        {
            canvas.Save();
            canvas.Scale(side, 1, middle, 0);
            // The lowest sheet comes first: i = 5 has its left edge at 20 and hangs 13 down, i = 0
            // has it at 36 and hangs 0. Each later sheet thus leaves a strip of the one before
            // uncovered at the side and the bottom.
            for (var i = 5; i >= 0; i--)
            {
                using var sheet = Page(middle, height, 20 + (5 - i) * 3.2f, i * 2.6f);
                using var paper = Paints.Fill(i % 2 == 0 ? 0xFFF2DDB4 : 0xFFB48C5C);
                canvas.DrawPath(sheet, paper);
            }
            using var page = Page(middle, height, 38, 0);
            // A second Save, so that the clip to the page ends before the mirror does.
            canvas.Save();
            canvas.ClipPath(page);
            using (var paper = Paints.Down(0, height, 0xFF8A5CE0, 0xFF6238B8, 0xFF46248E)) canvas.DrawPaint(paper);
            canvas.Grain(60);
            using (var bend = Paints.Across(38, middle, 0x30100030, 0x00000000, 0x20FFFFFF, 0x38FFFFFF, 0x10FFFFFF, 0x50100030, 0xD0100030))
                canvas.DrawPaint(bend);
            using (var frame = Paints.Down(0, height, 0xB0FFE9A8, 0x50FFD070).Stroked(2.5f))
                canvas.DrawRoundRect(new SKRect(54, 36, middle - 34, height - 46), 20, 20, frame);
            using (var frame = Paints.Line(0x38FFE9A8, 1.2f)) canvas.DrawRoundRect(new SKRect(61, 43, middle - 41, height - 53), 15, 15, frame);
            canvas.Restore();
            canvas.Restore();
        }
    }

    /// <summary>The outline of the left page; it rises from the fold and falls to its outer edge.</summary>
    static SKPath Page(float middle, float height, float left, float drop)
    {
        // Runs from the top of the fold out to the left edge, down, and back to the fold, which
        // Close draws. The caller disposes of the path.
        var page = new SKPath();
        page.MoveTo(middle, 30 + drop);
        page.CubicTo(middle - 60, 10 + drop, middle - 200, 14 + drop, left + 14, 20 + drop);
        page.QuadTo(left, 20 + drop, left, 34 + drop);
        page.LineTo(left, height - 44 + drop);
        page.QuadTo(left, height - 30 + drop, left + 14, height - 30 + drop);
        page.CubicTo(middle - 200, height - 36 + drop, middle - 60, height - 40 + drop, middle, height - 20 + drop);
        page.Close();
        return page;
    }
}
