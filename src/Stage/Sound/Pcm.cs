using NVorbis;
using SoundFlow.Backends.MiniAudio;

namespace Vell.Stage;

/// <summary>Decoded sound: 16-bit samples, interleaved over the channels.</summary>
public sealed record Pcm(short[] Samples, int Channels, int Rate)
{
    public static readonly Pcm Empty = new([], 1, SoundDesk.Rate);

    const int Chunk = 32768;

    public int Frames => Samples.Length / Channels;
    public double Seconds => (double)Frames / Rate;

    public static short ToSample(float value) => (short)(Math.Clamp(value, -1, 1) * short.MaxValue);

    /// <summary>Decodes Ogg Vorbis, WAV or MP3, and throws when the bytes are none of them.</summary>
    /// <param name="playable">Told early for Ogg: decoding runs far ahead of playing, so music can start while the rest is still being filled in.</param>
    public static Pcm Decode(byte[] file, Action<Pcm>? playable = null) => file.AsSpan().StartsWith("OggS"u8) ? DecodeOgg(file, playable) : DecodeOther(file);

    static Pcm DecodeOgg(byte[] file, Action<Pcm>? playable)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        var pcm = new Pcm(new short[reader.TotalSamples * reader.Channels], reader.Channels, reader.SampleRate);
        var buffer = new float[Chunk];
        var filled = 0;
        while (filled < pcm.Samples.Length && reader.ReadSamples(buffer, 0, Math.Min(Chunk, pcm.Samples.Length - filled)) is > 0 and var count)
        {
            for (var i = 0; i < count; i++)
                pcm.Samples[filled++] = ToSample(buffer[i]);
            playable?.Invoke(pcm);
        }
        return pcm;
    }

    static Pcm DecodeOther(byte[] file)
    {
        var format = Stereo.At(SoundDesk.Rate);
        using var decoder = new MiniAudioCodecFactory().CreateDecoder(new MemoryStream(file), file.AsSpan().StartsWith("RIFF"u8) ? "wav" : "mp3", format)
            ?? throw new InvalidDataException("Not a sound file.");
        var samples = new List<short>();
        var buffer = new float[Chunk];
        while (decoder.Decode(buffer) is > 0 and var count)
            samples.AddRange(buffer.Take(count).Select(ToSample));
        return samples.Count > 0 ? new Pcm([.. samples], format.Channels, format.SampleRate) : throw new InvalidDataException("The sound file is empty.");
    }
}
