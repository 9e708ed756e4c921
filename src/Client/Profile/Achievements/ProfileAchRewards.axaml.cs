/*
 * Loads a player's achievements and shows them on tabs: the achievement page, the shelf of
 * trophies and the ring series. Show clears the former owner, opens the tab and loads; the reply
 * goes through Set, which fills gaps in the data before any page reads it. Select changes the worn
 * item on the server first, and then in the player's own data, the viewer and the lists. ShowItems
 * draws trophies and rings from the current owner and does nothing while there is none.
 */
namespace Vell.Client;

/// <summary>A player's achievements, trophies and rings. On his own profile he chooses here what he wears.</summary>
public sealed partial class ProfileAchRewards : ProfilePanel
{
    const int CupsPage = 1, ShelfPlaces = 15;

    public ProfileAchRewards()
    {
        InitializeComponent();
        RewardsVAV.Row<KeyValuePair<int, int>, RewardItem>(NewCell, (cell, owned) => cell.Set(owned.Key, owned.Value, IsOwn));
        // An int in the list stands for an empty place, a pair for a trophy; the type picks the
        // row.
        RewardsVAV.Row<int, Surface>(() => new() { Classes = { "well" }, Height = RewardItem.PlaceHeight, Opacity = 0.6 });
        for (var group = 0; group < ProfileRules.RingSeries; group++)
        {
            var series = RingSeriesContent.Add(new RingSeriesItem((RingPointType)group));
            series.ShowProfileButton.Click += (_, _) => Select(series.ItemType);
        }
        TopButtons.SelectionChanged += (_, _) => TopButtonClick(TopButtons.SelectedIndex);
    }

    /// <summary>None while it is awaited.</summary>
    public AchievementOwner? AchievementOwner { get; private set; }

    bool IsOwn => AchievementOwner?.IsCurrentUser == true;

    public void Show(string userId, int page, int achIndex)
    {
        // Cleared before the tab opens, so IsOwn is false and the former owner's opened cases
        // cause no reload.
        AchievementOwner = null;
        TopButtonClick(TopButtons.SelectedIndex = page);
        AchPage.GoToPage(achIndex, instant: true);
        Load(userId);
    }

    /// <summary>Puts the item on, or takes it off when it is worn.</summary>
    public void Select(int type)
    {
        // With 7 worn, choosing 7 sends 0 and takes it off; choosing 9 sends 9.
        var item = Values.MyInfo.Item == type ? 0 : type;
        Pages.Send<bool>((reply, failed) => Api.User.SetProfileItem(item, reply, failed), isDone =>
        {
            if (!isDone)
            {
                ProfileTexts.TellRefusal();
                return;
            }
            Values.MyInfo.Item = item;
            Audio.PlayOneShot(item == 0 ? Audio._audio.settingsToggleOff : Audio._audio.VipSpecialIcon);
            // What the player wears is already noted; only the drawing needs a panel that still
            // exists.
            if (this.IsGone) return;
            Viewer.ChangeOwn(profile => profile.Item = item);
            ShowItems();
        });
    }

    internal void Set(AchievementOwner owner, string userId)
    {
        // The reply need not hold these, and all that follows relies on them: whose profile it is,
        // and lists that are not null.
        owner.UserId = userId;
        owner.IsCurrentUser = userId == Values.MyInfo.UserId;
        owner.Achievement ??= new();
        owner.Achievement.State ??= [];
        owner.Achievement.Point ??= [];
        owner.Items ??= [];
        AchievementOwner = owner;
        AchPage.Init(owner);
        ShowItems();
    }

    protected override void OnDismissed()
    {
        // Outside a room the first dismissal closes only an open explanation, the next one the
        // panel.
        if (AchPage.IsExplaining && Values.Scripts.Room is null) AchPage.HideExplanationPanel();
        else base.OnDismissed();
    }

    void Load(string userId) => Loading.Load<AchievementOwner>((reply, failed) => Api.Achieve.Achievements(userId, reply, failed), owner =>
    {
        // A reply that comes after closing is dropped.
        if (IsOpen) Set(owner, userId);
    });

    void TopButtonClick(int tab)
    {
        foreach (var (index, page) in Pages.Children.Index()) page.IsVisible = index == tab;
        // An opened case holds a trophy.
        if (tab == CupsPage && IsOwn && AchievementOwner!.Achievement.Cases().Contains(AchievementState.Collected)) Loading.Reload();
    }

    void ShowItems()
    {
        if (AchievementOwner is not { } owner) return;
        // Trophies 5, 5 and 8 become the pairs (5, 2) and (8, 1). Ring items have their own tab
        // and are left out.
        List<object> owned = [.. owner.Items.Where(type => !ProfileRules.IsRingItem(type)).CountBy(type => type).Cast<object>()];
        // Two kinds leave 13 places, 15 or more leave none. A player with no items gets no shelf
        // but the text below; one with rings alone gets 15 empty places.
        var freePlaces = owner.Items.Count == 0 ? 0 : Math.Max(0, ShelfPlaces - owned.Count);
        RewardsVAV.Show(owned.Concat(Enumerable.Range(0, freePlaces).Cast<object>()));
        NoRewardsText.Show("🏆", IsOwn ? "UserProfile/NoCups" : "UserProfile/NoCupsOther", IsOwn ? "UserProfile/NoCupsAdvice" : null, canRetry: false);
        NoRewardsText.KillTweens();
        NoRewardsText.Opacity = 1;
        NoRewardsText.IsVisible = owner.Items.Count == 0;
        CupsExplainText.IsVisible = IsOwn && owned.Count > 0;
        RingSeriesExplainText.IsVisible = IsOwn;
        foreach (var series in RingSeriesContent.Children.Cast<RingSeriesItem>()) series.Set(owner);
    }

    RewardItem NewCell()
    {
        var cell = new RewardItem();
        // The type is read at the click, since a cell may have been given another trophy by then.
        cell.Click += (_, _) => Select(cell.ItemType);
        return cell;
    }
}
