namespace Vell.Client;

/// <summary>The league: the player's way up the ladder, the week's play-off, and what each league brings. A tab is built when it is first chosen.</summary>
public sealed partial class BigLeagueVAV : PageView
{
    const int ProgressPlace = 0, PlayOffPlace = 1;

    readonly Control?[] _panels = new Control?[3];

    public BigLeagueVAV()
    {
        InitializeComponent();
        Tabs.SelectionChanged += (_, _) =>
        {
            if (IsOpen) ChangeTab(Tabs.SelectedIndex);
        };
    }

    public void Show(bool playOff = false)
    {
        RoomPanelOrganizer.HideRoomPanel();
        ChangeTab(playOff ? PlayOffPlace : ProgressPlace);
        Open();
    }

    public void ChangeTab(int tabId)
    {
        if (tabId < 0 || tabId >= _panels.Length) return;
        _panels[tabId] ??= Panels.Add<Control>(tabId switch
        {
            ProgressPlace => new LeagueProgress { PlayOffAsked = () => ChangeTab(PlayOffPlace) },
            PlayOffPlace => new PlayOffScreen(),
            _ => new BenefitVAV(),
        });
        foreach (var (place, panel) in _panels.Index()) panel?.IsVisible = place == tabId;
        Tabs.SelectedIndex = tabId;
    }
}
