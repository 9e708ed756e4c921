namespace Vell.Client;

/// <summary>Where every screen plays its sounds. Main thread only.</summary>
public static partial class Audio
{
    /// <summary>The levels of a group that is switched on and off, in decibels.</summary>
    public const double On = -0.05, Off = SoundGroup.Silence;

    const string SettingKey = "AudioSetting";
    const double SwitchSeconds = 0.6, Inaudible = -70, LeaveSeconds = 0.5;
    static readonly Dictionary<string, SoundClip> Clips = [];

    public static AudioController _audio { get => field ??= new(); private set; }

    public static SoundSource Sfx => _audio.SfxPlayer;
    public static SoundSource Music => _audio.Music;
    public static SoundSource AlbumMusic => _audio.AlbumMusic;

    /// <summary>At start-up, once the settings are open: the stored switch holds until the player's settings arrive.</summary>
    public static void Start(bool withDevice = true)
    {
        Values.PlayerSettings.Sound = LocalSettings.GetInt(SettingKey) != 0;
        if (withDevice) _audio.Desk.Connect();
    }

    /// <summary>When the window has closed: what still sounds fades instead of breaking off.</summary>
    public static void FadeOut()
    {
        if (!_audio.Desk.HasDevice || !_audio.Desk.IsAudible) return;
        _audio.Parameters["masterVol"].FadeTo(Off, SwitchSeconds);
        Thread.Sleep(TimeSpan.FromSeconds(SwitchSeconds));
    }

    /// <summary>The sound of that name in content/sounds.</summary>
    public static SoundClip Clip(string name) => Clips.TryGetValue(name, out var clip) ? clip : Clips[name] = Read(name);

    /// <summary>A source of a screen's own, which fades when <paramref name="owner"/> is gone.</summary>
    public static SoundSource NewSource(string group = "Sfx", Control? owner = null)
    {
        var source = new SoundSource(_audio.FindGroup(group) ?? throw new ArgumentException($"There is no sound group \"{group}\".", nameof(group)));
        owner?.WhenGone(() => source.FadeAway(LeaveSeconds));
        return source;
    }

    public static void PlayOneShot(SoundClip? clip) => Sfx.PlayOneShot(clip);

    /// <summary>The delay is real time.</summary>
    public static void PlayOneShot(SoundClip? clip, double delay) => Clock.After(delay, () => PlayOneShot(clip), realTime: true);

    public static void PlayOneShot(string audioName) => PlayOneShot(Use.LoadClip(audioName));

    public static void LegendaryCard(int collectionNo) => PlayOneShot(_audio.AlbumLegendaryCards[collectionNo]);

    public static void SfxStop() => Sfx.Stop();

    /// <summary>Pauses: the music goes on from here.</summary>
    public static void MusicStop() => Music.Pause();

    public static void MusicPlay()
    {
        if (!Music.IsPlaying) Music.Play();
    }

    /// <summary>Moves the level that <paramref name="param"/> names to <paramref name="value"/> decibels, if there is a group of that name.</summary>
    public static void SetVolume(string name, string param, double value, double duration)
    {
        if (_audio.FindGroup(name) is not null) _audio.Parameters.GetValueOrDefault(param)?.FadeTo(value, duration, name == "Music" ? FollowSwitch : null);

        void FollowSwitch()
        {
            if (value < Inaudible && !Values.PlayerSettings.Music) MusicStop();
            else if (value > Inaudible && Values.PlayerSettings.Music) MusicPlay();
        }
    }

    internal static PlayerSettings Follow(PlayerSettings settings)
    {
        settings.SoundSet += SwitchSound;
        settings.MusicSet += SwitchMusic;
        return settings;
    }

    internal static void Unfollow(PlayerSettings settings)
    {
        settings.SoundSet -= SwitchSound;
        settings.MusicSet -= SwitchMusic;
    }

    static void SwitchSound(bool on)
    {
        LocalSettings.Set(SettingKey, on ? 1 : 0);
        SetVolume("Master", "masterVol", on ? On : Off, SwitchSeconds);
    }

    static void SwitchMusic(bool on) => SetVolume("Music", "mscVol", on ? On : Off, SwitchSeconds);

    /// <summary>A clip that nobody else shares, and that goes with the one who plays it.</summary>
    internal static SoundClip Read(string name) => new(name, () => AManager.ReadSound(name)) { Gain = SoundLevels.GainOf(name) };

    /// <summary>Decodes the effects one after another in the background, so that none is late the first time it plays.</summary>
    internal static void Preload()
    {
        if (!_audio.Desk.HasDevice) return;
        var effects = AManager.Content.Find("Audio").Where(sound => !sound.Key.StartsWith("music_")).Select(sound => Clip(sound.Key)).ToArray();
        Task.Run(async () =>
        {
            foreach (var clip in effects) await clip.LoadAsync();
        });
    }

    internal static void Reset()
    {
        ScreenMusic.Reset();
        _audio.Desk.Dispose();
        _audio = new();
    }
}
