/*
 * Draws a round glow and sixteen wedges from the centre, which share one gradient that fades to
 * nothing at the rim.
 */
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Rays behind something won; turn it slowly.</summary>
public class Rays : Painting
{
    // They are soft anyway, and turning them without smoothing takes half the time.
    public Rays() : base(hasClearEdges: true) => RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.None);

    protected override double Detail => 0.5;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // Everything is laid out in a square as wide as the picture, then squashed to its height:
        // 400 by 200 gives a squash of 0.5.
        float r = width / 2, squash = height / width;
        canvas.Scale(1, squash);
        using (var glow = Paints.Pool(r, r, r * 0.8f, 1, 0xD0FFD870, 0x60FF9A30, 0x00FF7A20)) canvas.DrawPaint(glow);
        using var light = Paints.Pool(r, r, r, 1, 0xA0FFF3B0, 0x50FFD060, 0x00FFC040);
        light.Blurred(3);
        for (var i = 0; i < 16; i++)
        {
            // Broad and narrow rays alternate. The values are half angles in radians, so even the
            // broad ones, 0.17 wide, leave gaps at a spacing of 0.39.
            var half = i % 2 == 0 ? 0.085f : 0.05f;
            var angle = i * MathF.Tau / 16;
            using var ray = new SKPath();
            ray.AddPoly([new(r, r), Rim(angle - half), Rim(angle + half)]);
            canvas.DrawPath(ray, light);
        }

        SKPoint Rim(float angle) => new(r + r * MathF.Cos(angle), r + r * MathF.Sin(angle));
    }
}
