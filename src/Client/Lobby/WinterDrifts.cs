namespace Vell.Client;

/// <summary>Turns the stage into a winter night: cold light, snow on the floor and a garland of lamps.</summary>
public sealed class WinterDrifts : Painting
{
    static readonly uint[] Lamps = [0xFFFF5A6E, 0xFFFFD55E, 0xFF5AE08A, 0xFF6EC8FF];

    protected override double Detail => 0.5;

    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var cold = Paints.Down(0, height, 0x50103A9C, 0x503C8CE8, 0x70103A9C)) canvas.DrawPaint(cold);
        for (var i = 0; i < 9; i++)
        {
            var top = height * (0.85f + i % 3 * 0.015f); // clear of what the keys are called
            using var snow = Paints.Down(top, top + 220, 0xF0E8F0FF, 0xF08C9CE0).Blurred(3);
            canvas.DrawOval(i * 4 % 9 * width / 8, top + 170, 380, 170, snow);
        }
        for (var i = 0; i <= 48; i++)
        {
            float x = i * width / 48, y = 132 + 46 * MathF.Abs(MathF.Sin(i * MathF.PI / 12));
            var colour = Lamps[i % Lamps.Length];
            using var lamp = Paints.Pool(x, y, 20, 1, 0xFFFFFFFF, colour, colour & 0x40FFFFFF, colour & 0xFFFFFF);
            canvas.DrawCircle(x, y, 20, lamp);
        }
    }
}
