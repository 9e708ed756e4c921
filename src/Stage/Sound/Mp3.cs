using SoundFlow.Codecs.FFMpeg;
using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vell.Stage;

public static class Mp3
{
    /// <summary>Kilobits a second; the encoder offers no choice.</summary>
    public const int BitRate = 128;

    public static byte[] Encode(Pcm pcm)
    {
        var format = new AudioFormat { Format = SampleFormat.F32, Channels = pcm.Channels, Layout = AudioFormat.GetLayoutFromChannels(pcm.Channels), SampleRate = pcm.Rate };
        using var file = new MemoryStream();
        using (var encoder = new FFmpegCodecFactory().CreateEncoder(file, "mp3", format) ?? throw new NotSupportedException("There is no MP3 encoder."))
            encoder.Encode(Array.ConvertAll(pcm.Samples, sample => sample / 32768f));
        return file.ToArray();
    }
}
