namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class Audio
{
    public static void MusicFadeOut(double duration) => ScreenMusic.FadeOut(Music, duration);
    public static void MusicFadeIn(double duration) => ScreenMusic.FadeIn(Music, duration);
}
