/*
 * Paints a ring whose trail brightens towards a glowing head, and turns it by its render
 * transform. While it is shown, a frame callback sets only the angle; the drawing depends on
 * nothing but the size.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A ring of light that turns while it is shown. Hide it by IsVisible, not by opacity, so that the window can rest.</summary>
public class LoadingRing : Painting
{
    const double DegreesASecond = 400;

    public LoadingRing()
    {
        var turn = new RotateTransform();
        RenderTransform = turn;
        // The angle comes from the clock, not from a running sum, so missed frames do not slow it:
        // 1.5 s gives 600 % 360 = 240 degrees.
        this.WhileShown(() => Clock.EachFrame(_ => turn.Angle = Clock.RealNow * DegreesASecond % 360));
    }

    protected override double Bleed => 10;

    protected override void Paint(Easel canvas, float width, float height)
    {
        // A stroke lies half on each side of its radius: width 100 gives thickness 13 and radius
        // 43.5, so its outer edge just reaches 50.
        float thickness = width * 0.13f, radius = (width - thickness) / 2;
        canvas.Translate(width / 2, height / 2);
        using (var track = Paints.Line(0x508F6CF0, thickness)) canvas.DrawCircle(0, 0, radius, track);
        using var trail = Paints.Line(0xFFFFFFFF, thickness);
        trail.Shader = SKShader.CreateSweepGradient(default, [0x00F59A16, 0x00F59A16, 0xC0F59A16, 0xFFFFD24A, 0xFFFFF9D2]);
        canvas.DrawCircle(0, 0, radius, trail);
        // The head sits at angle zero, where the sweep's brightest end meets its transparent
        // start, and hides that seam.
        using (var glow = Paints.Fill(0xC0FFC737).Blurred(thickness * 0.35f)) canvas.DrawCircle(radius, 0, thickness * 0.65f, glow);
        using var head = Paints.Fill(0xFFFFF9D2);
        canvas.DrawCircle(radius, 0, thickness / 2, head);
    }
}
