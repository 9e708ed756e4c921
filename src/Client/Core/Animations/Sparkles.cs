/*
 * Paints one star picture on first use and shares it among all bursts, each a particle view that
 * is destroyed after a moment.
 */
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The glitter where a reward lands.</summary>
public static class Sparkles
{
    static readonly Lazy<Bitmap> Picture = new(() => Raster.Paint(64, 64, canvas =>
    {
        // Puts the origin in the middle of the 64 by 64 picture, since the circle and the star's
        // points, 30 each way, are given around 0,0.
        canvas.Translate(32, 32);
        using var glow = Paints.Fill(0xC0FFC737).Blurred(6);
        canvas.DrawCircle(0, 0, 14, glow);
        using var star = SKPath.ParseSvgPathData("M0,-30Q2,-2 30,0Q2,2 0,30Q-2,2 -30,0Q-2,-2 0,-30Z");
        using var light = Paints.Fill(0xFFFFF9D2);
        canvas.DrawPath(star, light);
    }));

    public static IImage Star => Picture.Value;

    public static void Burst(Anchored parent, Point position) => parent.Add(new ParticleView
    {
        PlaysWhenShown = true,
        Source = Star,
        Count = 8,
        Lifetime = (0.35, 0.6),
        Size = (28, 56),
        EndScale = 0.2,
        Speed = (160, 380),
        Drag = 3,
    }, position).Destroy(1);
}
