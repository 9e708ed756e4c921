namespace Vell.Client;

/// <summary>The overlay that covers the game while it waits for the server.</summary>
public sealed partial class Loader : View
{
    /// <summary>A short wait passes without a tune of its own.</summary>
    const double MusicAfter = 1.2, MusicSeconds = 0.6;

    /// <summary>At the start the same picture lies behind, still in motion: there is little to fade in, and sign-in waits for it.</summary>
    const double FirstShowSeconds = 0.1;

    const double ShowSeconds = 0.4, HideSeconds = 0.4;

    /// <summary>Covers the first frames of a new scene, which are slow.</summary>
    const double HoldSeconds = 0.2;

    readonly SoundSource _music = Audio.NewSource("Music");
    Sequence? _fade;
    Action? _waiting;
    bool _first = true;

    public Loader()
    {
        InitializeComponent();
        ZIndex = Depth.Loader;
    }

    /// <summary>It has stopped blocking input.</summary>
    public event Action? Lifted;

    /// <summary>Shown or on its way in.</summary>
    public bool IsUp { get; private set; }

    /// <summary>The action of a show runs once the overlay is up, or when a hide cuts its way in short; only a newer action takes its place.</summary>
    public void Toggle(bool show, Action? action = null)
    {
        if (!show && !IsUp) return;
        if (show != IsUp) ToggleMusic(show);
        IsUp = show;
        _fade?.Kill();
        _fade = this.Sequence().RealTime();
        if (show) Show(_fade, action ?? _waiting);
        else Hide(_fade);
    }

    protected override void OnShown() => SetBusy(true);

    protected override void OnFrame(double seconds)
    {
        if (PopupView.Top is { ZIndex: > Depth.Loader } dialog) RestBehind(dialog);
        foreach (var (index, chip) in Hoppers.Children.Index()) chip.Y = 30 * Math.Max(0, Math.Sin(Clock.RealNow * 6.5 - index * 0.9));
    }

    /// <summary>It is the player who is waited for now.</summary>
    void RestBehind(PopupView dialog)
    {
        SetBusy(false);
        dialog.Closed += Resume;

        void Resume()
        {
            dialog.Closed -= Resume;
            SetBusy(true);
        }
    }

    void SetBusy(bool busy) => WantsFrames = Hoppers.IsVisible = Title.IsVisible = busy;

    void Show(Sequence fade, Action? action)
    {
        if (Parent is null) GameWindow.Current?.Root.Children.Add(this);
        (Title.Text, Ver.Text) = (Localization.Text("Loader/Connecting"), "v" + Master.Settings.Version);
        IsVisible = IsHitTestVisible = true;
        _waiting = action;
        Scenery.IsVisible = !_first;
        fade.Append(this.FadeTo(1, _first ? FirstShowSeconds : ShowSeconds)).OnComplete(() =>
        {
            Scenery.IsVisible = true;
            RunWaiting();
        });
        _first = false;
    }

    void Hide(Sequence fade)
    {
        var hold = Opacity < 1 ? 0 : HoldSeconds; // half transparent it has nothing to cover
        fade.Call(0, RunWaiting).Insert(hold, this.FadeTo(0, HideSeconds)).Call(() => IsVisible = false).Call(hold, () =>
        {
            IsHitTestVisible = false;
            Lifted?.Invoke();
        });
    }

    /// <summary>A tune that was broken off goes on the next time.</summary>
    void ToggleMusic(bool show)
    {
        _music.Loop = true;
        _music.Clip = Values.Config.NoelConcept ? Audio._audio.NoelSound : Audio._audio.LoaderMusic;
        if (show) ScreenMusic.Begin(_music, MusicAfter);
        else ScreenMusic.End(_music, MusicSeconds);
    }

    void RunWaiting()
    {
        (var action, _waiting) = (_waiting, null);
        action?.Invoke();
    }
}
