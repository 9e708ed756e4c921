/*
 * Covers a panel with two crossing sets of diagonals, each a light line over a dark one 1.5 lower,
 * which looks like a stitched seam, and then adds a glow from the top.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The texture of large panels: a barely visible quilt, brighter towards the top.</summary>
public class Quilt : Painting
{
    protected override void Paint(SKCanvas canvas, float width, float height)
    {
        const float size = 56;
        using var line = Paints.Down(0, height, 0x2CCBB0FF, 0x10CBB0FF).Stroked(1.5f);
        using var shade = Paints.Line(0x30080020, 1.5f);
        // Lines run as far sideways as down, so they must start a full height to the left to reach
        // the lower left corner.
        for (var x = -height; x < width; x += size)
        {
            canvas.DrawLine(x, 1.5f, x + height, height + 1.5f, shade);
            canvas.DrawLine(x, height + 1.5f, x + height, 1.5f, shade);
            canvas.DrawLine(x, 0, x + height, height, line);
            canvas.DrawLine(x, height, x + height, 0, line);
        }
        using var glow = Paints.Pool(width / 2, 0, width * 0.7f, 0.5f, 0x50B48CFF, 0x00B48CFF);
        canvas.DrawRect(0, 0, width, height, glow);
    }
}
