/*
 * Every board is asked for through GetRequest, which clears the heading and picks a loader by
 * type. The loader sets the title and sends its query through Load, and the reply fills either the
 * podium and player list or the overview list. Load then counts down the reply's TimeLeft, after
 * which the board is asked for again. A pressed overview row calls GetRequest with its own type
 * and id, and _backToOverview leads back from there using the reply already held.
 */
using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>The boards: one at a time, asked for anew whenever the server has refreshed it. Countries, seasons and rings each lead to their players.</summary>
public sealed partial class Leaderboards : PageView
{
    const string RefresherName = "LeaderboardsRefresher";
    const int PodiumPlaces = 3;
    const double PodiumSinks = 16, PodiumSinksOver = 450;

    /// <summary>
    /// The position here is the tab's index, which Show, TabOf and Choose all rely on.
    /// </summary>
    static readonly (LeadersType Type, string Picture)[] Tabs =
    [
        (LeadersType.WorldChip, "💰"), (LeadersType.PlayOff, "🏆"), (LeadersType.MonthlyChip, "📅"), (LeadersType.WorldLevel, "⭐"),
        (LeadersType.WorldVip, "💎"), (LeadersType.RingsMain, "💍"), (LeadersType.AllCountries, "🌍"), (LeadersType.AllSeasons, "📜"),
    ];

    /// <summary>Shows the overview again from which the player went on to a board.</summary>
    Action? _backToOverview;
    /// <summary>
    /// Kept from the last reply, so that a press on the sorter can order the countries again
    /// without a request.
    /// </summary>
    List<LeadersAllCountries> _countries = [];
    (string? Previous, string? Next) _playOffs;
    /// <summary>
    /// Set when a countdown ends and cleared by GetRequest. While it is set, the lists keep their
    /// scroll place as they are refilled.
    /// </summary>
    bool _isRefreshing;

    public Leaderboards()
    {
        InitializeComponent();
        foreach (var (index, (type, picture)) in Tabs.Index())
        {
            var tab = buttons.Add(new ColumnTab(new Picture { Of = picture }, 76) { Name = $"{type}" });
            tab.Label.Text = Localization.Text($"Leaderboards/Tab/{type}");
            tab.Label.FontSize = 30;
            tab.Click += (_, _) => Choose(index);
        }
        Overview.Key = line => ((OverviewLine)line).Id;
        Overview.Row<OverviewLine, OverviewItem>(() => new(line => GetRequest(line.Detail, line.Id)), (row, line) => row.Show(line));
        sorter.Changed += () => Overview.Show(sorter.Sort(_countries).Select(OverviewLine.Of), keepPlace: false);
        RingButtons.Pressed += ring => GetRequest(LeadersType.Rings, $"{ring}");
        prevButton.Click += (_, _) => GetRequest(LeadersType.PlayOff, _playOffs.Previous);
        nextButton.Click += (_, _) => GetRequest(LeadersType.PlayOff, _playOffs.Next);
        // The scroll offset is turned into a share from 0 to 1, reached in full at 450, and eased
        // into a shift of up to 16. Further scrolling moves the podium no more.
        Players.Rows.Scrolled += () => Top3.Y = -Math.Round(PodiumSinks * Ease.OutQuad.At(Math.Clamp(Players.Rows.Offset / PodiumSinksOver, 0, 1)));
    }

    public LeadersType ActiveLeadersType { get; private set; }

    public static Question<LeadersData<T>> Ask<T>(LeadersData<T> query) => (reply, failed) => Api.User.Leaders(query, reply, failed);

    /// <summary>
    /// Gives -1 for a type without a tab, such as CountryChip; Show clamps that to the first tab.
    /// </summary>
    public static int TabOf(LeadersType type) => Array.FindIndex(Tabs, tab => tab.Type == type);

    public void Show(int i = 0)
    {
        Open();
        Choose(Math.Clamp(i, 0, Tabs.Length - 1));
    }

