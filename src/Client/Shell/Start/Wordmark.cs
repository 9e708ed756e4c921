/*
 * Paints the game's name as a lit sign, in coordinates 900 wide that are scaled to the real width.
 * Paint works from back to front: the sign with its bulbs, the letters, the row of suits and last
 * the glints, so changing the order hides things. The outlines are SVG path strings, and nearly
 * all layers go through DrawLower, which shifts a path down and disposes of the paint it is given.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The name of the game in letters of gold, on a sign with a row of bulbs. Made for 900 x 440.</summary>
public sealed class Wordmark : Painting
{
    // Roman capitals, 200 high, from their upper left corner.
    const string V = "M0,0 H96 V11 Q70,12 79,35 L122,138 L160,42 Q171,12 140,11 V0 H214 V11 Q192,13 182,38 L116,204 H96 L27,34 Q19,13 0,11 Z";
    /// <summary>
    /// Left open, with a space at its end, so that E and L can go on from it; Foot closes the
    /// outline.
    /// </summary>
    const string Stem = "M0,200 V189 Q24,188 24,166 V34 Q24,12 0,11 V0 ";
    /// <summary>
    /// Begins with a vertical line, so the part before it has to end at x 72, as both E and L do.
    /// </summary>
    const string Foot = "V168 Q72,184 90,184 H108 Q140,184 153,136 H164 L159,200 Z";
    const string E = Stem + "H154 L156,58 H145 Q136,16 104,16 H72 V88 H86 Q106,88 110,62 H121 V131 H110 Q106,104 86,104 H72 " + Foot;
    const string L = Stem + "H98 V11 Q72,12 72,34 " + Foot;
    const string Sign = "M450,22 C520,22 540,62 620,62 H800 Q806,112 850,118 Q904,220 850,322 Q806,328 800,378 H620 C540,378 520,418 450,418 "
        + "C380,418 360,378 280,378 H100 Q94,328 50,322 Q-4,220 50,118 Q94,112 100,62 H280 C360,62 380,22 450,22 Z";

    protected override double Bleed => 40;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // Only the width sets the scale: at 450 everything is halved and the picture needs a
        // height of 220.
        canvas.Scale(width / 900);
        PaintSign(canvas);
        using var letters = new SKPath();
        // V is 204 high and reaches from 104 to about 332; the others, 200 high, from 128 to 314.
        // The gradient in PaintLetters spans 104 to 330 to match.
        foreach (var (outline, x, y, scale) in new[] { (V, 96f, 104f, 1.12f), (E, 334, 128, 0.93f), (L, 496, 128, 0.93f), (L, 654, 128, 0.93f) })
        {
            using var letter = SKPath.ParseSvgPathData(outline);
            letters.AddPath(letter, SKMatrix.CreateScaleTranslation(scale, scale, x, y));
        }
        PaintLetters(canvas, letters);
        PaintSuits(canvas);
        foreach (var (x, y, size) in new[] { (112f, 108f, 46f), (476, 130, 30), (803, 262, 38) }) PaintGlint(canvas, x, y, size);
    }

    static void PaintSign(Easel canvas)
    {
        using var sign = SKPath.ParseSvgPathData(Sign);
        // From the back: a blurred shadow, the sign's thick lower edge, then its face.
        DrawLower(canvas, sign, 20, Paints.Fill(0xC0080018).Blurred(18));
        DrawLower(canvas, sign, 9, Paints.Line(0xFF6A3205, 36));
        DrawLower(canvas, sign, 0, Paints.Pool(450, 190, 520, 0.6f, 0xFFC42A8C, 0xFF72146E, 0xFF2C0846));
        canvas.Save();
        canvas.ClipPath(sign);
        // Each line moves 440 sideways over the height of 440, so the first starts at -440 to
        // reach the left side too.
        using (var quilt = Paints.Line(0x14FFFFFF, 2))
            for (var x = -440; x < 900; x += 44)
            {
                canvas.DrawLine(x, 0, x + 440, 440, quilt);
                canvas.DrawLine(x + 440, 0, x, 440, quilt);
            }
        // The clip hides the outer half of this wide line, which leaves a soft shadow inside the
        // rim.
        DrawLower(canvas, sign, 6, Paints.Line(0xD0180028, 60).Blurred(12));
        canvas.Restore();
        // Drawn after the clip is lifted, so the rim shows its full 36. The darker band of 22 over
        // it leaves 7 of gold on either side.
        DrawLower(canvas, sign, 0, Paints.Down(0, 440, Paints.Gold).Stroked(36));
        DrawLower(canvas, sign, 0, Paints.Line(0xFF7A3A08, 22));

        using var rim = new SKPathMeasure(sign);
        using var glow = Paints.Fill(0xD0FFC850).Blurred(7);
        using var bulb = Paints.Fill(0xFFFFFBE6);
        for (var i = 0; i < 52; i++)
        {
            // Spaced evenly along the outline; the last bulb stands at 51/52, so it does not fall
            // on the first.
            var place = rim.GetPosition(rim.Length * i / 52);
            canvas.DrawCircle(place, 12, glow);
            canvas.DrawCircle(place, 7, bulb);
        }
    }

    static void PaintLetters(Easel canvas, SKPath letters)
    {
        DrawLower(canvas, letters, 18, Paints.Line(0xD0140020, 14).Blurred(8));
        // Seven strokes from the deepest up, each covering part of the one below; the mix runs
        // from 1 at depth 12 to 0 at the face.
        for (var depth = 12; depth >= 0; depth -= 2) DrawLower(canvas, letters, depth, Paints.Line(Paints.Mix(0xFFA85A0A, 0xFF4A1C02, depth / 12f), 8));
        DrawLower(canvas, letters, 0, Paints.Down(104, 330, 0xFFFFFDEB, 0xFFFFEE9C, 0xFFFFD24A, 0xFFE68F14, 0xFFFFC63A, 0xFFFFF0A0));
        canvas.Save();
        canvas.ClipPath(letters);
        // Within the clip, the dark line moved up shows along the lower edges and the light one
        // moved down along the upper, so the letters look raised.
        DrawLower(canvas, letters, -3, Paints.Line(0xA0A04A00, 5).Blurred(1.5f));
        DrawLower(canvas, letters, 2, Paints.Line(0xF0FFFFF0, 3));
        canvas.Restore();
    }

    static void PaintSuits(Easel canvas)
    {
        foreach (var (suit, x) in new[] { ('s', 381), ('h', 427), ('c', 473), ('d', 519) })
        {
            // A copy, since Transform would otherwise change the shared path of the playing cards.
            using var sign = new SKPath(PlayingCard.Suits[suit]);
            sign.Transform(SKMatrix.CreateScaleTranslation(0.32f, 0.32f, x, 358));
            DrawLower(canvas, sign, 3, Paints.Fill(0xFF2A0630));
            DrawLower(canvas, sign, 0, Paints.Down(342, 376, 0xFFFFF6C8, 0xFFF5A623));
        }
    }

    static void PaintGlint(Easel canvas, float x, float y, float size)
    {
        using var star = new SKPath();
        star.MoveTo(x, y - size);
        // Each curve is pulled towards the centre, and the weight of 3 makes the four rays thin.
        // The last tip is the starting point again.
        foreach (var tip in new SKPoint[] { new(x + size, y), new(x, y + size), new(x - size, y), new(x, y - size) }) star.ConicTo(new(x, y), tip, 3);
        using (var halo = Paints.Pool(x, y, size * 0.7f, 1, 0xC0FFFFFF, 0x00FFE9A0)) canvas.DrawCircle(x, y, size, halo);
        DrawLower(canvas, star, 0, Paints.Fill(0xFFFFFFFF));
    }

    /// <summary>Uses the paint up.</summary>
    static void DrawLower(Easel canvas, SKPath path, float drop, Ink paint)
    {
        // The shift is undone below, so callers need no Save around it.
        canvas.Translate(0, drop);
        using (paint) canvas.DrawPath(path, paint);
        canvas.Translate(0, -drop);
    }
}
