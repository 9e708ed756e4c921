/*
 * Paints a picture that three seed bytes determine completely, and recognises such a picture
 * later. Paint draws its random values in a fixed order, computes every pixel from sky, sun and
 * ridges, then stores the seed in the first pixel. IsOne repaints from that pixel and compares, so
 * a changed formula or order of draws makes pictures painted before unrecognisable.
 */
using System.Numerics;

namespace Vell.Server;

/// <summary>The random pictures: hills under a low sun, never twice the same. The first pixel is the seed, by which one is known again.</summary>
static class Landscape
{
    const int Side = Png.Side, Ridges = 4;

    /// <param name="seed">Its first three bytes count.</param>
    public static byte[] Paint(ReadOnlySpan<byte> seed)
    {
        var random = new Random(seed[0] << 16 | seed[1] << 8 | seed[2]);
        var hue = random.NextSingle();
        var zenith = Colour(hue, depth: 0.75f, light: 0.62f);
        var horizon = Colour(hue + 0.16f + random.NextSingle() * 0.14f, depth: 0.55f, light: 1);
        var ground = Colour(hue - 0.04f, depth: 0.8f, light: 0.2f);
        var sun = new Vector2(random.Next(150, 350), random.Next(150, 230));
        var radius = random.Next(48, 84);
        // The base lines are 270, 322, 374 and 426, counted downwards, so later ridges stand lower
        // and cover the earlier ones.
        var ridges = Enumerable.Range(0, Ridges).Select(ridge => Ridge(random, level: 270 + 52 * ridge)).ToArray();

        var pixels = new byte[Side * Side * Png.Channels];
        for (var i = 0; i < Side * Side; i++)
        {
            var (y, x) = Math.DivRem(i, Side);
            // Negative inside the sun. One pixel inside is fully sun-coloured, the rim is half so,
            // and the glow ends 90 pixels outside.
            var distance = Vector2.Distance(new(x, y), sun) - radius;
            var colour = Mix(Mix(zenith, horizon, y / 300f), new(1, 0.97f, 0.85f), Math.Max(-distance, 0.5f - distance / 180));
            for (var ridge = 0; ridge < Ridges; ridge++)
                colour = Mix(colour, Mix(Mix(zenith, horizon, 0.45f), ground, (ridge + 0.6f) / Ridges), y - ridges[ridge][x]);
            for (var channel = 0; channel < Png.Channels; channel++) pixels[i * Png.Channels + channel] = (byte)(colour[channel] * 255);
        }
        // This must follow the loop, which would otherwise overwrite the seed.
        seed[..Png.Channels].CopyTo(pixels);
        return pixels;
    }

    public static bool IsOne(byte[] pixels) => pixels.AsSpan().SequenceEqual(Paint(pixels));

    /// <summary>The height of a range of hills in every column.</summary>
    static float[] Ridge(Random random, int level)
    {
        // Wave heights are 30, 7.5, 3.3 and 1.9, so a ridge strays less than 43 from its level.
        var waves = Enumerable.Range(1, 4).Select(order => (Order: order * order, Phase: random.NextSingle() * MathF.Tau)).ToArray();
        var width = random.Next(60, 120);
        return [.. Enumerable.Range(0, Side).Select(x => level + waves.Sum(wave => 30f / wave.Order * MathF.Sin(wave.Phase + (float)x * wave.Order / width)))];
    }

    static Vector3 Mix(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));

    static Vector3 Colour(float hue, float depth, float light)
    {
        // The cosine makes hue wrap round, so values below 0 or above 1 are valid. Hue 0 gives
        // pure red.
        var pure = new Vector3(Wave(0), Wave(1 / 3f), Wave(2 / 3f));
        return Mix(Vector3.One, pure, depth) * light;

        float Wave(float shift) => Math.Clamp(0.5f + MathF.Cos((hue - shift) * MathF.Tau), 0, 1);
    }
}
