using SkiaSharp;

namespace Vell.Client;

/// <summary>What a big win is shown on: a night lit from its middle. It is opaque, and costs a frame no more than one colour.</summary>
public sealed class BigWinNight : Painting
{
    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var glow = Paints.Pool(width / 2, height * 0.46f, width * 0.6f, 0.7f, 0xFF8A2496, 0xFF4A1478, 0xFF220A4C, 0xFF100428))
            canvas.DrawPaint(glow);

        using (var beam = Paints.Pool(width / 2, height * 0.46f, width * 0.56f, 1, 0x50FFD070, 0x20FFB0F0, 0x00FFB0F0).Blurred(8))
        {
            var wheel = SKRect.Create(width / 2 - width, height * 0.46f - width, 2 * width, 2 * width);
            for (var angle = 4; angle < 360; angle += 24) canvas.DrawArc(wheel, angle, 9, useCenter: true, beam);
        }
        RoomBackdrop.Lights(canvas, width, height, 60, 5);
        canvas.Grain(20);
    }
}
