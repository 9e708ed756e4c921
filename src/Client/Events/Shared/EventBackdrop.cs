/*
 * Paints a still landscape from back to front: sky, glow and stars, one picture in a halo, three
 * ridges with more pictures, then a dark band on top and grain. Each layer covers those before it,
 * so their order matters. The theme's Scenery is split at spaces; its first entry goes into the
 * sky and the ridges share the others, so it needs at least two.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Behind an event: its sky, hills, and its scenery along the edges.</summary>
public sealed class EventBackdrop(EventTheme theme) : Painting
{
    protected override string Subject => $"{theme.Type}";
    protected override bool IsFixed => true;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // The fixed seed gives the same scene at each painting of the same size; another draw from
        // dice would shift all that follow it.
        var (horizon, scenery, dice) = (height * 0.66f, theme.Scenery.Split(' '), new Random(3));
        using (var sky = Paints.Down(0, horizon, theme.Sky)) canvas.DrawPaint(sky);
        // The mask keeps the colour and lowers its alpha, from FF to 90 for an opaque one.
        using (var glow = Paints.Pool(width / 2, horizon * 0.9f, width * 0.5f, 0.6f, theme.Sky[^1] & 0x90FFFFFF, 0)) canvas.DrawPaint(glow);
        using (var star = Paints.Fill(0x70FFFFFF))
        {
            for (var i = 0; i < 110; i++)
                canvas.DrawCircle(dice.Next((int)width), dice.Next((int)horizon), 1 + dice.NextSingle() * 2, star);
        }
        using (var halo = Paints.Pool(width * 0.93f, height * 0.22f, 260, 1, 0x50FFF4D0, 0)) canvas.DrawPaint(halo);
        Stand(canvas, scenery[0], width * 0.93f, height * 0.22f + 80, 160, shade: 0);

        for (var ridge = 0; ridge < 3; ridge++)
        {
            var top = horizon + ridge * 120;
            using var hill = new SKPath();
            hill.MoveTo(0, height);
            for (float x = 0; x <= width; x += 20) hill.LineTo(x, top + 36 * MathF.Sin(x / 260 + ridge * 2.2f));
            hill.LineTo(width, height);
            var near = Paints.Mix(theme.Ground, theme.Sky[^1], 0.3f - ridge * 0.15f);
            using (var ground = Paints.Down(top - 40, height, near, Paints.Mix(theme.Ground, 0xFF080218, 0.6f))) canvas.DrawPath(hill, ground);

            // The middle is left to the game.
            for (var i = 0; i < 6; i++)
            {
                // Pictures come in pairs, even ones on the left and odd on the right. Each pair
                // stands 130 further in and is 30 smaller, before the random part.
                var fromEdge = 20 + i / 2 * 130 + dice.Next(50);
                var size = 120 + ridge * 30 + dice.Next(60) - i / 2 * 30;
                // The added 1 leaves out the sky's picture, and the ridge number shifts the choice
                // from one ridge to the next.
                var picture = scenery[1 + (i / 2 + i % 2 * 3 + ridge) % (scenery.Length - 1)];
                Stand(canvas, picture, i % 2 == 0 ? fromEdge : width - fromEdge, top + 70, size, shade: 0.7f - ridge * 0.2f);
            }
        }
        using (var top = Paints.Down(0, 200, 0xC00C0322, 0x000C0322)) canvas.DrawRect(0, 0, width, 200, top);
        canvas.Grain(24);
    }

    void Stand(Easel canvas, string picture, float x, float foot, float size, float shade)
    {
        var haze = new SKColor(theme.Ground).WithAlpha((byte)(255 * shade));
        // SrcATop tints only where the picture has pixels, so its surroundings stay clear; a shade
        // of 0 leaves it untinted.
        using var paint = new Ink { ColorFilter = SKColorFilter.CreateBlendMode(haze, SKBlendMode.SrcATop) };
        canvas.DrawImage(Artwork.SkiaPicture(picture), SKRect.Create(x - size / 2, foot - size, size, size), Paints.Smooth, paint);
    }
}
