using SkiaSharp;

namespace Vell.Client;

/// <summary>Rays behind something won; turn it slowly.</summary>
public class Rays : Painting
{
    protected override void Paint(SKCanvas canvas, float width, float height)
    {
        float r = width / 2, squash = height / width;
        canvas.Scale(1, squash);
        using (var glow = Paints.Pool(r, r, r * 0.8f, 1, 0xD0FFD870, 0x60FF9A30, 0x00FF7A20)) canvas.DrawPaint(glow);
        using var light = Paints.Pool(r, r, r, 1, 0xA0FFF3B0, 0x50FFD060, 0x00FFC040);
        light.Blurred(3);
        for (var i = 0; i < 16; i++)
        {
            var half = i % 2 == 0 ? 0.085f : 0.05f;
            var angle = i * MathF.Tau / 16;
            using var ray = new SKPath();
            ray.AddPoly([new(r, r), new(r + r * MathF.Cos(angle - half), r + r * MathF.Sin(angle - half)), new(r + r * MathF.Cos(angle + half), r + r * MathF.Sin(angle + half))]);
            canvas.DrawPath(ray, light);
        }
    }
}
