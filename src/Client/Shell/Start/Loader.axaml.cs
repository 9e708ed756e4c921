namespace Vell.Client;

/// <summary>The overlay that covers the game while it waits for the server.</summary>
public sealed partial class Loader : View
{
    const double MusicSeconds = 0.6, FirstShowSeconds = 0.9, ShowSeconds = 0.4, HideAt = 0.8, HideSeconds = 0.8, GoneAt = 1.7;

    readonly SoundSource _music = Audio.NewSource("Music");
    Sequence? _fade;
    bool _first = true;

    public Loader()
    {
        InitializeComponent();
        ZIndex = Depth.Loader;
    }

    /// <summary>Shown or on its way in.</summary>
    public bool IsUp { get; private set; }

    /// <summary>The action runs once the overlay is up, and never when it is hidden.</summary>
    public void Toggle(bool show, Action? action = null)
    {
        if (!show && !IsUp) return;
        IsUp = show;
        _fade?.Kill();
        _fade = this.Sequence().RealTime();
        if (show) Show(_fade, action);
        else Hide(_fade);
    }

    protected override void OnShown()
    {
        (_music.Clip, _music.Loop) = (Audio._audio.LoaderMusic, true);
        _music.Play();
    }

    protected override void OnHidden() => _music.Stop();

    void Show(Sequence fade, Action? action)
    {
        if (Parent is null) GameWindow.Current?.Root.Children.Add(this);
        _music.Volume = 0;
        _music.FadeTo(1, MusicSeconds);
        Title.Text = Localization.Text("Loader/Connecting");
        IsVisible = IsHitTestVisible = true;
        fade.Append(this.FadeTo(1, _first ? FirstShowSeconds : ShowSeconds)).OnComplete(() => action?.Invoke());
        _first = false;
    }

    void Hide(Sequence fade)
    {
        _music.FadeTo(0, MusicSeconds);
        fade.Call(HideAt, () => IsHitTestVisible = false).Insert(HideAt, this.FadeTo(0, HideSeconds)).Call(GoneAt, () => IsVisible = false);
    }
}
