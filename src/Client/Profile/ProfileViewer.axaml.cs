namespace Vell.Client;

/// <summary>A player's profile: the card at the left, and beside it the overview or one of the panels, each made on its first use.</summary>
public sealed partial class ProfileViewer : PopupView
{
    /// <summary>Counts openings and closings, so that an answer to an earlier question is known.</summary>
    int _visit;

    public ProfileViewer()
    {
        InitializeComponent();
        Page.ProfileViewer = this;
        CloseKey.Click += (_, _) => HideProfile();
    }

    /// <summary>The profile that was loaded last. All panels read it, and change it in place.</summary>
    public static PlayerProfile PProfile { get; set; } = new();

    public ReportSystem ReportSystem => Made<ReportSystem>();
    public ChipSendSystem ChipSendSystem => Made<ChipSendSystem>();
    public ProfileStatisticsViewer Statistics => Made<ProfileStatisticsViewer>();
    public ProfileEditPage Edit => Made<ProfileEditPage>();
    public ProfileBigWinner Wins => Made<ProfileBigWinner>();
    public ProfileAchRewards AchRewards => Made<ProfileAchRewards>();

    IEnumerable<ProfilePanel> OpenPanels => Panels.Children.OfType<ProfilePanel>().Where(panel => panel.IsVisible);

    public void Show(string userId)
    {
        var visit = Begin();
        Api.User.Profile(userId, Arrive, () => Arrive(null));

        void Arrive(PlayerProfile? profile)
        {
            if (visit != _visit || this.IsGone) return;
            if (profile is not null)
            {
                Set(profile);
                return;
            }
            HideProfile();
            Toast.Tell("📡", "UserProfile/Failed");
        }
    }

    public void HideProfile()
    {
        _visit++;
        if (!IsOpen) return;
        HidePanels();
        Audio.PlayOneShot(Audio._audio.panelClose);
        Close();
    }

    public void HidePanels()
    {
        foreach (var panel in OpenPanels) panel.Hide();
        Page.ShowOverview(true);
    }

    public void Show_Report(int page) => Front(ReportSystem).Show(page);

    public void Show_ChipSend() => Front(ChipSendSystem).Show();

    public void Show_Statistics() => Front(Statistics).ShowSingle(PProfile);

    public void Show_Edit() => Front(Edit).Show(0);

    public void Show_Winner() => Front(Wins).Show();

    public void Show_Achievements(string userId, int i) => Front(AchRewards).Show(userId, 0, i);

    public void ShowVip() => Leave(() => Viewers.VipCenter.Show());

    public void ShowLeague() => Leave(() => Viewers.BigLeague.Show());

    public void ShowBoosts() => Leave(() => Viewers.BoostInfo.Show());

    /// <summary>Opens the viewer, as yet without a player.</summary>
    internal int Begin()
    {
        Audio.PlayOneShot(Audio._audio.panelOpen);
        HidePanels();
        Page.Show();
        Open();
        return ++_visit;
    }

    internal void Set(PlayerProfile profile)
    {
        PProfile = profile;
        Page.Set();
        if (profile.IsCurrentUser()) PushNotifications.SetTopic("friend", $"{profile.Friends}");
    }

    /// <summary>Plays particles over all panels, from one of their parts.</summary>
    internal void Burst(ParticleView particles, Control from)
    {
        Effects.Add(particles).Position = Effects.ToLocal(from.WorldPosition);
        particles.PlayOnce();
    }

    internal void Leave(Action next)
    {
        HideProfile();
        next();
    }

    // A press beside the profile closes a panel first.
    protected override void OnDismissed()
    {
        if (OpenPanels.Any(panel => panel.IsOpen)) HidePanels();
        else HideProfile();
    }

    T Made<T>() where T : ProfilePanel, new() =>
        Panels.Children.OfType<T>().FirstOrDefault() ?? Panels.Add(new T { Viewer = this, IsVisible = false });

    T Front<T>(T wanted) where T : ProfilePanel
    {
        foreach (var panel in OpenPanels.Where(panel => panel != wanted)) panel.Hide();
        Page.ShowOverview(false);
        wanted.Open();
        return wanted;
    }
}
