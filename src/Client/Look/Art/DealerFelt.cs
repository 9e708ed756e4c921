using SkiaSharp;

namespace Vell.Client;

/// <summary>A table with a straight far side for the dealer, the rule of blackjack in an arc on the felt and three spots for bets.</summary>
public class DealerFelt : PokerFelt
{
    /// <summary>Where the spots lie, as shares of the table's size.</summary>
    static readonly (float X, float Y)[] Spots = [(0.235f, 0.56f), (0.5f, 0.765f), (0.765f, 0.56f)];

    protected override void Paint(SKCanvas canvas, float width, float height)
    {
        base.Paint(canvas, width, height);
        using var font = new SKFont(Artwork.Typeface("Oswald_700Bold"), 36) { Subpixel = true, Hinting = SKFontHinting.None };
        using (var rule = new SKPath())
        using (var ink = Paints.Fill(0x80FFE9A8))
        {
            rule.AddArc(new SKRect(width * 0.05f, height * 0.115f, width * 0.95f, height * 0.415f), 180, -180);
            canvas.DrawTextOnPath("BLACKJACK  PAYS  3  TO  2", rule, 0, 0, SKTextAlign.Center, font, ink);
        }
        foreach (var (x, y) in Spots)
        {
            using (var shade = Paints.Pool(x * width, y * height, 84, 0.6f, 0x50001810, 0x30001810)) canvas.DrawOval(x * width, y * height, 84, 50, shade);
            using (var ring = Paints.Down(y * height - 50, y * height + 50, 0x90FFE9A8, 0xD0FFE9A8).Stroked(4))
                canvas.DrawOval(x * width, y * height, 84, 50, ring);
            using (var ring = Paints.Line(0x50FFE9A8, 1.5f)) canvas.DrawOval(x * width, y * height, 75, 43, ring);
        }
    }

    protected override SKPath Shape(float x, float y, float a, float b) => Outline((sin, cos) =>
    {
        var near = sin > 0;
        var fullness = near ? 0.8f : 0.28f;
        float u = Swell(cos, fullness), v = Swell(sin, fullness);
        return new(x + a * u, y - b * 0.4f + v * b * (near ? 1.4f : 0.6f));
    });
}
