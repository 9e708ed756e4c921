namespace Vell.Client;

/// <summary>Music of a screen's own, which takes the place of the game's while the screen is shown.</summary>
static class ScreenMusic
{
    // Such screens lie over each other, and only the topmost is heard.
    static readonly List<SoundSource> Playing = [];

    /// <summary>Call once, when the screen is built.</summary>
    public static void Play(Control screen, SoundSource music, double seconds = 1) => screen.WhileShown(
        () =>
        {
            if (Playing is [.., var below]) FadeOut(below, seconds);
            else Audio.MusicFadeOut(seconds);
            Playing.Add(music);
            music.Volume = 0;
            FadeIn(music, seconds);
        },
        () =>
        {
            Playing.Remove(music);
            FadeOut(music, seconds);
            if (Playing is [.., var below]) FadeIn(below, seconds);
            else Audio.MusicFadeIn(seconds);
        });

    public static void FadeIn(SoundSource music, double seconds)
    {
        if (!music.IsPlaying) music.Play();
        music.FadeTo(1, seconds);
    }

    public static void FadeOut(SoundSource music, double seconds) => music.FadeTo(0, seconds, music.Pause);

    /// <summary>A tune of <paramref name="owner"/>'s own. It is large, so it is not kept like an effect, but let go with its screen.</summary>
    public static SoundSource Source(Control owner, string tune) => Source(owner, Tune(tune));

    public static SoundClip Tune(string name) => new(name, () => AManager.ReadSound(name));

    public static SoundSource Source(Control owner, SoundClip clip, double pitch = 1, string group = "Music")
    {
        var source = Audio.NewSource(group, owner);
        source.Clip = clip;
        source.Loop = true;
        source.Pitch = pitch;
        return source;
    }
}
