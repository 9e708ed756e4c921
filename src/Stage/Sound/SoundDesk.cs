namespace Vell.Stage;

/// <summary>Mixes what its sources play. Without a device, and while muted, sounds keep their time and cost nothing.</summary>
public sealed class SoundDesk : IDisposable
{
    public const int Rate = 44100;

    const int MostVoices = 48;

    readonly Lock gate = new();
    readonly List<SoundVoice> voices = [];
    SoundOutput? output;

    /// <summary>Whether a device takes the mix.</summary>
    public bool HasDevice
    {
        get;
        internal set
        {
            lock (gate)
            {
                CatchUp();
                field = value;
            }
        }
    }

    internal bool IsAudible => Ask(playing => playing.Exists(voice => voice.IsAudible));

    /// <summary>Opens the system's sound device in the background, and again whenever it is lost and comes back.</summary>
    public void Connect() => output ??= new SoundOutput(this, SystemSoundDevice.Open);

    public void Dispose()
    {
        output?.Dispose();
        output = null;
    }

    /// <summary>Fills a stereo buffer with the next stretch of the mix.</summary>
    internal void Render(Span<float> buffer)
    {
        buffer.Clear();
        lock (gate)
        {
            CatchUp();
            foreach (var voice in voices)
            {
                if (voice.IsAudible)
                    voice.MixInto(buffer);
            }
        }
        foreach (ref var sample in buffer)
            sample = Math.Clamp(sample, -1, 1);
    }

    internal T Ask<T>(Func<List<SoundVoice>, T> question)
    {
        lock (gate)
        {
            CatchUp();
            return question(voices);
        }
    }

    internal void Change(Action change)
    {
        lock (gate)
        {
            CatchUp();
            change();
        }
        output?.Wake();
    }

    internal void Add(SoundClip clip, SoundVoice voice)
    {
        _ = clip.LoadAsync();
        if (voices.Count >= MostVoices)
            voices.Find(playing => !playing.Source.Loop)?.IsOver = true;
        voices.Add(voice);
    }

    internal void EndAll(SoundSource source) => voices.ForEach(voice => voice.IsOver |= voice.Source == source);

    void CatchUp()
    {
        foreach (var voice in voices)
            voice.CatchUp(HasDevice);
        voices.RemoveAll(voice => voice.IsOver);
    }
}
