namespace Vell.Client;

/// <summary>The one source on which voice messages play, so that never two speak at once.</summary>
sealed class VoicePlayback(Control owner)
{
    const double ReportSeconds = 0.02;

    readonly SoundSource _source = Audio.NewSource(owner: owner);
    Job? _reports;

    /// <summary>It has begun, moved on or ended.</summary>
    public event Action? Changed;

    public General.AudioMessage? Playing { get; private set; }

    /// <summary>Seconds into the clip that is playing.</summary>
    public double Time => _source.Time;

    public void PlayClip(General.AudioMessage message, double startFraction)
    {
        StopPlaying();
        if (message.AudioClip is not { Length: > 0 } clip) return;
        Playing = message;
        _source.Clip = clip;
        _source.Play(startFraction * clip.Length);
        _reports = owner.Every(ReportSeconds, Report, realTime: true);
        Changed?.Invoke();
    }

    public void StopPlaying()
    {
        if (Playing is null) return;
        _source.Stop();
        _reports?.Cancel();
        Playing = null;
        Changed?.Invoke();
    }

    void Report()
    {
        if (_source.IsPlaying) Changed?.Invoke();
        else StopPlaying();
    }
}
