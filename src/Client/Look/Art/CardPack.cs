/*
 * Paints a foil pack in units of 200 by 280: shadow, foil with gloss and welded ends, a medallion
 * with a large star, and a row of small stars for Stars. Show fills Stars and Foil from a pack,
 * and Paint picks the colours from them. What belongs to the foil is clipped to the toothed
 * outline; the shadow comes before that clip and the medallion after it.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A foil pack of album cards. It wears the stars that it promises: Stars="3".</summary>
public class CardPack : Painting
{
    public static readonly StyledProperty<int> StarsProperty = AvaloniaProperty.Register<CardPack, int>(nameof(Stars), 3);

    public static readonly StyledProperty<int> FoilProperty = AvaloniaProperty.Register<CardPack, int>(nameof(Foil));

    static readonly uint[][] Foils =
    [
        [0xFFFFC49A, 0xFFB8622E, 0xFF6A2C10], [0xFFEAF4FF, 0xFF7E9CC8, 0xFF3A5080], [0xFFFFE98A, 0xFFF0A020, 0xFF9A4E08],
        [0xFFF2B0FF, 0xFFA838E0, 0xFF4A0F86], [0xFFFF9AB8, 0xFFE8305A, 0xFF7A0A30],
    ];

    public int Stars { get => GetValue(StarsProperty); set => SetValue(StarsProperty, value); }

    /// <summary>The colour, from copper up; unless it is set, that of as many stars.</summary>
    public int Foil { get => GetValue(FoilProperty); set => SetValue(FoilProperty, value); }

    protected override double Bleed => 14;
    /// <summary>
    /// Names both values that Paint reads, so a change of either changes the text.
    /// </summary>
    protected override string Subject => $"{Stars} {Foil}";

    public void Show(PackModel pack) => (Stars, Foil) = (AlbumPacks.StarCountOf(pack), AlbumPacks.FoilOf(pack));

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 200, height / 280);
        // Foil counts from 1, and 0 or less means unset: Stars = 3 without a foil asks for row 2,
        // the gold one.
        var foil = Foils.Ratio((Foil > 0 ? Foil : Stars) - 1);
        using var pack = new SKPath();
        // 21 points, 10 apart, lie by turns at 0 and 7. The outline takes them left to right along
        // the top and reversed along the bottom, so that it runs round once without crossing
        // itself.
        var teeth = Enumerable.Range(0, 21).Select(i => (X: i * 10f, Y: i % 2 * 7f)).ToArray();
        pack.AddPoly([.. teeth.Select(t => new SKPoint(t.X, t.Y)), new(196, 30), new(196, 250), .. teeth.Reverse().Select(t => new SKPoint(t.X, 280 - t.Y)),
            new(4, 250), new(4, 30)]);
        canvas.Save();
        canvas.Translate(0, 9);
        using (var shadow = Paints.Fill(0xA0000018).Blurred(7)) canvas.DrawPath(pack, shadow);
        canvas.Restore();
        canvas.Save();
        canvas.ClipPath(pack);
        using (var body = Paints.Pool(80, 90, 230, 1, foil)) canvas.DrawPaint(body);
        foreach (var (x, w, alpha) in new[] { (30f, 34f, 0x60u), (78f, 10f, 0x50u), (150f, 22f, 0x38u) })
        {
            // Shifts the alpha above white: 0x60 becomes 0x60FFFFFF.
            using var gloss = Paints.Fill(alpha << 24 | 0xFFFFFF).Blurred(5);
            using var streak = new SKPath();
            streak.AddPoly([new(x, 30), new(x + w, 30), new(x + w - 40, 250), new(x - 40, 250)]);
            canvas.DrawPath(streak, gloss);
        }
        // The welded ends.
        foreach (var y in new[] { 0f, 252f })
        {
            using (var seam = Paints.Down(y, y + 28, 0x70FFFFFF, 0x20000000, 0x60000000)) canvas.DrawRect(0, y, 200, 28, seam);
            using var rib = Paints.Line(0x50000010, 2);
            // The ribs stand at 5, 15 and so on to 195, midway between the points of the teeth.
            for (var x = 5; x < 200; x += 10) canvas.DrawLine(x, y, x, y + 28, rib);
        }
        using (var sides = Paints.Across(0, 200, 0x80000018, 0x00000000, 0x00000000, 0x00000000, 0x80000018)) canvas.DrawPaint(sides);
        canvas.Restore();

        using (var ring = Paints.Down(78, 202, Paints.Gold)) canvas.DrawCircle(100, 140, 64, ring);
        using (var face = Paints.Pool(100, 110, 80, 1, 0xFF8A5CF0, 0xFF3A1F90, 0xFF1C0C50)) canvas.DrawCircle(100, 140, 57, face);
        using (var star = AlbumCard.Star(100, 143, 44))
        using (var gold = Paints.Down(100, 185, 0xFFFFF9D2, 0xFFFFD24A, 0xFFF0931A))
        using (var shadow = Paints.Fill(0x90000010).Blurred(4))
        {
            canvas.Save();
            canvas.Translate(0, 5);
            canvas.DrawPath(star, shadow);
            canvas.Restore();
            canvas.DrawPath(star, gold);
        }
        for (var i = 0; i < Stars; i++)
        {
            // Centres the row on x = 100: three stars stand at 72, 100 and 128, two at 86 and 114.
            // Dividing by 2f keeps the half step that an even count needs. With no stars the row
            // is left out.
            using var small = AlbumCard.Star(100 + (i - (Stars - 1) / 2f) * 28, 228, 13);
            using var gold = Paints.Down(214, 240, 0xFFFFFFFF, 0xFFFFE27A);
            using var edge = Paints.Line(0xA0401800, 2);
            canvas.DrawPath(small, gold);
            canvas.DrawPath(small, edge);
        }
    }
}
