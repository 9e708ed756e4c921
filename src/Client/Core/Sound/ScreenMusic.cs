namespace Vell.Client;

/// <summary>
/// Whose music is heard. Screens with a tune lie over each other, the lobby below them all; the topmost is heard, and begins when the one
/// before it has faded.
/// </summary>
static class ScreenMusic
{
    static readonly List<SoundSource> Turns = [];
    static SoundSource? _due, _heard;
    static Job? _change;

    /// <summary>Music of a screen's own, while the screen is shown. Call once, when it is built.</summary>
    public static void Play(Control screen, SoundSource music, double seconds = 1) =>
        screen.WhileShown(() => Begin(music, seconds), () => End(music, seconds));

    public static void Begin(SoundSource music, double seconds, bool isLowest = false)
    {
        if (music != _heard) music.Volume = 0;
        Turns.Insert(isLowest ? 0 : Turns.Count, music);
        PassOn(seconds);
    }

    public static void End(SoundSource music, double seconds)
    {
        Turns.Remove(music);
        PassOn(seconds);
    }

    /// <summary>Another tune in the same place.</summary>
    public static void Change(SoundSource music, SoundClip clip)
    {
        if (music.Clip == clip) return;
        music.Clip = clip;
        if (music == _heard) FadeIn(music, 1);
    }

    /// <summary>A tune whose turn is still to come begins by itself.</summary>
    public static void FadeIn(SoundSource music, double seconds)
    {
        if (music != _heard && Turns.Contains(music)) return;
        if (!music.IsPlaying)
        {
            music.Volume = 0;
            music.Play();
        }
        music.FadeTo(1, seconds);
    }

    public static void FadeOut(SoundSource music, double seconds) => music.FadeTo(0, seconds, music.Pause);

    /// <summary>A tune of <paramref name="owner"/>'s own. It is large, so it is not kept like an effect, but let go with its screen.</summary>
    public static SoundSource Source(Control owner, string tune) => Source(owner, Audio.Read(tune));

    public static SoundSource Source(Control owner, SoundClip clip, double pitch = 1, string group = "Music")
    {
        var source = Audio.NewSource(group, owner);
        source.Clip = clip;
        source.Loop = true;
        source.Pitch = pitch;
        return source;
    }

    internal static void Reset()
    {
        Turns.Clear();
        _due = _heard = null;
        _change?.Cancel();
    }

    static void PassOn(double seconds)
    {
        var top = Turns.LastOrDefault();
        if (top == _due) return;
        _due = top;
        _change?.Cancel();
        if (top == _heard)
        {
            Start();
            return;
        }
        if (_heard is not null) FadeOut(_heard, seconds);
        _change = Clock.After(_heard is null ? 0 : seconds, Start, realTime: true);

        void Start()
        {
            _heard = top;
            if (top is not null) FadeIn(top, seconds);
        }
    }
}
