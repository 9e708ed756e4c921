using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Structs;

namespace Vell.Stage;

/// <summary>The system's default playback device.</summary>
sealed class SystemSoundDevice : ISoundDevice
{
    static readonly AudioFormat Format = Stereo.At(SoundDesk.Rate);

    /// <summary>How much is ahead of what is heard, so that the mix survives the pauses of a busy computer.</summary>
    const uint AheadMilliseconds = 90, Periods = 3;

    /// <summary>PulseAudio keeps one period, however many are asked for, and has a third of it filled at a time.</summary>
    const uint PulseAheadMilliseconds = 150;

    readonly AudioEngine _engine;
    readonly AudioPlaybackDevice _device;
    readonly Feed _feed;

    SystemSoundDevice(MiniAudioEngine engine, SoundDesk desk)
    {
        _engine = engine;
        var isPulse = engine.ActiveBackend == SoundLibrary.PulseAudio;
        _device = engine.InitializePlaybackDevice(null, Format, new MiniAudioDeviceConfig
        {
            PeriodSizeInMilliseconds = isPulse ? PulseAheadMilliseconds : AheadMilliseconds / Periods,
            Periods = Periods,
            NoFixedSizedCallback = isPulse, // made a whole period at a time, the mix would sooner run dry
        });
        _device.MasterMixer.AddComponent(_feed = new Feed(engine, desk));
    }

    public long Pulls => Interlocked.Read(ref _feed.Pulls);

    public bool IsRunning
    {
        get => _device.IsRunning;
        set
        {
            if (value)
                _device.Start();
            else
                _device.Stop();
        }
    }

    /// <summary>Null where there is no device.</summary>
    public static ISoundDevice? Open(SoundDesk desk) => SoundLibrary.Open(engine => new SystemSoundDevice(engine, desk));

    public void Dispose()
    {
        _device.Dispose();
        _engine.Dispose();
    }

    sealed class Feed : SoundComponent
    {
        public long Pulls;

        readonly SoundDesk _desk;

        public Feed(AudioEngine engine, SoundDesk desk) : base(engine, SystemSoundDevice.Format)
        {
            _desk = desk;
            // The library lowers a centred layer by 3 dB, and there are two of them: this one and the master mixer.
            Volume = 2;
        }

        protected override void GenerateAudio(Span<float> buffer, int channels)
        {
            Interlocked.Increment(ref Pulls);
            _desk.Render(buffer);
        }
    }
}
