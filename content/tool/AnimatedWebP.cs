/*
 * Writes the container of an animated WebP by hand and leaves the compression of each picture to
 * Skia. Join encodes each frame as a still file, takes out its picture chunk with Pixels and wraps
 * it in a frame chunk.
 */
using System.Text;
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>Joins opaque pictures of one size into a WebP file that loops.</summary>
static class AnimatedWebP
{
    const int Quality = 82, HeaderLength = 12;
    const byte IsAnimated = 2, ReplacesTheLast = 2;

    public static byte[] Join(IReadOnlyList<SKImage> frames, int milliseconds)
    {
        // The format stores each side less one, in three bytes. The first frame speaks for all, so
        // the list must not be empty.
        byte[] size = [.. Number(frames[0].Width - 1, 3), .. Number(frames[0].Height - 1, 3)];
        byte[] chunks =
        [
            .. Chunk("VP8X", [IsAnimated, 0, 0, 0, .. size]),
            .. Chunk("ANIM", new byte[6]),
            .. frames.SelectMany(frame => Chunk("ANMF", [.. new byte[6], .. size, .. Number(milliseconds, 3), ReplacesTheLast, .. Pixels(frame)])),
        ];
        return Chunk("RIFF", [.. "WEBP"u8, .. chunks]);
    }

    /// <summary>The chunk of a still file that holds the picture itself.</summary>
    static byte[] Pixels(SKImage frame)
    {
        using var still = frame.Encode(SKEncodedImageFormat.Webp, Quality);
        var rest = still.AsSpan()[HeaderLength..];
        while (true)
        {
            // Eight bytes of name and length, then the data rounded up to an even number: 5 bytes
            // of data make 8 + 6 = 14.
            var length = 8 + (BitConverter.ToInt32(rest[4..]) + 1) / 2 * 2;
            if (rest.StartsWith("VP8 "u8)) return rest[..length].ToArray();
            // Skips other chunks; a file without "VP8 " ends in an exception once the span runs
            // out.
            rest = rest[length..];
        }
    }

    /// <summary>
    /// The length leaves out the padding byte that follows data of odd length.
    /// </summary>
    static byte[] Chunk(string name, byte[] data) => [.. Encoding.ASCII.GetBytes(name), .. Number(data.Length, 4), .. data, .. new byte[data.Length % 2]];

    /// <summary>
    /// Lowest byte first: 1279 in three bytes is FF 04 00.
    /// </summary>
    static IEnumerable<byte> Number(int value, int bytes) => Enumerable.Range(0, bytes).Select(place => (byte)(value >> (8 * place)));
}
