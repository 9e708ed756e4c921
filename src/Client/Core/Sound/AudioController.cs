namespace Vell.Client;

/// <summary>The game's mix: its groups, its three lasting sources and the clips that screens pick their effects from.</summary>
public sealed partial class AudioController
{
    internal AudioController()
    {
        var master = new SoundGroup(Desk, "Master", Audio.Off);
        var music = new SoundGroup(master, "Music", Audio.On);
        var sfx = new SoundGroup(master, "Sfx");

        // A screen with a soundtrack of its own turns the background music down and the two closed groups up.
        var background = new SoundGroup(music, "Msc-Extra", Audio.On);
        var sfxExtra = new SoundGroup(sfx, "Sfx-Extra", Audio.Off);
        var miniGame = new SoundGroup(music, "Msc-Mini", Audio.Off);

        audioMixers = [master, music, background, sfx, sfxExtra, miniGame];
        Parameters = new() { ["masterVol"] = master, ["mscVol"] = music, ["msc-ex"] = background, ["sfx-ex"] = sfxExtra, ["msc-mini"] = miniGame };
        SfxPlayer = new SoundSource(sfx);
        Music = new SoundSource(background) { Loop = true };
        AlbumMusic = new SoundSource(music) { Loop = true };
    }

    /// <summary>Screens take the group for their effects from place 3.</summary>
    public IReadOnlyList<SoundGroup> audioMixers { get; }

    public SoundSource SfxPlayer { get; }

    /// <summary>The background music; the lobby gives it its clip.</summary>
    public SoundSource Music { get; }
    public SoundSource AlbumMusic { get; }

    internal SoundDesk Desk { get; } = new();
    internal Dictionary<string, SoundGroup> Parameters { get; }

    public SoundGroup? FindGroup(string name) => audioMixers.FirstOrDefault(group => group.Name == name);
}
