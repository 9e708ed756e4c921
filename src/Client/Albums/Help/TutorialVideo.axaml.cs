/*
 * Opens at once with a loading sign, fetches the clip in the background and plays it when it has
 * come. The slider works both ways: a timer moves it along with the player, and the user's drag
 * moves the player. The extra music is turned off while the window is shown.
 */
namespace Vell.Client;

/// <summary>Plays a clip that explains a feature, from its address.</summary>
public sealed partial class TutorialVideo : PopupView
{
    /// <summary>
    /// 32 × 1,048,576 = 33,554,432 bytes.
    /// </summary>
    const int MostBytes = 32 << 20;
    const double MuteSeconds = 0.5;

    bool _isFollowing;

    public TutorialVideo()
    {
        InitializeComponent();
        PlayKey.Click += (_, _) => PlayOrPause();
        SkipKey.Click += (_, _) => SkipVideo();
        Player.Ended += SetSlider;
        Seek.ValueChanged += (_, _) =>
        {
            if (!_isFollowing) Player.Position = Seek.Value * Player.Duration;
        };
    }

    /// <param name="address">With "{language}" where each language has a clip of its own.</param>
    public void Show(string address)
    {
        Open();
        // Result would throw for a failed or cancelled fetch, so that is checked first and an
        // empty clip passed on, which Play shows as a failure.
        Http.Fetch(address.Replace("{language}", Localization.CurrentLanguage.Name), MostBytes)
            .ContinueWith(fetched => Clock.Post(() => Play(fetched.Exception is null && !fetched.IsCanceled ? fetched.Result : [])));
    }

    public void PlayOrPause()
    {
        if (Player.Position >= Player.Duration) Player.Position = 0;
        Player.IsPlaying = !Player.IsPlaying;
        SetSlider();
    }

    public void SkipVideo() => Close();

    public void SetSlider()
    {
        // Setting the slider raises ValueChanged; without this flag, each tick would make the
        // player seek to its own position.
        _isFollowing = true;
        Seek.Value = Use.ToShare(Player.Position, Player.Duration);
        _isFollowing = false;
        PlayIcon.Of = Player.IsPlaying ? "pause" : "play";
        SkipKey.Content = Localization.Text(Seek.Value < 1 ? "Album/Pack/Skip" : "General/Continue");
    }

    protected override void OnShown() => Audio.SetVolume("Msc-Extra", "msc-ex", Audio.Off, MuteSeconds);

    protected override void OnHidden() => Audio.SetVolume("Msc-Extra", "msc-ex", Audio.On, MuteSeconds);

    void Play(byte[] clip)
    {
        // The window may have been closed while the clip was on its way.
        if (this.IsGone) return;
        Loading.IsVisible = false;
        Player.IsPlaying = clip.Length > 0 && Player.Open(clip);
        Failed.IsVisible = !Player.IsPlaying;
        if (Player.IsPlaying) this.Every(0.25, SetSlider);
    }
}