    /// <param name="id">A country's code, a season's or play-off's id, or a ring's number.</param>
    public void GetRequest(LeadersType type, string? id = null)
    {
        ActiveLeadersType = type;
        // A board the player asks for starts at its top, unlike one that is refreshed by the
        // countdown.
        _isRefreshing = false;
        // Must come before the loaders, because they switch on the parts of the heading that this
        // hides, such as the flag or the ring buttons.
        ClearHeading();
        switch (type)
        {
            case LeadersType.WorldChip: LoadPlayers(new() { Type = type }, "Leaderboards/CoC"); break;
            case LeadersType.WorldLevel: LoadPlayers(new() { Type = type }, "Leaderboards/CoL"); break;
            case LeadersType.WorldVip: LoadPlayers(new() { Type = type }, "Leaderboards/CoV"); break;
            case LeadersType.CountryChip: LoadCountry(id ?? ""); break;
            case LeadersType.PlayOff: LoadPlayOff(id); break;
            case LeadersType.Season or LeadersType.MonthlyChip: LoadSeason(type, id); break;
            // An id that is missing or not a number leads to ring 0.
            case LeadersType.Rings: LoadRing(int.TryParse(id, out var ring) ? ring : 0); break;
            case LeadersType.AllCountries: LoadOverview<LeadersAllCountriesResult>(type, "Leaderboards/Countries", SortedCountries); break;
            case LeadersType.AllSeasons: LoadOverview<List<AllSeasons>>(type, "Leaderboards/AllSeasons", seasons => seasons.Select(OverviewLine.Of)); break;
            case LeadersType.RingsMain: LoadOverview<List<RingsMainResult>>(type, "Leaderboards/CoR", RingsFromTheTop); break;
        }
    }

    protected override void OnDismissed()
    {
        // Only a board reached from an overview goes back to it; from any other board the page is
        // dismissed as usual. Moving between rings with the buttons keeps the way back, since
        // GetRequest leaves _backToOverview alone.
        if (ActiveLeadersType is LeadersType.CountryChip or LeadersType.Season or LeadersType.Rings && _backToOverview is { } back) back();
        else base.OnDismissed();
    }

    static IEnumerable<OverviewLine> RingsFromTheTop(List<RingsMainResult> rings) =>
        rings.Where(ring => (int)ring.GroupId < RingChoice.Rings).OrderByDescending(ring => ring.GroupId).Select(OverviewLine.Of);

    void Choose(int chosen)
    {
        foreach (var (index, tab) in buttons.Children.Cast<ColumnTab>().Index()) tab.SetSelected(index == chosen);
        // Dropped before the request, or a board could lead back to the overview of a tab that was
        // left.
        _backToOverview = null;
        GetRequest(Tabs[chosen].Type);
    }

    void ClearHeading()
    {
        // Without this the countdown of the last board could still run out and trigger a refresh
        // under the new one.
        Timer.StopAndRemove(RefresherName);
        Refresher.Text = ChampionsText.Text = "";
        CountryFlag.IsVisible = sorter.IsVisible = RingButtons.IsVisible = Arrows.IsVisible = false;
        // Returning to the countries therefore shows them in the server's order, whatever was
        // chosen before.
        sorter.Forget();
    }

    void Load<T>(LeadersData<T> query, Action<LeadersData<T>> show) => Loading.Load(Ask(query), reply =>
    {
        show(reply);
        CountDown(reply.TimeLeft);
    });

    void LoadPlayers(LeadersData<List<LeaderPlayer>> query, string titleKey, Action<LeadersData<List<LeaderPlayer>>>? then = null)
    {
        ChampionsText.Text = Localization.Text(titleKey, ("Country", Translation.StyleFormat(Style.ToUpper, Use.ToCountryName(query.Flag ?? ""))));
        Load(query, reply =>
        {
            // The type of the query decides which amount and which bar LeaderLine takes from each
            // player.
            ShowPlayers(LeaderLine.Of(reply.Data, reply.CurrentUser, query.Type), isChipBoard: query.Type == LeadersType.WorldChip);
            then?.Invoke(reply);
        });
    }

    void LoadCountry(string code)
    {
        CountryFlag.IsVisible = true;
        CountryFlag.Of = code;
        LoadPlayers(new() { Type = LeadersType.CountryChip, Flag = code }, "Leaderboards/CoCo");
    }

    void LoadPlayOff(string? id) => LoadPlayers(new() { Type = LeadersType.PlayOff, Season = id }, "Leaderboards/CoP", reply =>
    {
        // Read by the arrow buttons when they are pressed. An empty id disables its arrow, and the
        // time left is shown only where there is no next play-off.
        _playOffs = (reply.PrevId, reply.NextId);
        Arrows.IsVisible = true;
        prevButton.IsEnabled = !string.IsNullOrEmpty(reply.PrevId);
        nextButton.IsEnabled = !string.IsNullOrEmpty(reply.NextId);
        seasonId.Text = reply.Season;
        PlayoffTime.IsVisible = !nextButton.IsEnabled;
        PlayoffTimeLeft.Text =
            Localization.Text("LeaguesInfo/LeagueTimeText", ("leagueTimeLeft", Use.ToReadableTime(reply.TimeLeftPlayOff, isShort: false, take: 2)));
    });

