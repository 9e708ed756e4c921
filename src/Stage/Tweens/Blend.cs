/*
 * Mixes two values by a part that is not clamped, so an overshooting ease carries on past either
 * end as far as the type can hold.
 */
namespace Vell.Stage;

/// <summary>Values between two others, exact at both ends; the part may lie beyond them.</summary>
static class Blend
{
    public static double Numbers(double from, double to, double part) => double.Lerp(from, to, part);

    /// <summary>
    /// Decimal, since the gap between two longs may not fit a long.
    /// </summary>
    public static long Amounts(long from, long to, double part) =>
        (long)Math.Clamp(Math.Round(from + ((decimal)to - from) * (decimal)part), long.MinValue, long.MaxValue);

    public static Point Points(Point from, Point to, double part) => new(Numbers(from.X, to.X, part), Numbers(from.Y, to.Y, part));

    public static Vector Vectors(Vector from, Vector to, double part) => Points((Point)from, (Point)to, part);

    public static Color Colours(Color from, Color to, double part)
    {
        return new Color(Channel(from.A, to.A), Channel(from.R, to.R), Channel(from.G, to.G), Channel(from.B, to.B));

        // From 0 to 255 at 1.1 is about 280, held at 255.
        byte Channel(byte start, byte end) => byte.CreateSaturating(Math.Round(Numbers(start, end, part)));
    }
}
