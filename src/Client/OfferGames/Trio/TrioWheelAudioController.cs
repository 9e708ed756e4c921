/*
 * Gives the trio page its sounds by listening to its game state. The tune plays as the screen's
 * music, while two further layers start muted and run along with it. Reaching the second and third
 * wheel fades in a layer each, and the end of the spin fades both out without stopping them.
 */
namespace Vell.Client;

/// <summary>The trio wheel's music, which gains a layer with each wheel that the spin reaches.</summary>
sealed class TrioWheelAudioController
{
    readonly SoundSource _tune;
    readonly SoundSource[] _layers;

    public TrioWheelAudioController(SpecialTrioWheel screen)
    {
        _tune = ScreenMusic.Source(screen, "music_trio");
        _layers = [ScreenMusic.Source(screen, "music_trio_ticking"), ScreenMusic.Source(screen, "music_trio_heart")];
        ScreenMusic.Play(screen, _tune);
        screen.WhenShown(PlayMuted);
        screen.OnGameStateChanged += Follow;
    }

    void PlayMuted()
    {
        foreach (var layer in _layers)
        {
            // Silenced before it plays, so no layer is heard before its wheel is reached.
            layer.Volume = 0;
            layer.Play();
        }
    }

    void Follow(SpecialTrioWheel.GameState state)
    {
        switch (state)
        {
            case SpecialTrioWheel.GameState.WaitingServerResponse: Audio.PlayOneShot(Audio.Clip("pop_down")); break;
            case SpecialTrioWheel.GameState.SecondWheel: NextWheel(_layers[0]); break;
            case SpecialTrioWheel.GameState.ThirdWheel: NextWheel(_layers[1]); break;
            case SpecialTrioWheel.GameState.Win: Audio.PlayOneShot(Audio.Clip("win_small")); break;
            case SpecialTrioWheel.GameState.SpinEnded:
                Audio.PlayOneShot(Audio.Clip("swipe_in"));
                foreach (var layer in _layers) layer.FadeTo(0, 0.3);
                break;
            // Catches the three spin states; ReadyToSpin makes no sound.
            case not SpecialTrioWheel.GameState.ReadyToSpin: Audio.PlayOneShot(Audio.Clip("swoosh")); break;
        }
    }

    void NextWheel(SoundSource layer)
    {
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
        // The layer may have started at another moment than the tune, so it is moved to the same
        // place while still silent.
        layer.Time = _tune.Time; // all are in one measure
        layer.FadeTo(1, 0.1);
    }
}
