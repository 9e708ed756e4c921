namespace Vell.Client;

/// <summary>The trio wheel's music, which gains a layer with each wheel that the spin reaches.</summary>
sealed class TrioWheelAudioController
{
    readonly SoundSource[] _layers;

    public TrioWheelAudioController(SpecialTrioWheel screen)
    {
        _layers = [Layer("music_bossa"), Layer("timer_ticking"), Layer("suspense")];
        ScreenMusic.Play(screen, _layers[0]);
        screen.OnGameStateChanged += Follow;

        SoundSource Layer(string clip) => ScreenMusic.Source(screen, Audio.Clip(clip));
    }

    void Follow(SpecialTrioWheel.GameState state)
    {
        switch (state)
        {
            case SpecialTrioWheel.GameState.WaitingServerResponse: Audio.PlayOneShot(Audio.Clip("pop_down")); break;
            case SpecialTrioWheel.GameState.SecondWheel: NextWheel(1); break;
            case SpecialTrioWheel.GameState.ThirdWheel: NextWheel(2); break;
            case SpecialTrioWheel.GameState.Win: Audio.PlayOneShot(Audio.Clip("win_small")); break;
            case SpecialTrioWheel.GameState.SpinEnded:
                Audio.PlayOneShot(Audio.Clip("swipe_in"));
                foreach (var layer in _layers[1..]) ScreenMusic.FadeOut(layer, 0.3);
                break;
            case not SpecialTrioWheel.GameState.ReadyToSpin: Audio.PlayOneShot(Audio.Clip("swoosh")); break;
        }
    }

    void NextWheel(int wheel)
    {
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
        ScreenMusic.FadeIn(_layers[wheel], 0.1);
    }
}
