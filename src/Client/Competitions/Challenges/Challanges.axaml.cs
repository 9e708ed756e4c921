/*
 * Shows the stored challenges with one tab for each game, inside a host made at the first opening:
 * a page when there is no room, a side panel when there is one. UpdateChallengeData unpacks
 * Values.ChallengeInfov2 and builds the tabs, and ModListItemEvent selects one and fills the list.
 * Open runs both by way of InitRequest and Refresh. Updates from the server arrive through
 * ChallengeFeature, which calls UpdateChallengeData before UpdateResponsedChallenges.
 */
namespace Vell.Client;

/// <summary>The challenges by game. In the lobby they stand on a page beside the rush pass, at a table in a side panel.</summary>
public sealed partial class Challanges : View
{
    const double SideWidth = 960, NarrowTabs = 216;

    /// <summary>
    /// Static, so the chosen tab outlasts the view. It is -1 until a first choice, which
    /// ModListItemEvent turns into 0.
    /// </summary>
    static int _modListIndex = -1;

    readonly List<ModeMenuItem> _modeListItem = [];
    PopupView? _host;

    public Challanges()
    {
        InitializeComponent();
        scroller.ScrollChanged += (_, _) => Scroll();
        mainScrollView.Outdated += Refresh;
        // Clears the instance only if it is still this one, so a view that goes late does not wipe
        // out its successor.
        this.WhenGone(() => Instance = Instance == this ? null : Instance);
        this.WhileShown(() => VellEventHandler.OnChallengesTimeLeft += ChallengesTimeLeft,
            () => VellEventHandler.OnChallengesTimeLeft -= ChallengesTimeLeft);
    }

    public static Challanges? Instance { get; private set; }

    public List<Challenge> challangeList { get; private set; } = [];
    public IReadOnlyList<ModeMenuItem> Tabs => _modeListItem;
    public PokerMode? ChosenMode => _modeListItem.ElementAtOrDefault(_modListIndex)?.mode;
    public ChallengesPage? Page => _host as ChallengesPage;

    /// <summary>A game's tasks of the day, and how many are done, those that have made way for later ones included.</summary>
    public static List<Challenge> CalculateDailyModCompletion(List<Challenge> challenges, PokerMode mode, out long daily)
    {
        var tasks = challenges.FindAll(task => task.ChallengeSort == ChallengeSort.Daily && task.Mode == mode);
        // Each three steps of Index stand for one earlier task that was done. A task with index 5
        // that is done counts (5 - 1) / 3 = 1, plus 1, so 2; indexes 1 to 3 add nothing by
        // themselves.
        daily = tasks.Sum(task => Math.Max(0, task.Index - 1) / 3 + (task.IsDone ? 1 : 0));
        return tasks;
    }

    public void Open()
    {
        Instance = this;
        // The host has to exist before the tabs are built, since BuildTabs asks it whether they
        // are to be narrow.
        _host ??= NewHost();
        if (_host is SidePanel side) side.Show();
        else _host.Open();
        UpdateChallengeData();
        InitRequest();
        ChallengesTimeLeft();
        AnalyticsEvents.EventSend("ChallengePageView");
    }

    public void Close() => _host?.Dismiss();

    /// <summary>Shows the stored challenges, under the game that is played or chosen in the lobby.</summary>
    public void InitRequest()
    {
        // A room's game goes before the one chosen in the lobby, where the sit-and-go counts as
        // none. If no tab matches, the earlier choice stays.
        var mode = Values.Scripts.Room?.Info?.Mode ?? (ModernLobbyGroupsVAV.Instance?.GetCurrentMod() is { } game and not PokerMode.SitNGo ? game : null);
        if (_modeListItem.FindIndex(tab => tab.mode == mode) is >= 0 and var index) _modListIndex = index;
        Refresh();
    }

