namespace Vell.Client;

public static class WavToMp3
{
    /// <summary>The bytes of a voice message. It takes a while: call it off the main thread.</summary>
    public static byte[] ConvertWavToMp3(Recording clip, int bitRate = Mp3.BitRate)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(bitRate, Mp3.BitRate);
        return Mp3.Encode(clip.ToPcm());
    }
}
