namespace Vell.Stage;

/// <summary>A sound that is fetched and decoded in the background when it is first needed, and then shared by everything that plays it.</summary>
public sealed class SoundClip
{
    readonly Func<Task<byte[]?>>? _fetch;
    volatile Pcm? _pcm;
    Task? _loading;
    int _turn;

    /// <param name="fetch">Gives the bytes of the file, or null when they cannot be had now; it is then asked again the next time.</param>
    public SoundClip(string name, Func<Task<byte[]?>> fetch) => (Name, _fetch) = (name, fetch);

    public SoundClip(string name, Pcm pcm) => (Name, _pcm) = (name, pcm);

    public string Name { get; }

    /// <summary>Brings a recording to its level among the others.</summary>
    public double Gain { get; init; } = 1;

    /// <summary>Recordings of the same thing, this one among them: played once each, they take turns.</summary>
    public SoundClip[] Takes { get; set; } = [];

    /// <summary>Null until the clip is loaded.</summary>
    public Pcm? Pcm => _pcm;

    /// <summary>Seconds; 0 until the clip is loaded.</summary>
    public double Length => _pcm?.Seconds ?? 0;

    internal bool IsLoading => _loading is { IsCompleted: false };

    /// <summary>Decodes the bytes of an Ogg Vorbis, WAV or MP3 file at once, and throws when they are none of them.</summary>
    public static SoundClip Decode(string name, byte[] file) => new(name, Pcm.Decode(file));

    internal SoundClip NextTake() => Takes is [] ? this : Takes[_turn++ % Takes.Length];

    public Task LoadAsync() => IsLoading || _pcm is not null ? _loading ?? Task.CompletedTask : _loading = Task.Run(Load);

    async Task Load()
    {
        try
        {
            if (await _fetch!() is { } file)
                _pcm = Pcm.Decode(file, playable => _pcm = playable);
        }
        catch (Exception fault)
        {
            _pcm = Pcm.Empty;
            Faults.Report($"Sound {Name}", fault);
        }
    }
}
