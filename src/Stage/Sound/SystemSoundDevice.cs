using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Enums;
using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vell.Stage;

/// <summary>The system's default playback device.</summary>
internal sealed class SystemSoundDevice : ISoundDevice
{
    private static readonly AudioFormat Format = new() { Format = SampleFormat.F32, Channels = 2, Layout = ChannelLayout.Stereo, SampleRate = SoundDesk.Rate };

    private readonly AudioEngine engine;
    private readonly AudioPlaybackDevice device;
    private readonly Feed feed;

    private SystemSoundDevice(AudioEngine engine, SoundDesk desk)
    {
        this.engine = engine;
        device = engine.InitializePlaybackDevice(null, Format);
        device.MasterMixer.AddComponent(feed = new Feed(engine, desk));
    }

    public long Pulls => Interlocked.Read(ref feed.Pulls);

    public bool IsRunning
    {
        get => device.IsRunning;
        set
        {
            if (value)
                device.Start();
            else
                device.Stop();
        }
    }

    /// <summary>Null where there is no device: the library says so by throwing, or by choosing a backend that plays into nothing.</summary>
    public static ISoundDevice? Open(SoundDesk desk)
    {
        MiniAudioEngine? engine = null;
        try
        {
            engine = new MiniAudioEngine();
            if (engine.ActiveBackend != MiniAudioBackend.Null)
                return new SystemSoundDevice(engine, desk);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
        }
        engine?.Dispose();
        return null;
    }

    public void Dispose()
    {
        device.Dispose();
        engine.Dispose();
    }

    private sealed class Feed : SoundComponent
    {
        public long Pulls;

        private readonly SoundDesk desk;

        public Feed(AudioEngine engine, SoundDesk desk) : base(engine, SystemSoundDevice.Format)
        {
            this.desk = desk;
            // The library lowers a centred layer by 3 dB, and there are two of them: this one and the master mixer.
            Volume = 2;
        }

        protected override void GenerateAudio(Span<float> buffer, int channels)
        {
            Interlocked.Increment(ref Pulls);
            desk.Render(buffer);
        }
    }
}
