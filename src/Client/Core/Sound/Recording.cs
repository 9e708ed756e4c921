namespace Vell.Client;

/// <summary>Recorded sound: values from -1 to 1, interleaved over the channels.</summary>
public sealed record Recording(float[] Samples, int Channels, int Frequency, string Name = "TempClip")
{
    public Pcm ToPcm() => new(Array.ConvertAll(Samples, Pcm.ToSample), Channels, Frequency);
}
