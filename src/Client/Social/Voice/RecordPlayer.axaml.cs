/*
 * Shows one voice message and steers the shared VoicePlayback. InitState binds the row to a
 * message, Play downloads, pauses or resumes it, and the slider handlers seek in it. While the row
 * is shown, ShowPlace follows the playback's Changed event and OnDownload the download's progress.
 * The position comes from the playback while this clip plays, and from _heldAt otherwise.
 */
using Avalonia.Collections;
using Avalonia.Input;

namespace Vell.Client;

/// <summary>A voice message in a chat: fetched at the first press, then played, paused and sought in.</summary>
public sealed partial class RecordPlayer : DockPanel
{
    const int BarCount = 24;
    const double AsGoodAsOver = 0.99;

    readonly VoicePlayback _playback;
    General.AudioMessage _audioState = new("");
    string _lengthText = "";
    bool _playsOnArrival, _isDragged;

    /// <summary>The share of the clip at which it was paused or is held by the pointer.</summary>
    double? _heldAt;

    internal RecordPlayer(VoicePlayback playback)
    {
        InitializeComponent();
        _playback = playback;
        PlayPause.Click += (_, _) => Play();
        PlayerSlider.PointerPressed += (_, press) => OnSliderDrag(press, begins: true);
        PlayerSlider.PointerMoved += (_, move) => OnSliderDrag(move, begins: false);
        PlayerSlider.PointerCaptureLost += (_, _) => LetGo();
        this.WhileShown(Listen, StopListening);
    }

    public bool isPlaying => _playback.Playing == _audioState;

    public void InitState(string key, string lengthText)
    {
        // Being given the same key again keeps the paused position and a pending start.
        if (key != _audioState.Url)
        {
            _audioState = General.GetAudioMessage(key);
            _heldAt = null;
            _playsOnArrival = false;
        }
        _lengthText = lengthText;
        ShowClip();
    }

    public void Play()
    {
        if (_audioState.AudioClip is not { } clip)
        {
            // The press is remembered, and OnDownload starts the clip once it is here.
            _playsOnArrival = true;
            General.DownloadAudio(_audioState);
        }
        else if (isPlaying)
        {
            // Taken before the stop, which ends the playback's hold on the clip and raises
            // Changed; ShowPlace then already finds the paused position.
            _heldAt = _playback.Time / clip.Length;
            _playback.StopPlaying();
        }
        else
        {
            OnSliderSet();
        }
    }

    /// <summary>How loud each stretch is, beside the loudest; flat before the clip is here.</summary>
    static AvaloniaList<double> LevelsOf(Pcm? sound)
    {
        var samples = sound?.Samples ?? [];
        // With 48,000 samples each of the 24 bars covers 2,000, and every 16th sample is looked
        // at. A remainder at the end is left out, and a clip of fewer than 24 samples gives flat
        // bars.
        var stretch = samples.Length / BarCount;
        var peaks = new double[BarCount];
        for (var i = 0; i < stretch * BarCount; i += 16) peaks[i / stretch] = Math.Max(peaks[i / stretch], Math.Abs((int)samples[i]));
        // At least 1, so that silence does not divide by zero.
        var loudest = Math.Max(1, peaks.Max());
        return [.. peaks.Select(peak => peak / loudest)];
    }

    void Listen()
    {
        _playback.Changed += ShowPlace;
        General.AudioMessageChanged += OnDownload;
        ShowClip();
    }

    void StopListening()
    {
        _playback.Changed -= ShowPlace;
        General.AudioMessageChanged -= OnDownload;
        // A download that finishes while the row is hidden must not start to play later.
        _playsOnArrival = false;
    }

    void OnDownload(General.AudioMessage message)
    {
        if (message != _audioState) return;
        ShowClip();
        // A progress means that the download is still running, so the wish to play is kept until
        // it has ended either way.
        if (message.Progress is not null || !_playsOnArrival) return;
        _playsOnArrival = false;
        if (message.AudioClip is not null) OnSliderSet();
        else if (!message.isExpired) Toast.Tell("📡", "Chat/VoiceNotLoaded");
    }

    void OnSliderDrag(PointerEventArgs pointer, bool begins)
    {
        // Moves count just after a press on the slider, and nothing can be sought before the clip
        // is here.
        if (_audioState.AudioClip is null || !(begins || _isDragged)) return;
        pointer.Handled = _isDragged = true;
        _heldAt = Math.Clamp(pointer.GetPosition(Bars).X / Bars.Bounds.Width, 0, 1);
        if (isPlaying) _playback.StopPlaying();
        ShowPlace();
    }

    void LetGo()
    {
        if (_isDragged) OnSliderSet();
        _isDragged = false;
    }

    void OnSliderSet()
    {
        // A clip held at 0.5 resumes halfway; one held at 0.995, or not held at all, starts from
        // the beginning.
        var from = _heldAt is <= AsGoodAsOver ? _heldAt.Value : 0;
        _heldAt = null;
        _playback.PlayClip(_audioState, from);
    }

    void ShowClip()
    {
        Expired.IsVisible = _audioState.isExpired;
        PlayPause.IsEnabled = PlayerSlider.IsVisible = PlayerTimer.IsVisible = !_audioState.isExpired;
        DownloadFiller.IsVisible = _audioState.Progress is not null;
        DownloadFiller.Value = _audioState.Progress ?? 0;
        Bars.Levels = LevelsOf(_audioState.AudioClip?.Pcm);
        ShowPlace();
    }

    void ShowPlace()
    {
        var length = _audioState.AudioClip?.Length;
        var share = isPlaying ? _playback.Time / length : _heldAt;
        Bars.Value = share ?? 0;
        // An idle clip shows its whole length, a held or playing one the time reached: 20 seconds
        // paused at 0.25 gives 5. Before the clip is here, the text from InitState stands in.
        PlayerTimer.Text = length is null ? _lengthText : Use.ToMinutesText((long)((share ?? 1) * length));
        PlayerControlIcon.Of = _audioState.isExpired ? "x-bold" : isPlaying ? "pause" : "play";
    }
}
