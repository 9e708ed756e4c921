namespace Vell.Client;

/// <summary>Sound, music, what the table shows, language and the account. Each change is saved with the server.</summary>
public sealed partial class SettingsPanel : PopupView
{
    static readonly (string Picture, string Name, Func<PlayerSettings, bool> IsOn, Action<PlayerSettings, bool> Set)[] Flags =
    [
        ("💬", "ChatBubble", settings => settings.ChatBubble, (settings, on) => settings.ChatBubble = on),
        ("🎁", "Emoji", settings => settings.Emoji, (settings, on) => settings.Emoji = on),
        ("🔮", "PossibleHand", settings => settings.PossibleHand, (settings, on) => settings.PossibleHand = on),
        ("🔥", "VellToVellAnim", settings => settings.VellToVellAnim, (settings, on) => settings.VellToVellAnim = on),
        ("👏", "ClapSound", settings => settings.CrowdApplause, (settings, on) => settings.CrowdApplause = on),
        ("🏆", "SpecialWinner", settings => settings.SpecialWinnerNotif, (settings, on) => settings.SpecialWinnerNotif = on),
    ];

    public SettingsPanel()
    {
        InitializeComponent();
        Sound.Click += (_, _) => Switched(Values.PlayerSettings.Sound = Sound.IsChecked == true);
        Music.Click += (_, _) => Switched(Values.PlayerSettings.Music = Music.IsChecked == true);
        foreach (var (picture, name, _, set) in Flags)
        {
            var toggle = new ToggleSwitch { Classes = { "silent" }, [DockPanel.DockProperty] = Dock.Right };
            toggle.Click += (_, _) =>
            {
                set(Values.PlayerSettings, toggle.IsChecked == true);
                Switched(toggle.IsChecked == true);
                Values.Scripts.Room?.FollowSettings();
            };
            Toggles[name] = toggle;
            Switches.Add(new DockPanel { Children = { new Picture { Of = picture }, toggle, new LocalizedText { TranslationName = $"Settings/{name}" } } });
        }
        Languages.Picked += () =>
        {
            Values.PlayerSettings.Language = Localization.CurrentLanguage.Name;
            Save();
        };
        LinkProfileButton.Click += (_, _) => Leave(() => Viewers.LinkAccounts.Show());
        LogOutButton.Click += (_, _) => Leave(Master.Logout);
    }

    internal Dictionary<string, ToggleSwitch> Toggles { get; } = [];

    public void Show()
    {
        foreach (var flag in Flags) Toggles[flag.Name].IsChecked = flag.IsOn(Values.PlayerSettings);
        (Sound.IsChecked, Music.IsChecked) = (Values.PlayerSettings.Sound, Values.PlayerSettings.Music);
        (mainText.TranslationName, Kind.Of) = (Master.LastOauth?.Sn ?? SN.GuestAndroid).Look();
        LinkProfileButton.IsVisible = Master.LastOauth?.IsLinkable() == true && Values.Scripts.Room is null;
        (userId.Text, versionText.Text) = ("ID " + Values.MyInfo.UserId, "V" + Master.Settings.Version);
        Open();
    }

    /// <summary>For a switch that stands elsewhere.</summary>
    public static void Change(Action<PlayerSettings> change)
    {
        change(Values.PlayerSettings);
        Save();
    }

    static void Switched(bool on)
    {
        Audio.PlayOneShot(on ? Audio._audio.settingsToggleOn : Audio._audio.settingsToggleOff);
        Save();
    }

    static void Save() => Api.User.SaveSettings(Values.PlayerSettings, () => Toast.Tell("📡", "Settings/NotSaved"));

    void Leave(Action next)
    {
        this.Destroy();
        next();
    }
}
