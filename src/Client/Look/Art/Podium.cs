/*
 * Draws a shadow and three blocks, each by Step with its own top, number and pair of metal
 * colours. Y grows downwards, so the first place starts at 0, the second at 30 percent and the
 * third at 45 percent of the height, and all end at the same bottom.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Three steps for the best three, the first in the middle.</summary>
public class Podium : Painting
{
    protected override double Bleed => 60;

    protected override void Paint(Easel canvas, float width, float height)
    {
        var third = width / 3;
        using (var shadow = Paints.Fill(0xD0060018).Blurred(22)) canvas.DrawOval(width / 2, height, width * 0.54f, 30, shadow);
        Step(canvas, "2", 0, height * 0.3f, third, height, 1, 0xFFE8F0FF, 0xFF9AA8D0);
        Step(canvas, "3", third * 2, height * 0.45f, third, height, -1, 0xFFFFD0A0, 0xFFC87838);
        // The middle step comes last because it is 6 wider on both sides and must overlap its
        // neighbours.
        Step(canvas, "1", third, 0, third, height, 0, 0xFFFFF3B0, 0xFFF5A81E);
    }

    /// <summary>
    /// Here height is the y of the common bottom, not the height of the step. A positive towards
    /// means the middle lies to the right, a negative one to the left, and 0 marks the middle step
    /// itself.
    /// </summary>
    static void Step(Easel canvas, string place, float x, float y, float width, float height, int towards, uint light, uint deep)
    {
        const float depth = 34;
        float left = x + (towards == 0 ? -6 : 0), right = x + width + (towards == 0 ? 6 : 0), inset = 22;
        using (var face = Paints.Down(y, height, 0xFF7A4CE8, 0xFF4A26A8, 0xFF2A1270)) canvas.DrawRect(left, y + depth, right - left, height - y - depth, face);
        using (var glow = Paints.Pool((left + right) / 2, y + depth, width * 0.7f, 1.1f, 0x70E0B8FF, 0x00E0B8FF))
            canvas.DrawRect(left, y + depth, right - left, height - y - depth, glow);
        using var top = new SKPath();
        // The back edge is shorter than the front, and more so on the outer side: 30.8 against 22.
        // This makes the outer steps seem to lean towards the middle.
        top.AddPoly([new(left + (towards > 0 ? inset * 1.4f : inset), y), new(right - (towards < 0 ? inset * 1.4f : inset), y), new(right, y + depth),
            new(left, y + depth)]);
        using (var plate = Paints.Down(y, y + depth, 0xFF6A3CD0, 0xFFC8A0FF)) canvas.DrawPath(top, plate);
        // The edge ends at y + depth + 6, exactly where the shadow below it begins.
        using (var edge = Paints.Across(left, right, deep, light, 0xFFFFFFFF, light, deep)) canvas.DrawRect(left, y + depth - 2, right - left, 8, edge);
        using (var fall = Paints.Down(y + depth + 6, y + depth + 24, 0x80100030, 0x00100030)) canvas.DrawRect(left, y + depth + 6, right - left, 18, fall);
        using (var side = Paints.Across(left, right, 0x60100030, 0x00100030, 0x00100030, 0x60100030))
            canvas.DrawRect(left, y + depth, right - left, height - y - depth, side);

        using var font = new SKFont(Artwork.Typeface("Oswald_700Bold"), towards == 0 ? 130 : 92);
        // Text is placed by its baseline, so it goes 0.42 of the font size below the middle of the
        // front: 54.6 for size 130.
        var line = y + depth + (height - y - depth) / 2 + font.Size * 0.42f;
        using (var below = Paints.Fill(0xB0180440).Blurred(2)) canvas.DrawText(place, x + width / 2, line + 5, SKTextAlign.Center, font, below);
        using var ink = Paints.Down(line - font.Size * 0.8f, line, 0xFFFFFFFF, light, deep);
        canvas.DrawText(place, x + width / 2, line, SKTextAlign.Center, font, ink);
    }
}
