/*
 * Paints a wheel of equal slices from the text in Of, with the origin moved to the hub so that all
 * measures are shares of the radius. The first loop turns the canvas to each slice and draws it as
 * if it pointed straight up: wedge, soft inner edge, then either one large figure or a text with a
 * picture nearer the hub. A second loop lays ribs over the borders once all wedges are there,
 * since a later wedge would cover half of a rib.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>
/// The disc of a wheel of fortune; turn it under a <see cref="WheelRim"/>.
/// Of="$50K 🎟️, $1M 👑!": a slice is a text, a picture, and ! for the best. A figure alone fills its slice.
/// </summary>
public class WheelDisc() : Painting(hasClearEdges: true)
{
    public static readonly StyledProperty<string> OfProperty = AvaloniaProperty.Register<WheelDisc, string>(nameof(Of), "");

    public static readonly StyledProperty<bool> IsGoldProperty = AvaloniaProperty.Register<WheelDisc, bool>(nameof(IsGold));

    static readonly (uint Light, uint Deep)[] GoldColours = [(0xFFC8801A, 0xFF5A2C04), (0xFF38284C, 0xFF0C0618), (0xFFB01838, 0xFF48041A)];

    static readonly (uint Light, uint Deep)[] Colours =
    [
        (0xFF8A48F8, 0xFF2E0C88), (0xFFF8348C, 0xFF7A0848), (0xFF2488F8, 0xFF0A2C88), (0xFFFF7A1C, 0xFF982404), (0xFF14B888, 0xFF044A3C),
        (0xFFF42C44, 0xFF7A0420),
    ];

    public string Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }

    /// <summary>In gold, black and ruby.</summary>
    public bool IsGold { get => GetValue(IsGoldProperty); set => SetValue(IsGoldProperty, value); }

    /// <summary>
    /// Holds both properties that Paint reads, so discs that differ in either have different
    /// subjects.
    /// </summary>
    protected override string Subject => $"{Of}{IsGold}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        // Split would turn an empty text into one empty slice and a blank wheel would be drawn.
        if (Of == "") return;
        var slices = Of.Split(',', StringSplitOptions.TrimEntries);
        var colours = IsGold ? GoldColours : Colours;
        float r = width / 2, step = 360f / slices.Length;
        canvas.Translate(r, r);
        for (var i = 0; i < slices.Length; i++)
        {
            var best = slices[i].EndsWith('!');
            // In "$1M 👑!" the mark is taken off first, which leaves "$1M" and "👑". Parts after the
            // second are ignored.
            var parts = slices[i].TrimEnd('!').Split(' ');
            var (light, deep) = best ? (0xFFFFDC50, 0xFFF0981C) : colours[i % colours.Length];
            canvas.Save();
            canvas.RotateDegrees(i * step);
            using var slice = new SKPath();
            slice.MoveTo(0, 0);
            // Starts half a step before the top, so slice 0 is centred there: 8 slices have a step
            // of 45 and an arc from -112.5 to -67.5. The rest follow clockwise.
            slice.ArcTo(new SKRect(-r, -r, r, r), -90 - step / 2, step, false);
            slice.Close();
            using (var paint = Paints.Pool(0, 0, r, 1, deep, deep, light, light, deep)) canvas.DrawPath(slice, paint);
            canvas.Save();
            canvas.ClipPath(slice);
            using (var cushion = Paints.Line(Paints.Mix(light, 0xFFFFFFFF, 0.35f), r * 0.014f).Blurred(1))
            {
                // Shrunk towards the hub and moved out again, the outline runs inside the wedge:
                // its arc peaks at 0.055 + 0.93 = 0.985 of the radius.
                canvas.Translate(0, -r * 0.055f);
                canvas.Scale(0.93f);
                canvas.DrawPath(slice, cushion);
            }
            canvas.Restore();

            if (parts is [var figure])
            {
                using var large = new SKFont(Artwork.Typeface("Oswald_700Bold"), r * 0.46f);
                using var white = Paints.Fill(0xFFFFFFFF);
                canvas.DrawText(figure, 0, -r * 0.44f, SKTextAlign.Center, large, white);
                // Needed before continue, which skips the Restore at the end; without it the turns
                // would add up.
                canvas.Restore();
                continue;
            }

            using var font = new SKFont(Artwork.Typeface("Oswald_700Bold"), r * 0.13f);
            // Only ever shrinks the text: at a radius of 500 the room is 195, so a text 260 wide
            // goes from size 65 to 48.75.
            font.Size *= Math.Min(1, r * 0.39f / font.MeasureText(parts[0]));
            using (var fall = Paints.Fill(best ? 0x60FFFFFF : 0xA0180430))
                canvas.DrawText(parts[0], 0, -r * 0.735f + r * 0.012f, SKTextAlign.Center, font, fall);
            using (var ink = best ? Paints.Fill(IsGold ? 0xFFA60000 : 0xFF5A1E00) : Paints.Down(-r * 0.84f, -r * 0.73f, 0xFFFFFFFF, 0xFFFFF0B8))
                canvas.DrawText(parts[0], 0, -r * 0.735f, SKTextAlign.Center, font, ink);
            var picture = Artwork.SkiaPicture(parts[1]);
            var size = r * (best ? 0.3f : 0.24f);
            using (var fall = Paints.Pool(0, -r * 0.535f, size * 0.62f, 1, 0x70100020, 0x50100020, 0x00100020)) canvas.DrawCircle(0, -r * 0.535f, size, fall);
            canvas.DrawImage(picture, SKRect.Create(-size / 2, -r * 0.535f - size / 2, size, size), Paints.Smooth);
            canvas.Restore();
        }
        for (var i = 0; i < slices.Length; i++)
        {
            canvas.Save();
            // Half a step on from a slice's middle is its border with the next.
            canvas.RotateDegrees((i + 0.5f) * step);
            using (var groove = Paints.Fill(0x60100020).Blurred(3)) canvas.DrawRect(-5, -r, 10, r, groove);
            using (var rib = Paints.Across(-2.5f, 2.5f, 0xFFFFF3B8, 0xFFF0B030, 0xFF9A5A0A)) canvas.DrawRect(-2.5f, -r, 5, r, rib);
            canvas.Restore();
        }
    }
}