    /// <summary>Shows the stored challenges under the same tab.</summary>
    public void Refresh()
    {
        Page?.Refresh();
        UpdateChallengeData();
        ModListItemEvent(_modListIndex);
    }

    public void UpdateChallengeData()
    {
        challangeList = Values.ChallengeInfov2.Unpack();
        // Built once, when there are first challenges to show. Each tab's click holds its index,
        // so the order must not change afterwards.
        if (_modeListItem is []) BuildTabs();
    }

    public void UpdateResponsedChallenges(ChallengeUpdateResponse r)
    {
        // At a table only the tasks are updated, and only if the open tab is that of the game
        // being played.
        if (Values.Scripts.Room is null) Refresh();
        else if (Values.Scripts.Room.Info?.Mode == ChosenMode) mainScrollView.UpdateTaskViaResponse(r.Updates);
    }

    public void UpdateTicketText() => Page?.UpdateTicketText();

    public void ModListItemEvent(int i)
    {
        _modListIndex = i >= 0 && i < _modeListItem.Count ? i : 0;
        foreach (var (index, tab) in _modeListItem.Index()) tab.SetSelected(index == _modListIndex);
        // With no challenges stored there are no tabs, and the rest is left as it is.
        if (_modeListItem.ElementAtOrDefault(_modListIndex) is not { } chosen) return;

        chosen.SetAlpha(1);
        selectedModeText.Text = ModeMenuItem.SetName(chosen.mode);
        modeTitle.Text = ModeLook.Name(chosen.mode);
        mainScrollView.SetScrollView(challangeList, chosen.mode);
        this.After(0, () => scroller.Reveal(chosen, 0.5));
    }

    PopupView NewHost()
    {
        if (Values.Scripts.Room is null) return new ChallengesPage(this);
        // Inside a room the view becomes the content of a side panel, so the column of tabs is
        // narrowed to fit.
        TabColumn.Width = NarrowTabs;
        var videos = new VideoChallengeItem { Height = 184, [DockPanel.DockProperty] = Dock.Bottom };
        return new SidePanel
        {
            Header = Localization.Text("Lobby/Challenges"),
            FrameWidth = SideWidth,
            KeepWhenClosed = false,
            Content = new DockPanel { VerticalSpacing = 16, Children = { videos, this } },
        };
    }

    /// <summary>The games on offer come first, the sit-and-go last of them, then those that are closed.</summary>
    void BuildTabs()
    {
        // Without a login reply the list is empty, and every game then counts as closed.
        var enabled = Values.LoginOk?.LobbyItems.Where(game => game.IsEnable).Select(game => game.Mode).ToList() ?? [];
        // The keys are 0 for an open game, 1 for an open sit-and-go and 2 for a closed game, a
        // closed sit-and-go included. Equal keys keep the order in which the games first appear
        // among the challenges.
        var modes = challangeList.Select(task => task.Mode).Where(mode => mode >= 0).Distinct()
            .OrderBy(mode => !enabled.Contains(mode) ? 2 : mode == PokerMode.SitNGo ? 1 : 0);
        foreach (var (index, mode) in modes.Index())
        {
            var tab = contentTransform.Add(new ModeMenuItem(mode, enabled.Contains(mode), isNarrow: _host is SidePanel));
            tab.Click += (_, _) => ModListItemEvent(index);
            _modeListItem.Add(tab);
        }
    }

    void Scroll()
    {
        var most = scroller.ScrollBarMaximum.Y;
        // With 400 to scroll, the upper mark shows from an offset of 20 and the lower one until
        // 399. With nothing to scroll both are hidden.
        swipeUpModeIndicator.IsVisible = most > 0 && scroller.Offset.Y >= 0.05 * most;
        swipeDownModeIndicator.IsVisible = scroller.Offset.Y < most - 1;
    }

    void ChallengesTimeLeft() => timeLeftText.Text = TimeTexts.Labelled(Values.ChallengeInfov2.TimeLeft);
}
