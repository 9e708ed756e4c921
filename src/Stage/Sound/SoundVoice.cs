namespace Vell.Stage;

/// <summary>One playing of a clip. Only touched under the desk's lock.</summary>
sealed class SoundVoice(SoundSource source, SoundClip clip, bool isOneShot, double volume = 1)
{
    /// <summary>An effect whose clip takes longer than this to arrive has missed its moment.</summary>
    const double LongestWait = 0.5;

    double _advancedAt = Clock.RealNow;
    float? _lastGain;

    public SoundSource Source => source;
    public double Seconds { get; set; }
    public bool IsPaused { get; set; }
    public bool IsEnding { get; private set; }

    /// <summary>Can be let go: nothing of it is heard any more.</summary>
    public bool IsOver { get; private set; }

    public bool IsPlaying => !IsPaused && !IsEnding;
    public bool IsAudible => IsPlaying && source.IsOpen;

    /// <summary>Also for the last stretch of what has been cut.</summary>
    public bool IsHeard => IsAudible || _lastGain > 0;

    bool Loops => source.Loop && !isOneShot;

    public bool HasJustBegun(SoundClip what) => !IsEnding && Seconds < 0.03 && (clip == what || what.Takes.Contains(clip));

    /// <summary>Fades within the next stretch of the mix: cut off, it would click.</summary>
    public void End() => IsEnding = true;

    /// <summary>Keeps up with the time, for a voice that the mixer does not move.</summary>
    public void CatchUp(bool mixed)
    {
        var now = Clock.RealNow;
        if (clip.Pcm is not { } pcm)
        {
            IsOver |= IsEnding || !clip.IsLoading && clip.Pcm is null || isOneShot && now - _advancedAt > LongestWait;
            return;
        }
        if (!IsPaused && !(mixed && IsHeard))
            MoveTo(Seconds + Math.Max(0, now - _advancedAt) * source.Pitch, pcm);
        _advancedAt = now;
        IsOver |= IsEnding && !(mixed && IsHeard);
    }

    /// <summary>Adds the next stretch to a stereo buffer. The gain glides over the stretch, as a step would click.</summary>
    public void MixInto(Span<float> output)
    {
        if (clip.Pcm is not { Frames: > 0 and var length } pcm)
            return;

        var frames = output.Length / 2;
        var target = IsAudible ? (float)(source.Gain * volume * clip.Gain / 32768) : 0;
        var gain = _lastGain ?? target;
        var glide = (target - gain) / frames;
        _lastGain = target;

        var samples = pcm.Samples;
        var channels = pcm.Channels;
        var right = Math.Min(1, pcm.Channels - 1);
        var loops = Loops;
        var position = Seconds * pcm.Rate;
        var stride = source.Pitch * pcm.Rate / SoundDesk.Rate;
        for (var i = 0; i < frames; i++, position += stride, gain += glide)
        {
            if (position >= length && !loops)
                break;
            if (position >= length)
                position %= length;
            var frame = (int)position;
            var between = (float)(position - frame);
            var here = frame * channels;
            var next = frame + 1 < length ? here + channels : loops ? 0 : here;
            output[2 * i] += float.Lerp(samples[here], samples[next], between) * gain;
            output[2 * i + 1] += float.Lerp(samples[here + right], samples[next + right], between) * gain;
        }
        MoveTo(position / pcm.Rate, pcm);
    }

    void MoveTo(double seconds, Pcm pcm)
    {
        var wraps = Loops && pcm.Frames > 0;
        Seconds = wraps ? seconds % pcm.Seconds : seconds;
        IsOver |= !wraps && seconds >= pcm.Seconds;
    }
}
