using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vell.Stage;

/// <summary>The one form in which sound goes to and comes from the sound library.</summary>
static class Stereo
{
    public static AudioFormat At(int rate) => new() { Format = SampleFormat.F32, Channels = 2, Layout = ChannelLayout.Stereo, SampleRate = rate };
}
