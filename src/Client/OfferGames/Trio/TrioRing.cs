/*
 * Paints a wheel of slices from a comma-separated list of texts. Paint turns the canvas to each
 * slice and PaintSlice draws it as if it stood at twelve o'clock, so the shape and text need no
 * angles of their own. The wheel number picks the radii, colours and font size and must be 0 to 2.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>One of the trio's three wheels: a ring of slices, the first at the top, the others clockwise.</summary>
public sealed class TrioRing(int wheel) : Painting(hasClearEdges: true)
{
    public static readonly StyledProperty<string> OfProperty = AvaloniaProperty.Register<TrioRing, string>(nameof(Of), "");
    public static readonly StyledProperty<int?> OnlyProperty = AvaloniaProperty.Register<TrioRing, int?>(nameof(Only));

    /// <summary>Where the hub and each ring end.</summary>
    public static readonly float[] Radii = [84, 206, 316, 424];

    /// <summary>
    /// By wheel, then by even or odd slice.
    /// </summary>
    static readonly (uint Light, uint Deep)[][] Colours =
    [
        [(0xFF2488F8, 0xFF0A2C88), (0xFF8A48F8, 0xFF2E0C88)],
        [(0xFFF8348C, 0xFF7A0848), (0xFFB02CD8, 0xFF4A0878)],
        [(0xFFE8901C, 0xFF7A3404), (0xFFC81C38, 0xFF58041A)],
    ];

    /// <summary>The slices' texts, with commas between them.</summary>
    public string Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }

    /// <summary>Paints this slice alone, lit.</summary>
    public int? Only { get => GetValue(OnlyProperty); set => SetValue(OnlyProperty, value); }

    protected override double Bleed => 4;

    protected override string Subject => $"{wheel} {Of} {Only}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var texts = Of.Split(',');
        // Split returns at least one text, even for an empty string, so this never divides by
        // zero.
        var step = 360f / texts.Length;
        canvas.Translate(width / 2, height / 2);
        for (var slice = 0; slice < texts.Length; slice++)
        {
            // The inner wheel's first two slices are one.
            var span = wheel == 0 && slice == 0 ? 2 : 1;
            // For the double slice, an Only of 0 or 1 lights the whole of it.
            if (Only is not { } only || only >= slice && only < slice + span)
            {
                canvas.Save();
                // Turns to the middle of the span. With ten texts a step is 36 degrees: the double
                // slice is turned by 18 and covers -18 to 54, and slice 2 stands at 72.
                canvas.RotateDegrees((slice + (span - 1) / 2f) * step);
                PaintSlice(canvas, slice, span * step, texts[slice]);
                canvas.Restore();
            }
            // Skips the second half of the double slice, whose text is therefore not drawn.
            slice += span - 1;
        }
    }

    void PaintSlice(Easel canvas, int slice, float degrees, string text)
    {
        var (inner, outer) = (Radii[wheel], Radii[wheel + 1]);
        var isTop = wheel == 2 && slice == 0;
        // The colour of a slice that leads on comes before the gold of the outer wheel's top
        // slice, and that before the alternating pair. IsNext counts across all wheels, so the
        // wheel's first number is added.
        var (light, deep) = TrioRules.IsNext(TrioRules.FirstOf(wheel) + slice)
            ? (0xFF1CC878, 0xFF04542C)
            : isTop ? (0xFFFFE870, 0xFFF0A01C)
            : Colours[wheel][slice % 2];
        using var shape = new SKPath();
        // Skia measures angles clockwise from three o'clock, so -90 is the top. The outer arc runs
        // clockwise and the inner one back, which joins them into one closed band.
        shape.ArcTo(new SKRect(-outer, -outer, outer, outer), -90 - degrees / 2, degrees, true);
        shape.ArcTo(new SKRect(-inner, -inner, inner, inner), -90 + degrees / 2, -degrees, false);
        shape.Close();
        using (var fill = Paints.Down(-outer, -inner * 0.8f, Paints.Mix(light, 0xFFFFFFFF, Only is null ? 0.1f : 0.3f), light, deep))
            canvas.DrawPath(shape, fill);
        using (var rib = Paints.Line(Only is null ? 0xFFF8CC54 : 0xFFFFFFFF, Only is null ? 4 : 8)) canvas.DrawPath(shape, rib);

        var middle = inner + (outer - inner) * 0.52f;
        using var font = new SKFont(Artwork.Typeface("Oswald_700Bold"), 40 + 5 * wheel);
        // Shrinks a text that is too wide, but enlarges none. Dividing by 72 instead of 57.3
        // allows about 80% of the arc: for 36 degrees at a middle radius of 147 that is some 74
        // units, so a text 100 wide shrinks to 0.74.
        font.Size *= Math.Min(1, middle * degrees / 72 / font.MeasureText(text));
        // DrawText takes the baseline, so it is set below the middle to centre the letters.
        var line = -middle + font.Size * 0.4f;
        using (var fall = Paints.Fill(isTop ? 0x60FFFFFF : 0xA0180430)) canvas.DrawText(text, 0, line + 3, SKTextAlign.Center, font, fall);
        using (var ink = Paints.Fill(isTop ? 0xFF6A1E00 : 0xFFFFFFFF)) canvas.DrawText(text, 0, line, SKTextAlign.Center, font, ink);
    }
}
