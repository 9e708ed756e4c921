namespace Vell.Client;

/// <summary>The stage's curtain, which goes on beside the canvas in a window of another shape.</summary>
public sealed class Curtain : Painting
{
    const float Pitch = 34, FoldWidth = 46;

    protected override double Detail => 0.5;

    /// <summary>From the last fold back to the first, so that each lies over the next.</summary>
    public static void PaintFolds(Easel canvas, float width, float height)
    {
        for (var x = MathF.Floor(width / Pitch) * Pitch - 30; x >= -30; x -= Pitch)
        {
            using var fold = Paints.Across(x, x + FoldWidth, 0xFF2A0838, 0xFF6A1460, 0xFF94246F, 0xFF480E4A, 0xFF2A0838);
            canvas.DrawRect(x, 0, FoldWidth, height, fold);
        }
    }

    protected override void Paint(Easel canvas, float width, float height)
    {
        PaintFolds(canvas, width + Pitch, height);
        using var dim = Paints.Down(0, height, 0xE80C0322, 0xC0100424, 0xC0100424, 0xC0100424, 0xF00C0322);
        canvas.DrawPaint(dim);
    }
}
