using System.Text;

namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Recordings as 16-bit WAV files, and without their silence.</summary>
public static class SavWav
{
    const int HeaderSize = 44;

    /// <summary>Writes into the data folder; failures reach the caller.</summary>
    public static bool SaveWav(string filename, Recording clip)
    {
        using var file = CreateEmpty(DataFolder.PathOf(filename.EndsWith(".wav", StringComparison.OrdinalIgnoreCase) ? filename : filename + ".wav"));
        ConvertAndWrite(file, clip);
        WriteHeader(file, clip);
        return true;
    }

    /// <summary>An open file with room for the header.</summary>
    public static FileStream CreateEmpty(string filepath)
    {
        var file = File.Create(filepath);
        file.Write(new byte[HeaderSize]);
        return file;
    }

    public static void ConvertAndWrite(Stream stream, Recording clip)
    {
        using var writer = new BinaryWriter(stream, Encoding.ASCII, leaveOpen: true);
        foreach (var sample in clip.Samples) writer.Write(Pcm.ToSample(sample));
    }

    /// <summary>Comes last, since it tells the stream's length; leaves the position at the start.</summary>
    public static void WriteHeader(Stream stream, Recording clip)
    {
        const short PlainPcm = 1, BitsPerSample = 16;
        stream.Position = 0;
        using var writer = new BinaryWriter(stream, Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        writer.Write((int)stream.Length - 8);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(PlainPcm);
        writer.Write((short)clip.Channels);
        writer.Write(clip.Frequency);
        writer.Write(clip.Frequency * clip.Channels * sizeof(short));
        writer.Write((short)(clip.Channels * sizeof(short)));
        writer.Write(BitsPerSample);
        writer.Write("data"u8);
        writer.Write(clip.Samples.Length * sizeof(short));
        stream.Position = 0;
    }

    /// <summary>Cuts off what is no louder than the threshold at both ends, in the background; the callback runs on the main thread.</summary>
    public static void TrimSilence(Recording clip, float threshold, Action<Recording> callback) => Keep(clip, callback, frames =>
        frames.SkipWhile(frame => IsQuiet(frame, threshold)).Reverse().SkipWhile(frame => IsQuiet(frame, threshold)).Reverse());

    /// <summary>The same, wherever it is quiet.</summary>
    public static void TrimSilenceAll(Recording clip, float threshold, Action<Recording> callback) =>
        Keep(clip, callback, frames => frames.Where(frame => !IsQuiet(frame, threshold)));

    static bool IsQuiet(float[] frame, float threshold) => frame.All(sample => Math.Abs(sample) <= threshold);

    /// <summary>Whole frames stay or go, so that left and right never change places. One frame is always left.</summary>
    static void Keep(Recording clip, Action<Recording> callback, Func<IEnumerable<float[]>, IEnumerable<float[]>> choose) => Task.Run(() =>
    {
        var kept = choose(clip.Samples.Chunk(clip.Channels)).DefaultIfEmpty(new float[clip.Channels]);
        var trimmed = new Recording([.. kept.SelectMany(frame => frame)], clip.Channels, clip.Frequency);
        Clock.Post(() => callback(trimmed));
    });
}
