/*
 * Paints the machine from back to front: glass and shadow, the dome's rim, the cabinet, the stage
 * and a row of lamps. With isAlarm the same shapes come out in red, so that the picture can be
 * faded in exactly over the normal one.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The heat wave's machine: a glass dome on a cabinet with a dark stage for the tubes. 900 x 900.</summary>
/// <param name="isAlarm">In red, to be laid over the other: without its glass and its shadow.</param>
public sealed class HeatMachineArt(bool isAlarm = false) : Painting
{
    static readonly uint[] Orange = [0xFFFF8A3A, 0xFFD8342C, 0xFF7A1020], Red = [0xFFE81820, 0xFFA00818, 0xFF4A0010];
    static readonly uint[] RedRim = [0xFFFFA890, 0xFFFF3A2A, 0xFFA00814, 0xFFFF6048, 0xFFC01018];

    protected override double Bleed => 40;
    protected override string Subject => $"{isAlarm}";
    protected override bool IsFixed => true;

    /// <summary>
    /// Coordinates are fixed and width and height aren't used, so the control has to be 900 x 900,
    /// as HeatMachine makes it; another size wouldn't scale the drawing.
    /// </summary>
    protected override void Paint(Easel canvas, float width, float height)
    {
        var (cabinet, stage, dome) = (new SKRect(0, 350, 900, 900), new SKRect(30, 380, 870, 850), new SKPoint(450, 200));
        var (metal, lacquer) = isAlarm ? (RedRim, Red) : (Paints.Gold, Orange);
        // The alarm leaves the dome open, so that the glass of the picture beneath still shows
        // through.
        if (!isAlarm)
        {
            using var glass = Paints.Pool(400, 130, 300, 1, 0x90C8F0FF, 0x804A90D0, 0xC0183060);
            canvas.DrawCircle(dome, 196, glass);
            using var shine = Paints.Line(0x90FFFFFF, 10).Blurred(2);
            canvas.DrawArc(SKRect.Create(284, 34, 332, 332), 200, 50, false, shine);
            using var shadow = Paints.Fill(0xC0040010).Blurred(18);
            // Drawn before the cabinet, which covers all but the edge; that edge reaches 18 below
            // the cabinet, and further with the blur.
            canvas.DrawRoundRect(SKRect.Create(0, 368, 900, 550), 56, 56, shadow);
        }
        using (var rim = Paints.Down(0, 400, metal).Stroked(8)) canvas.DrawCircle(dome, 196, rim);

        using (var body = Paints.Down(350, 900, lacquer)) canvas.DrawRoundRect(cabinet, 56, 56, body);
        using (var rim = Paints.Down(350, 900, metal).Stroked(8)) canvas.DrawRoundRect(cabinet, 56, 56, rim);
        using (var inside = Paints.Pool(450, 640, 520, 0.7f, 0xFFC0563A, 0xFF702038, 0xFF2C0A2A)) canvas.DrawRoundRect(stage, 34, 34, inside);
        using (var rim = Paints.Down(380, 850, metal).Stroked(4)) canvas.DrawRoundRect(stage, 34, 34, rim);
        using var lamp = Paints.Fill(0xFFFFF0B0);
        // Sixteen lamps, 48 apart, from 90 to 810, evenly about the middle at 450.
        for (var x = 90; x <= 810; x += 48) canvas.DrawCircle(x, 875, 8, lamp);
    }
}
