/*
 * Tests the sound switches, the fades and the hand-over between tunes by stepping Clock and
 * reading the state of sources and mixer groups. Most tests play Tone, a silent clip made in
 * memory, so play state does not hang on a sound file; only the last test loads the real clips.
 * Audio is static, which is why the constructor gives its music source this clip before each test.
 */
namespace Vell.Client.Tests;

public sealed class AudioTests : CoreTest
{
    static readonly SoundClip Tone = new("tone", new Pcm(new short[8000], 1, 8000));

    public AudioTests() => Audio.Music.Clip = Tone;

    [AvaloniaFact]
    public void The_stored_switch_holds_until_the_players_settings_arrive()
    {
        LocalSettings.Set("AudioSetting", 1);
        Audio.Start(withDevice: false);
        Clock.Step(0.6);
        // The stored 1 means on, and the level must have come up from silence within 0.6 seconds.
        Assert.Equal(-0.05, Audio._audio.audioMixers[0].Decibels, 3);

        var former = Values.PlayerSettings;
        Values.PlayerSettings = new() { Sound = false };
        // The settings object that was replaced is changed last; if it were still listened to, the
        // sound would come on again instead of staying at -80.
        former.Sound = true;
        Clock.Step(0.6);
        Assert.Equal((-80, 0), (Math.Round(Audio._audio.audioMixers[0].Decibels), LocalSettings.GetInt("AudioSetting", -1)));
    }

    [AvaloniaFact]
    public void The_music_follows_its_switch_once_the_fade_is_over()
    {
        Values.PlayerSettings.Music = true;
        Assert.Equal([false, true], PlayingAfter(0.5, 0.2));

        // The group's name is matched by case, so "music" finds nothing and the level stays where
        // it was.
        Audio.SetVolume("music", "mscVol", -80, 0);
        Assert.Equal(-0.05, Audio._audio.FindGroup("Music")!.Decibels, 3);
        Audio.SetVolume("Music", "mscVol", -80, 0.1);
        // Turning the group down leaves the source running; only the switch stops it.
        Assert.Equal([true], PlayingAfter(0.2));

        Values.PlayerSettings.Music = false;
        Assert.Equal([true, false], PlayingAfter(0.5, 0.2));
    }

    [AvaloniaFact]
    public void A_fade_in_saves_the_music_from_a_running_fade_out()
    {
        Audio.MusicPlay();
        Audio.MusicFadeOut(1);
        Clock.Step(0.5);
        // Halfway through the fade-out the volume is 0.5, and the fade-in goes on from there. Two
        // seconds later the music must still play, which proves that the old fade no longer stops
        // it.
        Audio.MusicFadeIn(1);
        Assert.Equal(0.5, Audio.Music.Volume, 3);
        Assert.Equal([true], PlayingAfter(2));

        Audio.MusicFadeOut(1);
        Assert.Equal([true, false], PlayingAfter(0.9, 0.2));
    }

    [AvaloniaFact]
    public void One_tune_is_heard_at_a_time_and_the_lobbys_only_while_there_is_a_lobby()
    {
        SoundSource[] tunes = [Audio.Music, Tune(), Tune()];
        var (lobby, page, loader) = (tunes[0], tunes[1], tunes[2]);
        ScreenMusic.Begin(page, 1);
        // The lobby begins later but is marked lowest, so the page keeps playing until it ends.
        ScreenMusic.Begin(lobby, 1, isLowest: true);
        Assert.Equal(page, HeardAfter(2.1));
        ScreenMusic.End(page, 1);
        Assert.Equal(lobby, HeardAfter(2.1));

        ScreenMusic.Begin(loader, 1);
        // Half a second in, the lobby is still fading out and the loader is not yet heard.
        Assert.Equal(lobby, HeardAfter(0.5));
        ScreenMusic.End(lobby, 1);
        Assert.Equal(loader, HeardAfter(2.1));
        ScreenMusic.Begin(page, 1);
        ScreenMusic.End(loader, 1);
        // All three tunes have ended by now, the last two in the middle of a change, so silence
        // must follow and the lobby must not return.
        ScreenMusic.End(page, 1);
        Assert.Null(HeardAfter(2.1));

        SoundSource Tune() => new(Audio._audio.FindGroup("Music")!) { Clip = Tone, Loop = true };

        SoundSource? HeardAfter(double seconds)
        {
            for (var step = 0; step < seconds * 10; step++)
            {
                Clock.Step(0.1);
                // Checked at each tenth of a second, so that an overlap in the middle of a change
                // is caught too.
                Assert.True(tunes.Count(IsHeard) < 2);
            }
            return tunes.SingleOrDefault(IsHeard);
        }

        static bool IsHeard(SoundSource tune) => tune is { IsPlaying: true, Volume: > 0.001 };
    }

    [AvaloniaFact]
    public void A_delayed_effect_plays_while_game_time_stands()
    {
        Clock.TimeScale = 0;
        Audio.PlayOneShot(Tone, 1.4);
        // The delay is 1.4 seconds: nothing after 1.3, sound after 1.5, although the time scale is
        // 0.
        Clock.Step(1.3);
        Assert.False(Audio.Sfx.IsPlaying);
        Clock.Step(0.2);
        Assert.True(Audio.Sfx.IsPlaying);
    }

    [AvaloniaFact]
    public async Task Every_slot_holds_a_sound_that_can_be_heard()
    {
        var clips = typeof(AudioController).GetProperties().Select(slot => slot.GetValue(Audio._audio))
            .SelectMany(slot => slot as SoundClip[] ?? (slot is SoundClip clip ? [clip] : [])).Distinct().ToArray();
        await Task.WhenAll(clips.Select(clip => clip.LoadAsync()));
        // Guards the next check, which would pass on an empty list if the slots were not found.
        Assert.True(clips.Length > 50);
        // A clip that failed to load has no Pcm; the comparison of null with true then lists it
        // among the silent ones.
        Assert.Empty(clips.Where(clip => clip.Pcm?.Samples.Any(sample => sample > 2000) != true).Select(clip => clip.Name));
    }

    /// <summary>
    /// The steps add up: 0.5 and 0.2 look at the music after 0.5 and after 0.7 seconds.
    /// </summary>
    static bool[] PlayingAfter(params double[] steps) => Array.ConvertAll(steps, seconds =>
    {
        Clock.Step(seconds);
        return Audio.Music.IsPlaying;
    });
}
