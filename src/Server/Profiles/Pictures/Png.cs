/*
 * Converts between PNG files and bare RGB rows of one fixed size. Read walks the chunks, accepts
 * only the two headers that Header can build, gathers the compressed data and has Unpack undo the
 * row filters. Write goes the other way, with a single filter and a single data chunk. Bad input
 * comes out of Read as null, not as an exception.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Vell.Server;

/// <summary>Reads and writes the one kind of PNG that a profile takes: square, eight bits a channel, not interlaced. Pixels are RGB, row by row.</summary>
static class Png
{
    public const int Side = ProfileRules.PictureSide, Channels = 3;
    const byte Rgb = 2, Rgba = 6, Sub = 1, Up = 2, Average = 3, Paeth = 4;

    /// <summary>
    /// The CRC-32 of every single byte, worked out bit by bit once, so that Chunk needs one lookup
    /// per byte.
    /// </summary>
    static readonly uint[] CrcTable = [.. Enumerable.Range(0, 256).Select(entry =>
        Enumerable.Range(0, 8).Aggregate((uint)entry, (crc, _) => crc >> 1 ^ (crc & 1) * 0xEDB88320))];

    static ReadOnlySpan<byte> Signature => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Null for anything else. Never more is unpacked than such a picture holds; transparency is dropped.</summary>
    public static byte[]? Read(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith(Signature)) return null;
        var packed = new MemoryStream();
        var channels = 0;
        // Twelve bytes are what a chunk has besides its data: length, type and checksum, four
        // each.
        for (var rest = file[Signature.Length..]; rest.Length >= 12 && !rest[4..].StartsWith("IEND"u8);)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(rest);
            // Lengths beyond the signed range read as negative. Subtracting on the right avoids
            // the overflow that length + 12 could cause.
            if (length < 0 || length > rest.Length - 12) return null;
            var data = rest.Slice(8, length);
            if (rest[4..].StartsWith("IHDR"u8)) channels = data.SequenceEqual(Header(Rgb)) ? 3 : data.SequenceEqual(Header(Rgba)) ? 4 : 0;
            // The compressed stream may be split over several chunks, so the parts are joined
            // before unpacking.
            if (rest[4..].StartsWith("IDAT"u8)) packed.Write(data);
            rest = rest[(length + 12)..];
        }
        return channels == 0 ? null : Unpack(packed, channels);
    }

    public static byte[] Write(byte[] pixels)
    {
        var packed = new MemoryStream();
        // The packer must be closed before packed is read, or the end of the stream would be
        // missing.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            foreach (var row in pixels.Chunk(Side * Channels))
            {
                // Runs from the right, since each byte needs its left neighbour unchanged: 10, 12,
                // 15 in one channel become 10, 2, 3. Chunk hands out copies, so the caller's
                // pixels stay as they are.
                for (var i = row.Length - 1; i >= Channels; i--) row[i] -= row[i - Channels];
                packer.Write([Sub, .. row]);
            }
        }
        return [.. Signature, .. Chunk("IHDR"u8, Header(Rgb)), .. Chunk("IDAT"u8, packed.ToArray()), .. Chunk("IEND"u8, [])];
    }

    static byte[] Header(byte colours) => [.. Number(Side), .. Number(Side), 8, colours, 0, 0, 0];

    static byte[] Number(uint value) => [(byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value];

    static byte[] Chunk(ReadOnlySpan<byte> type, byte[] data)
    {
        byte[] body = [.. type, .. data];
        // The checksum covers type and data, but not the length.
        var crc = ~body.Aggregate(uint.MaxValue, (sum, next) => CrcTable[(byte)(sum ^ next)] ^ sum >> 8);
        return [.. Number((uint)data.Length), .. body, .. Number(crc)];
    }

    static byte[]? Unpack(MemoryStream packed, int channels)
    {
        packed.Position = 0;
        using var rows = new ZLibStream(packed, CompressionMode.Decompress);
        var pixels = new byte[Side * Side * Channels];
        // The first row has nothing above it, which the filters count as zeros.
        var above = new byte[Side * channels];
        try
        {
            for (var y = 0; y < Side; y++)
            {
                var filter = rows.ReadByte();
                if (filter is < 0 or > Paeth) return null;
                var row = new byte[above.Length];
                rows.ReadExactly(row);
                // Runs from the left, because a prediction uses bytes of this row that are already
                // restored.
                for (var i = 0; i < row.Length; i++)
                    row[i] += i < channels ? Predict(filter, 0, above[i], 0) : Predict(filter, row[i - channels], above[i], above[i - channels]);
                for (var x = 0; x < Side; x++) Array.Copy(row, x * channels, pixels, (y * Side + x) * Channels, Channels);
                above = row;
            }
            return pixels;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException)
        {
            return null;
        }
    }

    /// <summary>
    /// For Paeth with left 10, up 20 and corner 12 the guess is 18, so up is taken. Ties go to
    /// left, then up, then corner, as the nesting and the &lt;= in Nearest ensure.
    /// </summary>
    static byte Predict(int filter, byte left, byte up, byte corner) => filter switch
    {
        Sub => left,
        Up => up,
        Average => (byte)((left + up) / 2),
        Paeth => Nearest(left + up - corner, Nearest(left + up - corner, left, up), corner),
        _ => 0,
    };

    static byte Nearest(int guess, byte one, byte other) => Math.Abs(guess - one) <= Math.Abs(guess - other) ? one : other;
}