    void LoadSeason(LeadersType type, string? id) => Load<AllSeasons>(new() { Type = type, Season = id }, reply =>
    {
        var (season, isRunning) = (reply.Data ?? new(), type == LeadersType.MonthlyChip);
        ChampionsText.Text = Localization.Text(isRunning ? "Leaderboards/CoT" : "Leaderboards/CoS", ("Season", OverviewLine.NameOf(season)));
        // The running month is read as WorldChip, which takes ChipAmount, while a past season
        // takes ChipAmountSeason.
        ShowPlayers(LeaderLine.Of(season.Players, reply.CurrentUser, isRunning ? LeadersType.WorldChip : type), isChipBoard: isRunning);
    });

    void LoadRing(int ring)
    {
        ChampionsText.Text = $"{Localization.Text("Leaderboards/CoR")}: {Use.ToRingName(ring)}";
        RingButtons.IsVisible = true;
        RingButtons.Show(ring);
        // CurrentUser only tells whether the player's own row may be added; the row itself is made
        // from Values.MyInfo.
        Load<List<RingsResult>>(new() { Type = LeadersType.Rings, GroupId = (RingPointType)ring },
            reply => ShowPlayers(LeaderLine.Of(reply.Data, reply.CurrentUser is not null, (RingPointType)ring), isChipBoard: false));
    }

    void LoadOverview<T>(LeadersType type, string titleKey, Func<T, IEnumerable<OverviewLine>> lines) where T : new()
    {
        ChampionsText.Text = Localization.Text(titleKey);
        Load<T>(new() { Type = type }, reply =>
        {
            // Kept as a point in time, so that the time spent on another board counts. With 300
            // seconds left and 120 spent there, 180 remain on return; if the time has passed, the
            // countdown starts at 1.
            var due = Use.GetTime + reply.TimeLeft;
            ShowOverview(lines(reply.Data ?? new()));
            _backToOverview = () =>
            {
                ActiveLeadersType = type;
                ClearHeading();
                ChampionsText.Text = Localization.Text(titleKey);
                Loading.Show(() => ShowOverview(lines(reply.Data ?? new())));
                // Needs its own refresh, because the last load was that of the players' board and
                // not of this overview.
                CountDown(Math.Max(1, due - Use.GetTime), refresh: () => GetRequest(type));
            };
        });
    }

    IEnumerable<OverviewLine> SortedCountries(LeadersAllCountriesResult result)
    {
        // Shown here because ClearHeading has hidden it. This runs on the first reply and again on
        // each way back.
        sorter.IsVisible = true;
        return sorter.Sort(_countries = result.Countries).Select(OverviewLine.Of);
    }

    void ShowOverview(IEnumerable<OverviewLine> lines)
    {
        PlayerBoard.IsVisible = false;
        OverviewBoard.IsVisible = true;
        Overview.Show(lines, keepPlace: _isRefreshing);
        if (Overview.Items.Count == 0) Loading.ShowEmpty();
    }

    /// <summary>On a board of chips the best three are only on the podium, and the own row rides.</summary>
    internal void ShowPlayers(List<LeaderLine> lines, bool isChipBoard)
    {
        PlayerBoard.IsVisible = true;
        OverviewBoard.IsVisible = false;
        Top3.Show(lines);
        // The podium gets the full list, while the list below a chip board starts at rank 4. A
        // player in the best three thus has no row there, and none rides.
        Players.SetContent(isChipBoard ? lines.FindAll(line => line.Rank > PodiumPlaces) : lines, ownRowRides: isChipBoard, keepPlace: _isRefreshing);
        // Judged by the full list: a chip board of three players leaves no rows below the podium
        // but is not empty.
        if (lines is []) Loading.ShowEmpty();
    }

    void CountDown(long seconds, Action? refresh = null) => Refresher.Start(RefresherName, seconds, () =>
    {
        _isRefreshing = true;
        (refresh ?? Loading.Reload)();
    });
}
