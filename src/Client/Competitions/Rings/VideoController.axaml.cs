/*
 * Loads a named clip, opens it in videoPlayer and keeps the key, time text and slider in step with
 * it. SetupVideo notes the name in _waiting and loads at once or, if the view is hidden, when
 * OnShown comes. Each start and stop passes through SetPlaying.
 */
namespace Vell.Client;

/// <summary>Plays a short clip of the content catalogue, if wanted with a key, the time left and a slider.</summary>
public sealed partial class VideoController : View
{
    ContentHandle<ContentFile>? _clip;
    /// <summary>
    /// Cleared only when a clip has opened, so a name whose load failed is tried again the next
    /// time the view is shown.
    /// </summary>
    string? _waiting;
    bool _isFollowing;

    public VideoController()
    {
        InitializeComponent();
        videoPlayer.IsPlaying = false;
        videoPlayer.Ended += Finish;
        PlayStopButton.Click += (_, _) => PlayOrStop();
        TrackSlider.ValueChanged += (_, _) => Slide();
    }

    public Action? OnFinish { get; set; }
    public bool hasControlPanel { get => ControlPanel.IsVisible; set => ControlPanel.IsVisible = value; }

    /// <summary>False leaves the loading ring up after a load has failed.</summary>
    public bool disableOnError { get; set; } = true;

    /// <summary>It begins again at its end, instead of finishing.</summary>
    public bool Loops { get => videoPlayer.Loops; set => videoPlayer.Loops = value; }

    public bool IsPlaying => videoPlayer.IsPlaying;

    /// <summary>Takes the place of an earlier request. While the view is hidden it waits.</summary>
    public void SetupVideo(string videoName)
    {
        _clip?.Release();
        _clip = null;
        _waiting = videoName;
        if (this.IsShown) Load(videoName);
    }

    public void PlayOrStop()
    {
        // At the end of the clip the key starts it over, as there is nothing left to play from
        // there.
        if (!IsPlaying && videoPlayer.Position >= videoPlayer.Duration) videoPlayer.Position = 0;
        SetPlaying(!IsPlaying);
    }

    protected override void OnShown()
    {
        if (_waiting is { } name) SetupVideo(name);
    }

    protected override void OnFrame(double seconds) => ChangeTimetext();

    protected override void OnGone() => _clip?.Release();

    void Load(string videoName)
    {
        SetPlaying(false);
        // A fade-in still running for the former clip would otherwise raise the opacity again
        // during the load.
        videoPlayer.KillTweens();
        videoPlayer.Opacity = 0;
        loaderCircle.IsVisible = true;

        var clip = _clip = AManager.LoadAssetAsync<ContentFile>($"Video/{videoName}");
        clip.OnCompleted(() =>
        {
            // A later SetupVideo has replaced _clip, so the reply to an earlier request is dropped
            // here and can't open over the newer one.
            if (clip != _clip || this.IsGone) return;
            var isOpen = clip.Result is { } file && videoPlayer.Open(file.Bytes);
            loaderCircle.IsVisible = !isOpen && !disableOnError;
            if (!isOpen) return;
            _waiting = null;
            videoPlayer.FadeTo(1, 0.3);
            SetPlaying(true);
        });
    }

    void SetPlaying(bool isPlaying)
    {
        videoPlayer.IsPlaying = isPlaying;
        // Frames are needed only to move the time and slider. ChangeTimetext below is called once
        // more, so both are also right when stopped.
        WantsFrames = isPlaying && hasControlPanel;
        PlayStopButtonImage.Of = isPlaying ? "stop" : "play";
        ChangeTimetext();
    }

    void Finish()
    {
        // Stops before OnFinish, so that playback started by the callback isn't stopped again.
        SetPlaying(false);
        OnFinish?.Invoke();
    }

    void ChangeTimetext()
    {
        // The cast drops fractions: 75.9 seconds left become 75 and read "1:15".
        var left = (int)(videoPlayer.Duration - videoPlayer.Position);
        TimeText.Text = $"{left / 60}:{left % 60:00}";
        // Setting the slider raises ValueChanged; the flag lets Slide tell this from a move by the
        // user.
        _isFollowing = true;
        TrackSlider.Value = Use.ToShare(videoPlayer.Position, videoPlayer.Duration);
        _isFollowing = false;
    }

    void Slide()
    {
        if (_isFollowing) return;
        videoPlayer.Position = TrackSlider.Value * videoPlayer.Duration;
        SetPlaying(!IsPlaying);
    }
}
