/*
 * Breaks an amount into piles of chips and paints them, and lends its chips to other art. Piles
 * takes the kinds from the dearest down; Subject and Paint both call it, so amounts that give the
 * same piles share a bitmap. Paint finds the largest radius that fits, goes through the piles and
 * has Chip draw each chip: first the side, then Top squashed into an ellipse. RedChip and
 * FromAbove use Top unsquashed, over a plain dark edge.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>An amount as real chips: the fewest that make it up, one pile a value, the dearest in front.</summary>
public class ChipStack() : Painting(hasClearEdges: true)
{
    public static readonly StyledProperty<long> AmountProperty = AvaloniaProperty.Register<ChipStack, long>(nameof(Amount));

    /// <summary>
    /// How far a leaning circle is squashed, and a chip's thickness, both as shares of the radius.
    /// The 1.31 in Paint is worked out from them and must change with them.
    /// </summary>
    const float Flat = 0.58f, Thick = 0.2f;

    /// <summary>The index of the million: the dearest chip that lies about as decoration.</summary>
    internal const int Million = 6;

    /// <summary>
    /// Must run from dear to cheap and end with 1, or Piles would take too many chips or lose a
    /// remainder. Million is an index into this table, so a row put in before it shifts it.
    /// </summary>
    static readonly (long Value, uint Main, uint Dark, uint Spot)[] Kinds =
    [
        (1_000_000_000_000, 0xFFC81E3C, 0xFF5A0618, 0xFFFFE27A), (100_000_000_000, 0xFF0E8A6A, 0xFF043A2C, 0xFFFFE27A),
        (10_000_000_000, 0xFF6A2AD0, 0xFF2A0A68, 0xFFFFE27A), (1_000_000_000, 0xFFD89A1C, 0xFF7A4A04, 0xFFFFFFFF),
        (100_000_000, 0xFFE8641C, 0xFF7A2804, 0xFFFDF6E6), (10_000_000, 0xFF2464E0, 0xFF0A2878, 0xFFFDF6E6),
        (1_000_000, 0xFF20232E, 0xFF05060A, 0xFFFFD34D), (100_000, 0xFF8A1838, 0xFF3C0512, 0xFFF4C84A), (25_000, 0xFF14AAB2, 0xFF045A60, 0xFFFFF2B8),
        (5_000, 0xFFEE4E95, 0xFF86154B, 0xFFFDF6E6), (1_000, 0xFFEDC034, 0xFF8F6205, 0xFF2B2E3B), (500, 0xFF9148D8, 0xFF451279, 0xFFFDF6E6),
        (100, 0xFF343846, 0xFF0B0C12, 0xFFF4D27A), (25, 0xFF27AA60, 0xFF0B5429, 0xFFFDF6E6), (5, 0xFFE03442, 0xFF7D0D19, 0xFFFDF6E6),
        (1, 0xFFF4F1E8, 0xFFB6AE9C, 0xFF3C6FD1),
    ];

    public long Amount { get => GetValue(AmountProperty); set => SetValue(AmountProperty, value); }

    protected override double Bleed => Bounds.Width * 0.14;
    protected override string Subject => string.Concat(Piles());

    protected override void Paint(Easel canvas, float width, float height)
    {
        var piles = Piles();
        // Up to four piles: a row behind, a row in front; as wide as we are unless the highest would stand out.
        (float X, float Y)[] spots = piles.Count switch
        {
            1 => [(0.5f, 0)],
            2 => [(0.26f, 0), (0.74f, 0)],
            3 => [(0.5f, -0.9f), (0.26f, 0), (0.74f, 0)],
            _ => [(0.32f, -0.95f), (0.78f, -0.8f), (0.22f, 0.05f), (0.7f, 0.15f)],
        };
        // The highest pile, in radii. A single chip takes 0.15 + 0.2 + 0.58 + 0.58 from the bottom
        // margin to its far rim, hence 1.31 plus 0.2 a chip, and more for a pile standing further
        // back. Without piles, DefaultIfEmpty keeps Max from throwing.
        var tallest = piles.Select((p, i) => 1.31f + p.Count * Thick - spots[i].Y).DefaultIfEmpty(1).Max();
        var r = Math.Min(width * (piles.Count == 1 ? 0.5f : 0.26f), height / tallest);
        var ground = height - r * (Flat + Thick) - r * 0.15f;
        for (var p = 0; p < piles.Count; p++)
        {
            // With several piles at full width, r / 0.26 is the width and X a plain share of it;
            // when the height limits r, the piles draw together in proportion.
            float x = width / 2 + (spots[p].X - 0.5f) * r / 0.26f, y = ground + spots[p].Y * r;
            using (var shadow = Paints.Fill(0x90000010).Blurred(r * 0.14f)) canvas.DrawOval(x + r * 0.1f, y + r * 0.28f, r * 1.04f, r * Flat * 1.04f, shadow);
            for (var i = 0; i < piles[p].Count; i++)
            {
                canvas.Save();
                canvas.Translate(x + (i * 7 + p * 3) % 5 * r * 0.02f - r * 0.04f, y - i * r * Thick * 0.96f);
                canvas.Scale(r / 100);
                Chip(canvas, piles[p].Kind, i * 37 + p * 20);
                canvas.Restore();
            }
        }
    }

    List<(int Kind, int Count)> Piles()
    {
        var piles = new List<(int Kind, int Count)>();
        var rest = Amount;
        for (var i = 0; i < Kinds.Length && piles.Count < 4; i++)
        {
            // No kind is worth more than ten of the next, so the cap bites only on the dearest: 12
            // trillion shows nine chips. After four piles the rest is dropped: 1,636,000 gives 1,
            // 6, 1 and 2 chips and loses the last 1,000. Zero and negative amounts give no pile.
            var count = (int)Math.Min(rest / Kinds[i].Value, 9);
            rest %= Kinds[i].Value;
            if (count > 0) piles.Add((i, count));
        }
        return piles;
    }

    /// <summary>One leaning chip of radius 100 round the origin.</summary>
    internal static void Chip(Easel canvas, int kind, float turn)
    {
        const float thick = Thick * 100;
        var (value, main, dark, spot) = Kinds[kind];
        using (var side = new SKPath())
        {
            side.AddArc(new SKRect(-100, -100 * Flat, 100, 100 * Flat), 0, 180);
            side.LineTo(-100, thick);
            side.ArcTo(new SKRect(-100, -100 * Flat + thick, 100, 100 * Flat + thick), 180, -180, false);
            side.Close();
            using (var paint = Paints.Across(-100, 100, dark, main, dark)) canvas.DrawPath(side, paint);
            canvas.Save();
            canvas.ClipPath(side);
            using (var paint = Paints.Fill(spot))
                for (var i = 0; i < 6; i++)
                {
                    // The two edges of a mark on the rim, at the same angles as in Top, so that
                    // the marks on side and face meet. With turn 0, mark 1 goes from 49 to 71
                    // degrees, thus from x 33 to 66. Marks with a negative sine lie at the back
                    // and are skipped.
                    double a = (i * 60 - 11 + turn) * Math.PI / 180, b = a + 22 * Math.PI / 180;
                    if (Math.Sin((a + b) / 2) < 0) continue;
                    float x0 = 100 * (float)Math.Cos(b), x1 = 100 * (float)Math.Cos(a);
                    canvas.DrawRect(x0, -10, x1 - x0, 140, paint);
                }
            using (var shade = Paints.Across(-100, 100, 0x70000000, 0x30FFFFFF, 0x90000000)) canvas.DrawRect(-100, -10, 200, 140, shade);
            canvas.Restore();
            using var edge = Paints.Line(0x80000000, 2);
            canvas.DrawPath(side, edge);
        }
        canvas.Save();
        canvas.Scale(1, Flat);
        Top(canvas, value.ToChipKMB(), main, dark, spot, turn);
        canvas.Restore();
    }

    /// <summary>A red chip from above, with a dollar sign for its value: the picture of chips as such.</summary>
    internal static void RedChip(Easel canvas, float side) => FromAbove(canvas, side, 5, "$");

    /// <param name="value">The chip whose colours it has.</param>
    internal static void FromAbove(Easel canvas, float side, long value, string text)
    {
        // The value must be one in Kinds: for another, Find returns a tuple of zeros, and the chip
        // would have no colours.
        var (_, main, dark, spot) = Array.Find(Kinds, chip => chip.Value == value);
        canvas.Translate(side / 2, side / 2);
        canvas.Scale(side / 216);
        using (var edge = Paints.Fill(dark)) canvas.DrawCircle(0, 6, 100, edge);
        Top(canvas, text, main, dark, spot, 0);
    }

    static void Top(Easel canvas, string text, uint main, uint dark, uint spot, float turn)
    {
        using (var paint = Paints.Pool(-25, -40, 150, 1, main, main, dark)) canvas.DrawCircle(0, 0, 100, paint);
        canvas.Save();
        canvas.RotateDegrees(turn);
        using (var paint = Paints.Fill(spot))
            for (var i = 0; i < 6; i++)
            {
                using var mark = new SKPath();
                mark.ArcTo(new SKRect(-100, -100, 100, 100), i * 60 - 11, 22, true);
                mark.ArcTo(new SKRect(-73, -73, 73, 73), i * 60 + 11, -22, false);
                mark.Close();
                canvas.DrawPath(mark, paint);
            }
        canvas.Restore();
        using (var ring = Paints.Down(-72, 72, Paints.Gold)) canvas.DrawCircle(0, 0, 72, ring);
        using (var face = Paints.Pool(-10, -22, 90, 1, main, dark)) canvas.DrawCircle(0, 0, 67, face);
        using var font = new SKFont(Artwork.Typeface("RobotoCondensed_900Black"), text.Length > 3 ? 50 : text.Length > 2 ? 60 : 76);
        using (var below = Paints.Fill(0x90000000)) canvas.DrawText(text, 2, font.Size * 0.36f + 3, SKTextAlign.Center, font, below);
        // The chip of 1 has a pale face, on which the light ink would hardly show.
        using (var ink = Paints.Fill(text == "1" ? 0xFF2A4F9E : 0xFFFFF9E8)) canvas.DrawText(text, 0, font.Size * 0.36f, SKTextAlign.Center, font, ink);
        using (var light = Paints.Line(0x90FFFFFF, 3)) canvas.DrawArc(new SKRect(-97, -97, 97, 97), 200, 120, false, light);
    }
}
