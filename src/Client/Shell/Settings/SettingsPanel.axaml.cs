namespace Vell.Client;

/// <summary>Sound, music, language and the account. Each change is saved with the server.</summary>
public sealed partial class SettingsPanel : PopupView
{
    public SettingsPanel()
    {
        InitializeComponent();
        Sound.Click += (_, _) => Switched(Values.PlayerSettings.Sound = Sound.IsChecked == true);
        Music.Click += (_, _) => Switched(Values.PlayerSettings.Music = Music.IsChecked == true);
        Languages.Picked += () =>
        {
            Values.PlayerSettings.Language = Localization.CurrentLanguage.Name;
            Save();
        };
        LinkProfileButton.Click += (_, _) => Leave(() => Viewers.LinkAccounts.Show());
        LogOutButton.Click += (_, _) => Leave(Master.Logout);
    }

    public void Show()
    {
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
