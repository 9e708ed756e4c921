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
    public static PlayerProfile PProfile
    {
        get => AccountState.Of<ShownProfile>().Profile;
        set => AccountState.Of<ShownProfile>().Profile = value;
    }

    public ReportSystem ReportSystem => Made<ReportSystem>();
    public ChipSendSystem ChipSendSystem => Made<ChipSendSystem>();
    public ProfileStatisticsViewer Statistics => Made<ProfileStatisticsViewer>();
    public ProfileEditPage Edit => Made<ProfileEditPage>();
    public ProfileBigWinner Wins => Made<ProfileBigWinner>();
    public ProfileAchRewards AchRewards => Made<ProfileAchRewards>();

    IEnumerable<ProfilePanel> OpenPanels => Panels.Children.OfType<ProfilePanel>().Where(panel => panel.IsVisible);

    /// <summary>A player has changed his looks: an open profile of his follows.</summary>
    public static void Follow(PlayerUpdatePublicValues values)
    {
        if (Viewers.IsNull(ViewerType.Profile) || values.UserId != PProfile.UserId) return;
        PProfile.Username = values.Username;
        PProfile.Picture = values.Picture;
        PProfile.Flag = values.Flag;
        PProfile.Item = values.Item;
        Viewers.Profile.ShowLooks();
    }

    /// <summary>Asks again for a player whose profile is open. A panel beside his card stays as it is.</summary>
    public static void RenewCard(string userId)
    {
        var shown = PProfile;
        if (Viewers.IsNull(ViewerType.Profile) || shown.UserId != userId || Viewers.Profile.Page is not { } page || !page.Shows(shown)) return;
        Api.User.Profile(userId, profile =>
        {
            if (profile is not null && page.Shows(shown)) page.ProfileUi.Set(PProfile = profile);
        });
    }

    public void Show(string userId)
    {
        var visit = Begin();
        Api.User.Profile(userId, Arrive, () => Arrive(null));

        void Arrive(PlayerProfile? profile)
        {
            if (visit != _visit || this.IsGone) return;
            if (profile is { UserId: not "" })
            {
                Set(profile);
                return;
            }
            HideProfile();
            if (profile is null) Toast.Tell("📡", "UserProfile/Failed");
            else Toast.Tell("🔍", "UserProfile/Unknown");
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

    /// <summary>The server has agreed to a change of the player's own profile, which need not be the one on show any more.</summary>
    internal void ChangeOwn(Action<PlayerProfile> change)
    {
        if (!PProfile.IsCurrentUser()) return;
        change(PProfile);
        ShowLooks();
    }

    internal void Crop(ImageCrop cropper) => Ask(cropper);

    /// <summary>Call it before the chips are booked: ten scatter and fly to the card, whose balance counts each as it lands.</summary>
    internal void FlyChips(long chips, Control from)
    {
        const int flights = 10;
        var counter = Page.ProfileUi.TxtChipAmount;
        for (var flight = 0; flight < flights; flight++)
        {
            var hold = Purse.HoldBack(this, chips / flights + (flight == flights - 1 ? chips % flights : 0));
            var chip = Effects.Add(new SpriteView { Sprite = CollectItemAnimate.Pref_Chips, Width = 72, Height = 72 }, Effects.ToLocal(from.WorldPosition));
            chip.Sequence().Wait(0.05 * flight)
                .Append(chip.MoveBy(Random.Shared.Next(-300, 300), Random.Shared.Next(-100, 500), 0.5))
                .Append(chip.MoveTo(counter, 0.5).Ease(Ease.InSine))
                .Call(() => Use.BumpAnim(counter, 0.9, 1, 0.2))
                .OnEnd(hold.Dispose)
                .OnComplete(chip.Destroy);
        }
        this.After(1, () => Audio.PlayOneShot(Audio._audio.Common_ChipIncrement));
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

    [Opens(ViewerType.Profile)]
    static void OpenOwn() => Viewers.Profile.Show(Values.MyInfo.UserId);

    [ConsoleCommand("profile", "ID", "opens the profile of a player")]
    static string OpenAny(string[] words)
    {
        Viewers.Profile.Show(words.FirstOrDefault() ?? Values.MyInfo.UserId);
        return "Done.";
    }

    void ShowLooks()
    {
        if (!Page.Shows(PProfile)) return;
        Page.ProfileUi.ShowIdentity(PProfile);
        foreach (var editor in OpenPanels.OfType<ProfileEditPage>()) editor.ButtonObjs();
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
