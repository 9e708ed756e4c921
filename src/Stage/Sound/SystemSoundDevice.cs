using System.Runtime.InteropServices;
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Structs;

namespace Vell.Stage;

/// <summary>The system's default playback device.</summary>
sealed class SystemSoundDevice : ISoundDevice
{
    static readonly AudioFormat Format = Stereo.At(SoundDesk.Rate);

    /// <summary>Three of these are ahead of what is heard, so that the mix survives the pauses of a busy computer.</summary>
    static readonly MiniAudioDeviceConfig Buffers = new() { PeriodSizeInMilliseconds = 25, Periods = 3 };

    readonly AudioEngine _engine;
    readonly AudioPlaybackDevice _device;
    readonly Feed _feed;

    /// <summary>Without a sound card, ALSA would fill the terminal with complaints at every try.</summary>
    static unsafe SystemSoundDevice()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    SystemSoundDevice(AudioEngine engine, SoundDesk desk)
    {
        _engine = engine;
        _device = engine.InitializePlaybackDevice(null, Format, Buffers);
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

    /// <summary>Null where there is none.</summary>
    public static ISoundDevice? Open(SoundDesk desk) => SoundLibrary.Open(engine => new SystemSoundDevice(engine, desk));

    public void Dispose()
    {
        _device.Dispose();
        _engine.Dispose();
    }

    [UnmanagedCallersOnly]
    static void Ignore()
    {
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
