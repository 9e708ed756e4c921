namespace Vell.Stage;

/// <summary>Mixes what its sources play. Without a device, and while muted, sounds keep their time and cost nothing.</summary>
public sealed class SoundDesk : IDisposable
{
    public const int Rate = 44100;

    const int MostVoices = 48;

    readonly Lock _gate = new();
    readonly List<SoundVoice> _voices = [];
    SoundOutput? _output;

    /// <summary>Whether a device takes the mix.</summary>
    public bool HasDevice
    {
        get;
        internal set
        {
            lock (_gate)
            {
                CatchUp();
                field = value;
            }
        }
    }

    public bool IsAudible => Ask(playing => playing.Exists(voice => voice.IsAudible));

    /// <summary>Opens the system's sound device in the background, and again whenever it is lost and comes back.</summary>
    public void Connect() => _output ??= new SoundOutput(this, SystemSoundDevice.Open);

    public void Dispose()
    {
        _output?.Dispose();
        _output = null;
    }

    /// <summary>Fills a stereo buffer with the next stretch of the mix.</summary>
    internal void Render(Span<float> buffer)
    {
        buffer.Clear();
        lock (_gate)
        {
            CatchUp();
            foreach (var voice in _voices)
            {
                if (voice.IsHeard)
                    voice.MixInto(buffer);
            }
        }
        foreach (ref var sample in buffer)
            sample = Soften(sample);
    }

    /// <summary>Where many sounds add up, the loudest give way smoothly. Cut off, they would crackle.</summary>
    static float Soften(float sample)
    {
        const float Knee = 0.7f, Room = 1 - Knee;
        var over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + Room * over / (over + Room), sample);
    }

    internal T Ask<T>(Func<List<SoundVoice>, T> question)
    {
        lock (_gate)
        {
            CatchUp();
            return question(_voices);
        }
    }

    internal void Change(Action change)
    {
        lock (_gate)
        {
            CatchUp();
            change();
        }
        _output?.Wake();
    }

    internal bool HasJustBegun(SoundSource source, SoundClip clip) => _voices.Exists(voice => voice.Source == source && voice.HasJustBegun(clip));

    internal void Add(SoundClip clip, SoundVoice voice)
    {
        _ = clip.LoadAsync();
        if (_voices.Count >= MostVoices)
            _voices.Find(playing => !playing.Source.Loop && !playing.IsEnding)?.End();
        _voices.Add(voice);
    }

    internal void EndAll(SoundSource source) => _voices.FindAll(voice => voice.Source == source).ForEach(voice => voice.End());

    void CatchUp()
    {
        foreach (var voice in _voices)
            voice.CatchUp(HasDevice);
        _voices.RemoveAll(voice => voice.IsOver);
    }
}
