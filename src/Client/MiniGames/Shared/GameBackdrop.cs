/*
 * Paints the still picture behind a mini game in layers, each over the last: a night gradient, a
 * pool of the game's colour, one scenery, lights, a dark band along the top, and grain. Paint
 * picks the scenery from the look and hands the random ones a shared generator. Light derives the
 * tints from the game's colour, so a new game needs only a colour and a scenery.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Behind a mini game: the club's night with a pool of the game's own colour, and its scenery.</summary>
public sealed class GameBackdrop(MiniGameLook look) : Painting
{
    const uint Night = 0xFF0E0428;

    public enum Scenery { Rays, Stars, Cave, Grid, Storm }

    protected override double Detail => 0.5;
    protected override string Subject => look.NameKey;
    protected override bool IsFixed => true;

    uint Colour => look.Card.Argb;

    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var night = Paints.Down(0, height, Night, Paints.Mix(0xFF2A0F60, Colour, 0.25f), Night)) canvas.DrawPaint(night);
        using (var glow = Paints.Pool(width / 2, height * 0.5f, width * 0.52f, 0.62f, Light(0xE0, 0.25f), Light(0x90, 0), Light(0x30, 0), Light(0, 0)))
            canvas.DrawPaint(glow);

        // The fixed seed gives the same stars, rocks and bolts at each painting of the same size;
        // adding or reordering draws from it changes the picture.
        var dice = new Random(7);
        switch (look.Scenery)
        {
            case Scenery.Stars: Stars(canvas, width, height, dice); break;
            case Scenery.Cave: Cave(canvas, width, height, dice); break;
            case Scenery.Grid: Grid(canvas, width, height); break;
            case Scenery.Storm: Storm(canvas, width, height, dice); break;
            // Takes Rays and any value without a case of its own.
            default: Rays(canvas, width, height); break;
        }
        RoomBackdrop.Lights(canvas, width, height, 46, 3);
        // Fades from dark to clear over the top 200 units, and lies over the scenery and lights so
        // that it dims them too.
        using (var top = Paints.Down(0, 200, 0xC00C0322, 0x000C0322)) canvas.DrawRect(0, 0, width, 200, top);
        canvas.Grain(24);
    }

    /// <summary>The game's colour, so opaque and so much nearer to white.</summary>
    uint Light(uint alpha, float whiteness) => alpha << 24 | Paints.Mix(Colour, 0xFFFFFFFF, whiteness) & 0xFFFFFF;

    void Rays(Easel canvas, float width, float height)
    {
        using var light = Paints.Pool(width / 2, height / 2, width * 0.6f, 1, Light(0x50, 0.7f), Light(0x20, 0.5f), Light(0, 0.5f))
            .Blurred(6);
        // The circle has the width as its radius and shares the picture's centre, so at 1920 by
        // 1080 the rays run past the corners, which are only about 1101 away.
        var wheel = SKRect.Create(-width / 2, height / 2 - width, 2 * width, 2 * width);
        // Gives 18 wedges of 9 degrees with gaps of 11 between them.
        for (var angle = 0; angle < 360; angle += 20) canvas.DrawArc(wheel, angle, 9, useCenter: true, light);
    }

    void Stars(Easel canvas, float width, float height, Random dice)
    {
        for (var i = 0; i < 260; i++)
        {
            using var star = Paints.Fill(Light((uint)dice.Next(60, 230), 0.85f)).Blurred(0.8f);
            // The radius lies between 1 and 4; multiplying two random numbers makes small stars
            // far more common than large ones.
            canvas.DrawCircle(
                dice.NextSingle() * width, dice.NextSingle() * height, 1 + dice.NextSingle() * dice.NextSingle() * 3,
                star);
        }
        using var orbit = Paints.Line(Light(0x40, 0.7f), 2).Blurred(1);
        foreach (var radius in (float[])[330, 350, 520, 760]) canvas.DrawCircle(width / 2, height / 2, radius, orbit);
    }

    void Cave(Easel canvas, float width, float height, Random dice)
    {
        // Runs from back to front, so nearer rock covers farther. Depth 2 takes 0.28 of the game's
        // colour, a blur of 7 and a base reach of 190; depth 0 takes 0.04, 1 and 50, so the
        // nearest rock is darkest, sharpest and shortest.
        for (var depth = 2; depth >= 0; depth--)
        {
            using var rock = Paints.Fill(Paints.Mix(Night, Colour, 0.04f + 0.12f * depth)).Blurred(1 + 3 * depth);
            // The same outline code serves roof and floor: inward is the sign that points from the
            // edge into the picture.
            foreach (var (edge, inward) in new[] { (0f, 1), (height, -1) })
            {
                List<SKPoint> outline = [new(-20, edge - inward * 20)];
                for (var x = -20f; x < width + 120; x += dice.Next(30, 90))
                {
                    // The factor grows from 0.5 in the middle to 2 at either side, so at depth 0
                    // the reach goes from 25 to 100 and the centre stays open for the game.
                    var reach = (50 + 70 * depth) * (0.5f + 3 * Math.Abs(x / width - 0.5f));
                    // The count's parity alternates long and short points, which makes the teeth.
                    // The outline already holds its corner, so the first point is a long one.
                    outline.Add(new(x, edge + inward * reach * (outline.Count % 2 == 0 ? 0.3f : 0.5f + dice.NextSingle() * 0.7f)));
                }
                using var teeth = new SKPath();
                // The last corner, like the first, lies 20 outside the edge, so the closing side
                // of the shape is out of sight.
                teeth.AddPoly([.. outline, new(width + 120, edge - inward * 20)]);
                canvas.DrawPath(teeth, rock);
            }
        }
    }

    void Grid(Easel canvas, float width, float height)
    {
        var horizon = height * 0.64f;
        using (var floor = Paints.Down(horizon, height, Light(0x70, 0.1f), Night)) canvas.DrawRect(0, horizon, width, height, floor);
        using var neon = Paints.Down(horizon, height, 0x20FF7AE0, 0x90FF7AE0).Stroked(3).Blurred(1.5f);
        // The 33 lines stand 64 apart at the horizon and 260 apart at the bottom, which gives the
        // floor its perspective.
        for (var i = -16; i <= 16; i++) canvas.DrawLine(width / 2 + i * 64, horizon, width / 2 + i * 260, height, neon);
        // Distances from the horizon grow by 1.6 each time: 8, 12.8, 20.48 and so on. The start
        // must stay above zero or the loop would not end.
        for (var step = 8f; horizon + step < height; step *= 1.6f) canvas.DrawLine(0, horizon + step, width, horizon + step, neon);
        using var brink = Paints.Across(0, width, 0x00FFD0F0, 0xD0FFD0F0, 0x00FFD0F0).Blurred(3);
        canvas.DrawRect(0, horizon - 2, width, 5, brink);
    }

    void Storm(Easel canvas, float width, float height, Random dice)
    {
        // Fractions of the width, all near the sides, so no bolt starts over the middle.
        foreach (var start in (float[])[0.06f, 0.17f, 0.84f, 0.95f])
        {
            using var bolt = new SKPath();
            bolt.MoveTo(start * width, -10);
            while (bolt.LastPoint.Y < height) bolt.RLineTo(dice.Next(-70, 70), dice.Next(40, 130));
            // One path is stroked twice: first a wide, soft halo, then a thin, brighter core on
            // top of it.
            foreach (var (alpha, thick, soft) in new[] { (0x70u, 26f, 22f), (0xC0u, 4f, 1.5f) })
            {
                using var light = Paints.Down(0, height, Light(alpha, 0.7f), Light(0, 0.7f)).Stroked(thick).Blurred(soft);
                canvas.DrawPath(bolt, light);
            }
        }
    }
}
