/*
 * Paints a room in two parts, Wall above the floor line and Carpet below it, then lays glows, a
 * tint, a dark frame and grain over both. The mode chooses the view from the windows, the carpet
 * pattern, the tint and the seed of the dice, so a mode gives the same room each time at the same
 * size. Wall calls LookOut once per window and hands on its dice, which makes the order of the
 * rolls part of the picture.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Behind a table: a club room out of focus, windows on the evening, a carpet under the lamp. Each game has its own.</summary>
public class RoomBackdrop : Painting
{
    /// <summary>
    /// Shapes of about one unit around the origin, which Carpet scales up. The mode's number modulo
    /// the length picks one, so adding or reordering patterns changes the carpets of existing
    /// modes.
    /// </summary>
    static readonly string[] Patterns =
    [
        "M0,-1C.16,-.42 .42,-.16 1,0C.42,.16 .16,.42 0,1C-.16,.42 -.42,.16 -1,0C-.42,-.16 -.16,-.42 0,-1Z",
        "M0,-1L1,0L0,1L-1,0Z",
        "M0,.8C-1.5,-.2 -.5,-1.2 0,-.4C.5,-1.2 1.5,-.2 0,.8Z",
        "M-.3,-.3A.4,.4 0 1 1 .3,-.3A.4,.4 0 1 1 .3,.3A.4,.4 0 1 1 -.3,.3A.4,.4 0 1 1 -.3,-.3Z",
    ];

    enum Outlook { City, Sea, Mountains, Castle }

    public PokerMode Mode { get; init; } = PokerMode.Holdem;

    protected override double Detail => 0.5;
    protected override string Subject => $"{Mode}";
    protected override bool IsFixed => true;

    /// <summary>
    /// Modes not named here, Holdem among them, look out on the city.
    /// </summary>
    Outlook View => Mode switch
    {
        PokerMode.Omaha or PokerMode.CaribbeanStud or PokerMode.CaribbeanHoldem or PokerMode.Vell or PokerMode.HighCardFlush => Outlook.Sea,
        PokerMode.Ridem or PokerMode.WildCardStud or PokerMode.DragonTiger or PokerMode.Trio or PokerMode.HoldemBonus or PokerMode.SitNGo => Outlook.Mountains,
        PokerMode.Royal or PokerMode.KingOfTable or PokerMode.KingOfOmaha or PokerMode.Baccarat or PokerMode.Joker => Outlook.Castle,
        _ => Outlook.City,
    };

    protected override void Paint(Easel canvas, float width, float height)
    {
        var floor = height * 0.31f;
        Wall(canvas, width, floor);
        Carpet(canvas, width, height, floor);
        using (var glow = Paints.Pool(width / 2, height * 0.5f, width * 0.58f, 0.62f, 0xA0A85CFF, 0x507A3CE0, 0x00000000)) canvas.DrawPaint(glow);
        // This blend takes hue and saturation from the mode's colour but keeps the brightness
        // beneath, at about 60 percent strength. It comes before the lamp, whose warm light
        // therefore stays untinted.
        if (Mode != PokerMode.Holdem) canvas.DrawColor(new SKColor(ModeLook.Of(Mode).Argb).WithAlpha(0x98), SKBlendMode.Color);
        using (var lamp = Paints.Pool(width / 2, -40, width * 0.4f, 0.7f, 0x60FFD9A0, 0x20FF9AD0, 0x00000000)) canvas.DrawPaint(lamp);
        // Four colours sit at 0, 1/3, 2/3 and 1 of the radius, so the two clear ones keep the
        // inner third untouched.
        using (var frame = Paints.Pool(width / 2, height * 0.48f, width * 0.7f, 0.7f, 0x00000000, 0x00000000, 0x50070214, 0xE8070214)) canvas.DrawPaint(frame);
        canvas.Grain(24);
    }

    void Wall(Easel canvas, float width, float floor)
    {
        // A fixed seed per mode keeps the windows the same at each painting. One more roll
        // anywhere in LookOut would change the windows after it.
        var dice = new Random(3 + (int)Mode);
        using var soft = new Ink { ImageFilter = SKImageFilter.CreateBlur(4.5f, 4.5f) };
        // All that is drawn up to the matching Restore is blurred as a whole, which puts wall,
        // windows and views out of focus together.
        canvas.SaveLayer(soft);
        // Reaches 20 beyond the sides and the top, so the blur does not fade the wall out at the
        // picture's edge.
        using (var wall = Paints.Down(0, floor, 0xFF1E0C40, 0xFF40206E)) canvas.DrawRect(-20, -20, width + 40, floor + 20, wall);
        const int windows = 7;
        var step = width / windows;
        for (var i = 0; i < windows; i++)
        {
            // Each pane is 156 wide and centred in its share of the wall: at a width of 1400 the
            // step is 200 and the first pane runs from 22 to 178.
            var pane = SKRect.Create((i + 0.5f) * step - 78, 44, 156, floor - 70);
            using var arch = new SKPath();
            // A radius of half the width makes a round top; the rectangle added next squares off
            // the lower half.
            arch.AddRoundRect(pane, 78, 78);
            arch.AddRect(SKRect.Create(pane.Left, pane.MidY, pane.Width, pane.Height / 2));
            // Stroked before the sky, which covers the inner half of the frame and the lines where
            // the two shapes overlap.
            using (var frame = Paints.Line(0xFF9A6430, 14)) canvas.DrawPath(arch, frame);
            using (var sky = Paints.Down(pane.Top, pane.Bottom, 0xFF1C1A66, 0xFF6A2E98, 0xFFE0688C, 0xFFFFB070)) canvas.DrawPath(arch, sky);
            canvas.Save();
            canvas.ClipPath(arch);
            LookOut(canvas, pane, dice);
            canvas.Restore();
            using (var bar = Paints.Line(0xFF7A4A28, 5))
            {
                canvas.DrawLine(pane.MidX, pane.Top, pane.MidX, pane.Bottom, bar);
                canvas.DrawLine(pane.Left, pane.MidY, pane.Right, pane.MidY, bar);
            }
        }
        using (var ledge = Paints.Down(floor - 26, floor, 0xFF8A5428, 0xFF2A1020)) canvas.DrawRect(-20, floor - 24, width + 40, 24, ledge);
        canvas.Restore();
        using var dusk = Paints.Down(0, floor, 0x90120630, 0x20120630, 0x70120630);
        canvas.DrawRect(0, 0, width, floor, dusk);
        // One lamp more than there are windows, as they hang between the panes and at both ends of
        // the wall.
        for (var i = 0; i <= windows; i++)
        {
            using (var wash = Paints.Pool(i * step, 140, 130, 1.4f, 0x90FFB860, 0x30FF9050, 0x00FF9050)) canvas.DrawRect(i * step - 140, 0, 280, floor, wash);
            using var bulb = Paints.Fill(0xFFFFE6A8).Blurred(5);
            canvas.DrawOval(i * step, 140, 10, 19, bulb);
        }
    }

    void LookOut(Easel canvas, SKRect pane, Random dice)
    {
        using var land = Paints.Fill(0xFF2A1450);
        using var lit = Paints.Fill(0xFFFFD080);
        switch (View)
        {
            case Outlook.Sea:
                using (var water = Paints.Down(pane.Bottom - 90, pane.Bottom, 0xFF4A5AC0, 0xFF141850))
                    canvas.DrawRect(pane.Left, pane.Bottom - 90, pane.Width, 90, water);
                // Streaks of light on the water, of random place and length; what sticks out of
                // the pane is cut off by the caller's clip.
                for (var y = pane.Bottom - 84; y < pane.Bottom; y += 12) canvas.DrawRect(pane.Left + dice.Next(130), y, 20 + dice.Next(40), 3, lit);
                using (var palm = SKPath.ParseSvgPathData(
                    "M-4,0Q6,-70 0,-130Q-40,-150 -62,-112Q-50,-168 0,-142Q-6,-180 -36,-186Q12,-190 8,-144Q50,-176 68,-120Q40,-150 9,-130Q18,-70 8,0Z"))
                {
                    // The foot of the trunk is at the origin of the path, so this plants it 30 to
                    // 125 from the left and up to 29 below the sill.
                    palm.Offset(pane.Left + 30 + dice.Next(96), pane.Bottom + dice.Next(30));
                    canvas.DrawPath(palm, land);
                }
                break;
            case Outlook.Mountains:
                using (var far = Paints.Fill(0xFF5A3488))
                {
                    // The far, higher ridge goes first so that the near one stands in front of it.
                    foreach (var (ridge, height) in (ReadOnlySpan<(Ink, int)>)[(far, 120), (land, 60)])
                    {
                        using var peaks = new SKPath();
                        // Five points 39 apart span the 156 of a pane, every second one 36 lower.
                        // The dice roll only as AddPoly's list is built, so going through tops
                        // twice would give other heights.
                        var tops = Enumerable.Range(0, 5)
                            .Select(peak => new SKPoint(pane.Left + peak * 39, pane.Bottom - height + peak % 2 * 36 - dice.Next(44)));
                        peaks.AddPoly([new(pane.Left, pane.Bottom), .. tops, new(pane.Right, pane.Bottom)]);
                        canvas.DrawPath(peaks, ridge);
                    }
                }
                break;
            default:
                var step = View == Outlook.Castle ? 44 : 26;
                for (var x = pane.Left - 6; x < pane.Right; x += step)
                {
                    var top = pane.Bottom - 40 - dice.Next(90);
                    // Much taller than needed, to reach below the pane from any top.
                    canvas.DrawRect(x, top, step - 2, 200, land);
                    // The roof juts out 5 on both sides of a tower 42 wide.
                    if (View == Outlook.Castle) canvas.DrawTriangles([new(x - 5, top), new(x + 21, top - 58), new(x + 47, top)], null, land);
                    // About two in three floors get a light, in the left or the right column. The
                    // second roll happens only for lit floors.
                    for (var y = top + 8; y < pane.Bottom; y += step / 2)
                        if (dice.Next(3) > 0) canvas.DrawRect(x + step / 5 + dice.Next(2) * step / 3, y, 5, 6, lit);
                }
                break;
        }
    }

    void Carpet(Easel canvas, float width, float height, float floor)
    {
        using (var cloth = Paints.Down(floor, height, 0xFF2C1058, 0xFF2A1060, 0xFF1A0A40)) canvas.DrawRect(0, floor, width, height - floor, cloth);
        using var leaf = SKPath.ParseSvgPathData(Patterns[(int)Mode % Patterns.Length]);
        using var large = Paints.Fill(0x1E9A5CFF).Blurred(2.5f);
        using var small = Paints.Fill(0x2CE8A050).Blurred(2.5f);
        using var line = Paints.Line(0x1CE0A8FF, 2).Blurred(1.5f);
        float y = floor + 16, size = 34;
        // Rows grow by 7 percent each, which makes the carpet come nearer. They go on 120 below
        // the picture, because large leaves centred there still reach into it.
        for (var row = 0; y < height + 120; row++)
        {
            // Starts a whole number of double steps left of the centre, so the pattern stays
            // symmetrical as it grows: a width of 1000 and a size of 34 give 500 - 8 * 68 = -44.
            // Odd rows shift by one size, which staggers the leaves.
            for (var x = width / 2 - MathF.Ceiling(width / 2 / size / 2) * size * 2 + row % 2 * size; x < width + size; x += size * 2)
            {
                void Leaf(float scale, Ink paint)
                {
                    // Transform changes the path itself, so each leaf works on a copy.
                    using var shape = new SKPath(leaf);
                    // Scaling comes first, then the move to x and y; the factor 0.46 flattens the
                    // leaf as if seen at a slant.
                    shape.Transform(SKMatrix.CreateScale(size * scale, size * scale * 0.46f).PostConcat(SKMatrix.CreateTranslation(x, y)));
                    canvas.DrawPath(shape, paint);
                }
                Leaf(0.98f, large);
                Leaf(0.98f, line);
                Leaf(0.34f, small);
            }
            y += size * 0.5f;
            size *= 1.07f;
        }
        // Darkens the far end of the carpet, where it meets the wall, and fades out over 260.
        using var edge = Paints.Down(floor, floor + 260, 0xE01A0A3C, 0x801A0A3C, 0x001A0A3C);
        canvas.DrawRect(0, floor, width, 260, edge);
    }

    /// <summary>Lamps out of focus: soft discs with a bright edge.</summary>
    internal static void Lights(Easel canvas, float width, float height, int count, int seed)
    {
        var dice = new Random(seed);
        uint[] colours = [0xFFC46A, 0xFF7AB8, 0xC08BFF, 0xFFE0A0];
        for (var i = 0; i < count; i++)
        {
            // Multiplying two rolls favours small discs, with radii between 4 and 38.
            float x = dice.NextSingle() * width, y = dice.NextSingle() * height, r = 4 + dice.NextSingle() * dice.NextSingle() * 34;
            var colour = colours[dice.Next(colours.Length)];
            // Larger discs are fainter: alpha reaches 93 up to a radius of 10, but only 58 at 20.
            // The colours above carry no alpha, so it is added in the top byte.
            var alpha = (uint)(24 + dice.Next(70) * 10 / Math.Max(10, r));
            using var disc = Paints.Fill(alpha << 24 | colour).Blurred(1.5f + r * 0.08f);
            canvas.DrawCircle(x, y, r, disc);
        }
    }
}
