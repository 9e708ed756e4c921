/*
 * Paints one album card as its face, its back or its empty place, as the motif's Side tells. Paint
 * scales the canvas so that the card is 300 units wide, and all helpers draw in those units, with
 * Outer and Inner as the shared edges of the rim. The chosen helper draws first and the row of
 * five stars goes over it. Star makes the outline for that row, for the back and for CardPack.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A card of the album in the metal of its stars, its back, or its empty place. The ribbon is left free for its name.</summary>
public class AlbumCard : Painting
{
    public static readonly StyledProperty<AlbumMotif?> OfProperty = AvaloniaProperty.Register<AlbumCard, AlbumMotif?>(nameof(Of));

    /// <summary>
    /// A row is one gradient and may have any number of colours from one up; Card picks it by the
    /// star count less one and edges the ribbon with its first colour.
    /// </summary>
    static readonly uint[][] Metals =
    [
        [0xFFE8B48A, 0xFF8F5230, 0xFFF3CBA8, 0xFF6E3A1D], [0xFFFFFFFF, 0xFF8D99A8, 0xFFEEF4FA, 0xFF6B7686], [0xFFFFF4B8, 0xFFC98A17, 0xFFFFE27A, 0xFF9A6410],
        [0xFFF0C8FF, 0xFF8B2FD0, 0xFFD68BFF, 0xFF4D0F86], [0xFFFF6B6B, 0xFFFFD84D, 0xFF5BE38A, 0xFF4DB8FF, 0xFFC77BFF, 0xFFFF6B6B],
    ];
    /// <summary>
    /// Inner lies 13 units inside Outer on all four sides, which is the width of the metal rim.
    /// </summary>
    static readonly SKRect Outer = new(2, 2, 298, 418), Inner = new(15, 15, 285, 405);

    public AlbumMotif? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }

    protected override double Bleed => 12;
    /// <summary>
    /// A record prints its property values, Side among them, so this text changes with whatever
    /// Paint draws from.
    /// </summary>
    protected override string Subject => $"{Of}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        if (Of is not { } card) return;
        // Only the width sets the scale, so the control needs the proportions 300 to 420 for the
        // card to fill it.
        canvas.Scale(width / 300);
        var isFace = card.Side == AlbumCardSide.Face;
        if (isFace) Card(canvas, card);
        else if (card.Side == AlbumCardSide.Back) Back(canvas, card);
        else Place(canvas, card);
        // Five stars stand at x = 88, 119, 150, 181 and 212. Those that the card has are gold on
        // its face and pale on the back or the empty place; the rest are dark.
        for (var i = 0; i < 5; i++)
        {
            using var star = Star(150 + (i - 2) * 31, 386, 14);
            using var fill = i < card.Stars && isFace
                ? Paints.Down(374, 400, 0xFFFFF6B0, 0xFFFFB01A)
                : Paints.Fill(i < card.Stars ? 0x60D8C0FFu : 0x50000018u);
            canvas.DrawPath(star, fill);
            using var edge = Paints.Line(isFace ? 0xC0703C00 : 0x30000018, 1.5f);
            canvas.DrawPath(star, edge);
        }
    }

    static void Card(Easel canvas, AlbumMotif card)
    {
        var metal = Metals.Ratio(card.Stars - 1);
        using (var shadow = Paints.Fill(0xA0000018).Blurred(7)) canvas.DrawRoundRect(SKRect.Create(3, 11, 294, 412), 24, 24, shadow);
        using (var rim = Paints.Along(default, new SKPoint(300, 420), metal)) canvas.DrawRoundRect(Outer, 24, 24, rim);
        using (var edge = Paints.Line(0x78000000, 2))
        {
            canvas.DrawRoundRect(Outer, 24, 24, edge);
            canvas.DrawRoundRect(Inner, 15, 15, edge);
        }

        // From here to the Restore all is cut to the inside of the rim; the rays in particular run
        // far past it.
        canvas.Save();
        using (var shape = new SKRoundRect(Inner, 15)) canvas.ClipRoundRect(shape);
        using (var ground = Paints.Pool(150, 170, 290, 1, Paints.Mix(card.Light, 0xFFFFFFFF, 0.55f), card.Light, card.Deep)) canvas.DrawPaint(ground);
        using (var ray = Paints.Fill(0x22FFFFFF))
            for (var i = 0; i < 18; i++)
            {
                // A beam reaches 400 units from the middle, while the farthest corner is about 264
                // away. It spans some 8 degrees, and 18 turns of 20 degrees close the circle.
                using var beam = new SKPath();
                beam.AddPoly([new(150, 178), new(122, -222), new(178, -222)]);
                canvas.Save();
                canvas.RotateDegrees(i * 20, 150, 178);
                canvas.DrawPath(beam, ray);
                canvas.Restore();
            }
        // Seeded with the last UTF-16 unit of the picture's name, so a card keeps its sparks at
        // each repaint. Picture must not be empty here. Drawn before the picture, the sparks stay
        // behind it.
        if (card.Stars >= 4) Sparkle(canvas, card.Picture[^1]);
        using (var glow = Paints.Fill(0xA0FFFFFF).Blurred(26)) canvas.DrawCircle(150, 172, 84, glow);
        using (var ground = Paints.Fill(0x70000000).Blurred(8)) canvas.DrawOval(150, 282, 76, 12, ground);
        // The filter takes the shadow from the picture's own outline and drops it 7 units.
        using (var drop = SKImageFilter.CreateDropShadow(0, 7, 6, 6, new SKColor(0x82000000)))
        using (var lift = new Ink { ImageFilter = drop })
            canvas.DrawImage(Artwork.SkiaPicture(card.Picture), SKRect.Create(42, 64, 216, 216), Paints.Smooth, lift);
        using (var gloss = Paints.Fill(0x1CFFFFFF))
        using (var corner = new SKPath())
        {
            corner.AddPoly([new(15, 15), new(190, 15), new(15, 230)]);
            canvas.DrawPath(corner, gloss);
        }
        using (var foot = Paints.Down(290, 405, 0x00000000, 0xA0000000)) canvas.DrawRect(15, 290, 270, 115, foot);
        canvas.Restore();

        // Drawn after the Restore because its notched ends, from -4 to 304, stick out over both
        // sides of the card.
        using var ribbon = SKPath.ParseSvgPathData("M-4,312L304,312L292,338L304,364L-4,364L8,338Z");
        using (var cloth = Paints.Down(312, 364, Paints.Mix(card.Light, 0xFFFFFFFF, 0.22f), card.Deep)) canvas.DrawPath(ribbon, cloth);
        using (var edge = Paints.Line(metal[0], 2.5f)) canvas.DrawPath(ribbon, edge);
    }

    static void Place(Easel canvas, AlbumMotif card)
    {
        using (var well = Paints.Down(0, 420, 0xB0100428, 0x80100428)) canvas.DrawRoundRect(Outer, 24, 24, well);
        canvas.Save();
        using (var shape = new SKRoundRect(Outer, 24)) canvas.ClipRoundRect(shape);
        // Only the part of this thick blurred line that falls inside the clip shows, as a shade
        // within the edge. Its lower side is at 448, well below the card's 418, so the shade comes
        // from the top and the sides.
        using (var shadow = Paints.Line(0xC0000010, 18).Blurred(9)) canvas.DrawRoundRect(SKRect.Create(-4, -2, 308, 450), 24, 24, shadow);
        canvas.Restore();
        using (var line = Paints.Line(0x70B79BFF, 3).Dashed(14, 10)) canvas.DrawRoundRect(SKRect.Inflate(Outer, -10, -10), 16, 16, line);
        // SrcIn keeps the picture's transparency but replaces its colours with one violet, which
        // leaves a silhouette.
        using (var shade = new Ink { ColorFilter = SKColorFilter.CreateBlendMode(0xB05C3CA8, SKBlendMode.SrcIn) })
            canvas.DrawImage(Artwork.SkiaPicture(card.Picture), SKRect.Create(54, 76, 192, 192), Paints.Smooth, shade);
    }

    static void Back(Easel canvas, AlbumMotif card)
    {
        using (var rim = Paints.Along(default, new SKPoint(300, 420), Paints.Gold)) canvas.DrawRoundRect(Outer, 24, 24, rim);
        canvas.Save();
        using (var shape = new SKRoundRect(Inner, 15)) canvas.ClipRoundRect(shape);
        using (var ground = Paints.Pool(150, 200, 260, 1, card.Light, card.Deep)) canvas.DrawPaint(ground);
        // Each pair of lines slants at 45 degrees over the full height of 420. Starting at -420
        // lets them cover the lower left corner too.
        using (var lattice = Paints.Line(0x30FFFFFF, 2))
            for (var x = -420; x < 300; x += 36)
            {
                canvas.DrawLine(x, 0, x + 420, 420, lattice);
                canvas.DrawLine(x + 420, 0, x, 420, lattice);
            }
        canvas.Restore();
        using (var ring = Paints.Down(116, 284, Paints.Gold)) canvas.DrawCircle(150, 200, 84, ring);
        using (var face = Paints.Fill(card.Deep)) canvas.DrawCircle(150, 200, 76, face);
        // The star reaches 58 above its centre but only about 47 below, so it sits 4 units lower
        // than the ring to look centred.
        using var star = Star(150, 204, 58);
        using var gold = Paints.Down(146, 256, 0xFFFFF9D2, 0xFFFFD24A, 0xFFF0931A);
        canvas.DrawPath(star, gold);
    }

    /// <summary>
    /// Draws 22 four-pointed sparks. The order of the calls to dice decides the pattern, so another
    /// call in between changes the sparks of all such cards.
    /// </summary>
    static void Sparkle(Easel canvas, int seed)
    {
        var dice = new Random(seed);
        using var light = Paints.Fill(0xC0FFFFE6);
        for (var i = 0; i < 22; i++)
        {
            float x = dice.Next(24, 276), y = dice.Next(40, 300), r = 4 + dice.NextSingle() * 11;
            using var spark = new SKPath();
            spark.MoveTo(x, y - r);
            // With the spark's centre as the control point each side bends inward, which makes the
            // arms thin.
            spark.QuadTo(x, y, x + r, y);
            spark.QuadTo(x, y, x, y + r);
            spark.QuadTo(x, y, x - r, y);
            spark.QuadTo(x, y, x, y - r);
            canvas.DrawPath(spark, light);
        }
    }

    /// <summary>
    /// Ten points, 36 degrees apart and clockwise from the top, lie by turns at r and at 0.48 r:
    /// for r = 14 that is 14 and 6.72. The caller disposes of the path.
    /// </summary>
    internal static SKPath Star(float x, float y, float r)
    {
        var path = new SKPath();
        path.AddPoly([.. Enumerable.Range(0, 10).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            var reach = i % 2 == 0 ? r : r * 0.48f;
            return new SKPoint(x + reach * sin, y - reach * cos);
        })]);
        return path;
    }
}
