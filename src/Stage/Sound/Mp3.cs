using SoundFlow.Codecs.FFMpeg;

namespace Vell.Stage;

public static class Mp3
{
    /// <summary>Kilobits a second. The encoder takes no wish: it spends half of this on a channel, so every file is made stereo.</summary>
    public const int BitRate = 128;

    public static byte[] Encode(Pcm pcm)
    {
        var stereo = new float[pcm.Frames * 2];
        for (var i = 0; i < stereo.Length; i++)
            stereo[i] = pcm.Samples[i / 2 * pcm.Channels + Math.Min(i % 2, pcm.Channels - 1)] / 32768f;

        using var file = new MemoryStream();
        using (var encoder = new FFmpegCodecFactory().CreateEncoder(file, "mp3", Stereo.At(pcm.Rate)) ?? throw new NotSupportedException("No MP3 encoder."))
            encoder.Encode(stereo);
        return file.ToArray();
    }
}
