namespace Vell.Stage;

/// <summary>Plays its <see cref="Clip"/>, which can be paused, looped and faded, and any number of one-shots beside it, through one group.</summary>
public sealed class SoundSource(SoundGroup group)
{
    readonly Ramp _volume = new(1);
    SoundVoice? _voice;

    /// <summary>Must belong to the same desk as the first one.</summary>
    public SoundGroup Group { get; set; } = group;
    public bool Loop { get; set; }

    /// <summary>Changing it stops the old clip.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field != value)
                Desk.Change(EndClip);
            field = value;
        }
    }

    /// <summary>Speed and pitch together; 1 is the clip's own.</summary>
    public double Pitch { get; set => field = Math.Max(0.01, value); } = 1;

    /// <summary>From 0 to 1. Setting it ends a running fade without its completion.</summary>
    public double Volume
    {
        get => _volume.Value;
        set => FadeTo(value, 0);
    }

    /// <summary>The place in <see cref="Clip"/>, in seconds, while it plays or is paused.</summary>
    public double Time
    {
        get => Desk.Ask(_ => _voice is { IsEnding: false, IsOver: false } ? _voice.Seconds : 0);
        set => Desk.Change(() => _voice?.Seconds = Math.Max(0, value));
    }

    /// <summary>Whether the clip or a one-shot is playing, heard or not.</summary>
    public bool IsPlaying => Desk.Ask(voices => voices.Exists(playing => playing.Source == this && playing.IsPlaying));

    internal double Gain => _volume.Value * Group.Gain;
    internal bool IsOpen => _volume.Peak > 0 && Group.IsOpen;

    SoundDesk Desk => Group.Desk;

    /// <summary>Goes on after a pause; else starts the clip anew, <paramref name="offset"/> seconds in.</summary>
    public void Play(double offset = 0) => Desk.Change(() =>
    {
        if (_voice is { IsPaused: true, IsEnding: false, IsOver: false })
        {
            _voice.IsPaused = false;
            return;
        }
        EndClip();
        if (Clip is not null)
            Desk.Add(Clip, _voice = new SoundVoice(this, Clip, isOneShot: false) { Seconds = Math.Max(0, offset) });
    });

    /// <summary>One-shots overlap: a new one never cuts a playing one. The same twice at one moment would only be louder, and is played once.</summary>
    public void PlayOneShot(SoundClip? clip, double volumeScale = 1) => Desk.Change(() =>
    {
        if (clip is null || Desk.HasJustBegun(this, clip))
            return;
        var take = clip.NextTake();
        Desk.Add(take, new SoundVoice(this, take, isOneShot: true, volumeScale));
    });

    public void Pause() => Desk.Change(() => _voice?.IsPaused = true);

    /// <summary>Ends the clip and all one-shots.</summary>
    public void Stop() => Desk.Change(() => Desk.EndAll(this));

    /// <summary>Ends a running fade without its completion.</summary>
    public void FadeTo(double target, double seconds, Action? completed = null) =>
        Desk.Change(() => _volume.MoveTo(Math.Clamp(target, 0, 1), seconds, completed));

    /// <summary>Fades, unless it does so already, and then ends.</summary>
    public void FadeAway(double seconds) => FadeTo(0, _volume.UntilSilent ?? seconds, Stop);

    void EndClip()
    {
        _voice?.End();
        _voice = null; // a tune is large
    }
}
