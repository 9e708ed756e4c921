namespace Vell.Client;

/// <summary>The open tables of a game at one stake level; for <c>Any</c> and <c>Elite</c> those of all games.</summary>
public sealed partial class RoomListVAV : PageView
{
    PokerMode _activeMode;
    /// <summary>None until the server has answered.</summary>
    List<RoomItemInfo>? _tables;
    /// <summary>What the heading leaves to the rows: their upper edge and width.</summary>
    (double Edge, double Width) _free;

    public RoomListVAV()
    {
        InitializeComponent();
        Rows.Row<RoomItemInfo, RoomListMarker>((row, marker) => row.Write(marker.Mode), when: item => item.isRoomListMarker)
            .Row<RoomItemInfo, RoomListItem>((row, table) => row.Write(table));
        Rows.Key = item => item is RoomItemInfo { isRoomListMarker: false } table ? table.RoomId : ((RoomItemInfo)item).Mode;
        this.WhileShown(() => Rows.LayoutUpdated += KeepHeading, () => Rows.LayoutUpdated -= KeepHeading);
        Purse.Follow(this, Rows.Refresh);
        Poster.Change.Click += (_, _) => Ask(OpenGames.Menu(_activeMode, SelectMode, PokerMode.Any, PokerMode.Elite));
        Stakes.Changed += () => RefreshList(keepPlace: false);
        HideEmpty.IsCheckedChanged += (_, _) => RefreshList(keepPlace: false);
        HideFull.IsCheckedChanged += (_, _) => RefreshList(keepPlace: false);
        Reload.Click += (_, _) => Loading.Reload();
        Create.Click += (_, _) => CreateRoom();
    }

    bool ShowsAllGames => _activeMode is PokerMode.Any or PokerMode.Elite;

    /// <summary>At a table no loader hides the list while the player moves to another.</summary>
    public static void MakeWayForTable()
    {
        if (Values.Scripts.Room is not null && !Viewers.IsNull(ViewerType.RoomList)) Viewers.RoomList.Hide();
    }

    public void Show(PokerMode type, bool? isPlaying = null)
    {
        Begin(type);
        Loading.Load<List<RoomItemInfo>>((reply, failed) => Connection.GetRoomList(type, isPlaying, reply, failed), SetItems);
    }

    public void Hide() => Dismiss();

    public void SelectMode(PokerMode mode)
    {
        if (mode == PokerMode.Any) Show(mode, isPlaying: true);
        else if (mode == PokerMode.Elite || OpenGames.Find(mode) is not null) Show(mode);
    }

    public void CreateRoom()
    {
        MakeWayForTable();
        Viewers.HyperCreator.Show(_activeMode == PokerMode.Elite ? PokerMode.Holdem : _activeMode, isHyperCreator: true);
    }

    /// <summary>Opens the screen for a game, as yet without tables.</summary>
    internal void Begin(PokerMode type)
    {
        _activeMode = type;
        _tables = null;
        Loading.Clear();
        Stakes.Show(OpenGames.Find(type), StartLevel(type));
        (Stakes.IsVisible, Totals.IsVisible) = (!ShowsAllGames, false);
        Rows.Show(Array.Empty<RoomItemInfo>(), keepPlace: false);
        Open();
        Poster.Show(type);
    }

    /// <summary>A second answer for the same game leaves the list where the player is reading.</summary>
    internal void SetItems(List<RoomItemInfo> tables)
    {
        var isUpdate = _tables is not null;
        _tables = tables;
        Totals.IsVisible = true;
        RefreshList(keepPlace: isUpdate);
    }

    protected override void OnDismissed()
    {
        AnalyticsEvents.EventSend("Tablelist_close_click");
        base.OnDismissed();
    }

    /// <summary>The stakes that the player chose in the lobby, or plays for now.</summary>
    static int StartLevel(PokerMode mode) =>
        Values.Scripts.Lobby?.modernLobbyGroupsVAV.SelectedIndex
        ?? OpenGames.Find(mode)?.Stakes.FindIndex(level => level.GroupId == Values.Scripts.Room?.Info?.GroupId) ?? 0;

    /// <summary>Where the player can sit down: the dearest tables stand first in each game.</summary>
    static int FirstOpen(List<RoomItemInfo> rows) => Math.Max(0, rows.FindIndex(table =>
        table is { isRoomListMarker: false, AccessType: RoomAccessType.Public } && table.SitsFilled < table.MaxPlayers && table.MinBuy <= Purse.Chips));

    void RefreshList(bool keepPlace)
    {
        if (_tables is null) return;
        var filter = new TableFilter(HideEmpty.IsChecked == true, HideFull.IsChecked == true);
        var rows = ShowsAllGames ? filter.ByGame(_tables) : filter.AtStake(_tables, Stakes.Level);
        Loading.Show(() => Rows.Show(rows, keepPlace));
        if (!keepPlace && ShowsAllGames) ScrollUnderHeading(FirstOpen(rows));
        if (!keepPlace && rows.Count > 0) Rows.FadeIn().From(0.2);
        TableCount.With(("listedTables", rows.Count(row => !row.isRoomListMarker).ToGrouped()));
        PlayerCount.With(("listedPlayers", rows.Sum(row => row.SitsFilled).ToGrouped()));
    }

    void ScrollUnderHeading(int row)
    {
        UpdateLayout();
        Rows.ScrollTo(row, row > 0 ? Heading.Height / (Rows.Bounds.Height - RoomListItem.shortHeight) : 0);
    }

    /// <summary>The heading of the rows in sight stays at the top, until the next one pushes it out.</summary>
    void KeepHeading(object? sender, EventArgs layout)
    {
        Heading.IsVisible = ShowsAllGames && Rows.Items.Count > 0;
        var next = Rows.Rows.OfType<RoomListMarker>().Select(marker => marker.Bounds.Top).FirstOrDefault(top => top > 0, Heading.Height);
        var (edge, width) = (Heading.IsVisible ? Math.Min(next, Heading.Height) : 0, Rows.Rows.FirstOrDefault()?.Bounds.Width ?? 0);
        if (Heading.IsVisible) Heading.Write(((RoomItemInfo)Rows.Items[Rows.FirstIndex]).Mode);
        (Heading.Width, Heading.Y) = (width, Heading.Height - edge);
        if ((edge, width) == _free) return;
        _free = (edge, width);
        // Beside the rows the scroll bar keeps its whole length.
        Rows.Clip = new GeometryGroup
        {
            Children =
            {
                new RectangleGeometry(new(0, edge, width, Rows.Bounds.Height)),
                new RectangleGeometry(new(width, 0, Rows.Bounds.Width, Rows.Bounds.Height)),
            },
        };
    }
}
