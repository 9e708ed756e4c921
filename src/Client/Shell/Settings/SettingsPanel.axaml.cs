/*
 * Builds its rows once: the switches from SettingsSwitch.Sections, then the rows that lead
 * elsewhere from AddMore. Toggles keeps them by name, and Show uses it to refresh the knobs and to
 * hide rows that do not fit the account or the place. A language or password panel slides in over
 * the list, with _openingPanel holding the open one. Switches and panels save through the static
 * Change.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The switches of the game, and all that concerns the account. It slides in from the right; each change is saved with the server.</summary>
public sealed partial class SettingsPanel : SidePanel
{
    const double SlideSeconds = 0.3;
    Control? _openingPanel;

    public SettingsPanel()
    {
        InitializeComponent();
        foreach (var (heading, switches) in SettingsSwitch.Sections)
        {
            AddHeading(heading);
            foreach (var each in switches) Toggles[each.Name] = Rows.Add(new SettingsToggle(each));
        }
        AddMore();
        BackButton.Click += (_, _) => CloseOpeningPanel();
        LinkProfileButton.Click += (_, _) => Leave(() => Viewers.LinkAccounts.Show());
        LogOutButton.Click += (_, _) => Leave(Master.Logout);
        Languages.Picked += ShowLanguage;
    }

    /// <summary>The player has changed a setting, wherever its switch stands.</summary>
    public static event Action? Changed;

    /// <summary>All rows, by name.</summary>
    internal Dictionary<string, SettingsToggle> Toggles { get; } = [];

    /// <summary>For a switch that stands elsewhere too.</summary>
    public static void Change(Action<PlayerSettings> change)
    {
        // The change is made in memory first, so listeners to Changed read the new value before
        // the server has answered. If saving fails, the player is told, but the value in memory
        // stays changed.
        change(Values.PlayerSettings);
        Changed?.Invoke();
        Api.User.SaveSettings(Values.PlayerSettings, e: () => Toast.Tell("📡", "Settings/NotSaved"));
    }

    public new void Show()
    {
        // Without a last sign-in the player is shown as a guest.
        var kind = Master.LastOauth?.Sn ?? SN.GuestAndroid;
        var isInLobby = Values.Scripts.Room is null;
        (mainText.TranslationName, Kind.Of) = kind.Look();
        LinkProfileButton.IsVisible = isInLobby && Master.LastOauth?.IsLinkable() == true;
        userId.Show(Values.MyInfo.UserId, "ID " + Markup.Literal(Values.MyInfo.UserId));
        versionText.Text = "V" + Master.Settings.Version;

        // The settings may have changed since the last showing, and a knob only follows when it is
        // refreshed.
        foreach (var row in Toggles.Values) row.Refresh();
        Toggles["Snow"].IsVisible = Values.Config.NoelConcept;
        Toggles["UpdatePassword"].IsVisible = kind == SN.Mail;
        Toggles["Invite"].IsVisible = isInLobby;
        Toggles["ClaimReferral"].IsVisible = isInLobby && Values.BonusState is { IsReady: true, RefId.Length: > 0 };
        ShowLanguage();
        // Starts from the list again, whatever was open last time. With zero seconds no slide is
        // seen.
        CloseOpeningPanel(seconds: 0);
        base.Show();
    }

    // At a table the player may be called back to his turn, and then all of it has to go at once.
    protected override void OnDismissed()
    {
        // In the lobby the first dismissal only goes back from an open panel to the list, and the
        // next one hides the settings.
        if (_openingPanel is not null && Values.Scripts.Room is null) CloseOpeningPanel();
        else Hide();
    }

    [Opens(ViewerType.Settings)]
    static void OpenNow() => Viewers.Settings.Show();

    void AddMore()
    {
        var quality = new SettingsQuality();
        // Goes in at index 0, above the first heading, though the sections were added before it.
        Rows.Children.Insert(0, Door("🌍", "Language", () => OpenPanel(Languages, "Settings/Language")));
        // ShowQualityPanel returns whether the group is open now, and Fold turns the arrow to
        // match. The group is added right after this row, so it opens below it.
        Rows.Add(Door("🖥️", "Quality", () => Toggles["Quality"].Fold(quality.ShowQualityPanel())));
        Rows.Add(quality);

        AddHeading("Settings/Section/More");
        Rows.Add(Door("🃏", "HandRanks", () => Leave(() => Viewers.HandRankTable.Show())));
        Rows.Add(Door("🎟️", "PromoCode", () => Viewers.PromoCode.Show()));
        Rows.Add(Door("💌", "Invite", () => Leave(ReferralBanner.Show)));
        Rows.Add(Door("🎁", "ClaimReferral", () => Leave(() => ReferralCode.Open())));
        Rows.Add(Door("📣", "Feedback", FeedBack.Show));
        Rows.Add(Door("🔑", "UpdatePassword", () => OpenPanel(Password, "Settings/UpdatePassword")));
        Rows.Add(Door("🗑️", "DeleteAccount", () => Leave(new DeleteAccountPage().Show)));
    }

    /// <summary>
    /// The name is the key in Toggles and part of the text key. Show and ShowLanguage look rows up
    /// by these names and throw if one is renamed only here.
    /// </summary>
    SettingsToggle Door(string picture, string name, Action open) => Toggles[name] = new(picture, name, open);

    void AddHeading(string key) => Rows.Add(new LocalizedText
    {
        Classes = { "number" },
        FontSize = 24,
        Margin = new(8, 14, 0, 0),
        HorizontalAlignment = HorizontalAlignment.Left,
        TranslationName = key,
    });

    void ShowLanguage() => Toggles["Language"].Flag.Of = Localization.CurrentLanguage.Name[^2..];

    void OpenPanel(Control panel, string headingKey)
    {
        Slide(coming: _openingPanel = panel, going: scrollView, SlideSeconds);
        Heading.TranslationName = headingKey;
        BackButton.IsVisible = true;
    }

    void CloseOpeningPanel(double seconds = SlideSeconds)
    {
        // With no panel open there is nothing to slide, but heading and back button are still
        // reset.
        if (_openingPanel is not null) Slide(coming: scrollView, going: _openingPanel, seconds);
        _openingPanel = null;
        Heading.TranslationName = "Settings/Title";
        BackButton.IsVisible = false;
    }

    void Slide(Control coming, Control going, double seconds)
    {
        // A slide that is still running would go on moving its control against the new one. The
        // going control vanishes at once and only the coming one moves: the list from the left, a
        // panel from the right.
        coming.KillTweens();
        going.KillTweens();
        going.IsVisible = false;
        coming.IsVisible = true;
        coming.MoveXTo(0, seconds).From(coming == scrollView ? -FrameWidth : FrameWidth).Ease(Ease.OutCubic);
    }

    void Leave(Action next)
    {
        Hide();
        next();
    }
}
