/*
 * Paints a ball, whole or clipped to a half, in one of five colours taken from its number. The
 * drawing is laid out on a square of 100 units and scaled to the width.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A glossy ball with a golden band, or one half of it.</summary>
public sealed class HeatBallArt(int colour, int half = 0) : Painting(hasClearEdges: true)
{
    public const int Upper = 1, Lower = -1;

    static readonly uint[] Colours = [0xFFE8305A, 0xFF2F8FF0, 0xFF2FC25E, 0xFFA848E8, 0xFFF0A020];

    protected override double Bleed => 2;
    /// <summary>
    /// Colours repeat after five, so balls 0 and 5 have the same subject, "0 0".
    /// </summary>
    protected override string Subject => $"{colour % Colours.Length} {half}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var body = Colours[colour % Colours.Length];
        canvas.Scale(width / 100);
        // Any half other than 0 and Upper gives the lower part, from 50 to 100.
        if (half != 0) canvas.ClipRect(SKRect.Create(0, half == Upper ? 0 : 50, 100, 50));
        using (var skin = Paints.Pool(38, 30, 78, 1, Paints.Mix(body, 0xFFFFFFFF, 0.6f), body, Paints.Mix(body, 0xFF100020, 0.65f)))
            canvas.DrawCircle(50, 50, 49, skin);
        using (var band = Paints.Across(0, 100, Paints.Gold)) canvas.DrawRoundRect(0, 45, 100, 10, 4, 4, band);
        using var gloss = Paints.Fill(0xA0FFFFFF).Blurred(2);
        canvas.DrawOval(36, 20, 14, 8, gloss);
    }
}
