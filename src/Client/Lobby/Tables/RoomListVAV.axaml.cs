namespace Vell.Client;

/// <summary>The open tables of a game at one stake level; for <c>Any</c> and <c>Elite</c> those of all games.</summary>
public sealed partial class RoomListVAV : TableChooser
{
    PokerMode _activeMode;
    bool? _isPlaying;
    /// <summary>None until the server has answered.</summary>
    List<RoomItemInfo>? _tables;
    /// <summary>Counts the openings, so that an answer to an earlier one is known.</summary>
    int _visit;

    public RoomListVAV()
    {
        InitializeComponent();
        Rows.Row<RoomItemInfo, RoomListMarker>((row, marker) => row.Write(marker.Mode), when: item => item.isRoomListMarker)
            .Row<RoomItemInfo, RoomListItem>((row, table) => row.Write(table));
        Rows.Key = item => item is RoomItemInfo { isRoomListMarker: false } table ? table.RoomId : ((RoomItemInfo)item).Mode;
        Bar.BackAsked += Hide;
        Bar.ChipsAsked += ShowChipStore;
        Poster.Change.Click += (_, _) => OpenModeMenu(_activeMode, PokerMode.Any, PokerMode.Elite);
        Stakes.Changed += () => RefreshList(keepPlace: false);
        HideEmpty.IsCheckedChanged += (_, _) => RefreshList(keepPlace: false);
        HideFull.IsCheckedChanged += (_, _) => RefreshList(keepPlace: false);
        Reload.Click += (_, _) => Fetch();
        Retry.Click += (_, _) => Fetch();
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
        Begin(type, isPlaying);
        Fetch();
    }

    public void Hide() => Dismiss();

    public override void SelectMode(PokerMode mode)
    {
        if (mode == PokerMode.Any) Show(mode, isPlaying: true);
        else if (mode == PokerMode.Elite || OpenGame(mode) is not null) Show(mode);
    }

    public void CreateRoom()
    {
        MakeWayForTable();
        Viewers.HyperCreator.Show(_activeMode == PokerMode.Elite ? PokerMode.Holdem : _activeMode, isHyperCreator: true);
    }

    /// <summary>Opens the screen for a game, as yet without tables.</summary>
    internal void Begin(PokerMode type, bool? isPlaying = null)
    {
        (_activeMode, _isPlaying, _tables) = (type, isPlaying, null);
        _visit++;
        Stakes.Show(OpenGame(type), StartLevel(type));
        (Stakes.IsVisible, Totals.IsVisible) = (!ShowsAllGames, false);
        Rows.Show(Array.Empty<RoomItemInfo>(), keepPlace: false);
        Cover();
        Poster.Show(type);
    }

    /// <summary>A second answer for the same game leaves the list where the player is reading.</summary>
    internal void SetItems(List<RoomItemInfo> tables)
    {
        var isUpdate = _tables is not null;
        (_tables, Waiting.IsVisible, Totals.IsVisible) = (tables, false, true);
        RefreshList(keepPlace: isUpdate);
    }

    protected override void ShowChips()
    {
        Bar.Chips = Values.MyInfo.Chip;
        Rows.Refresh();
    }

    protected override void OnDismissed()
    {
        AnalyticsEvents.EventSend("Tablelist_close_click");
        base.OnDismissed();
    }

    /// <summary>The stakes that the player chose in the lobby, or plays for now.</summary>
    static int StartLevel(PokerMode mode) =>
        Values.Scripts.Lobby?.modernLobbyGroupsVAV.SelectedIndex
        ?? OpenGame(mode)?.Stakes.FindIndex(level => level.GroupId == Values.Scripts.Room?.Info?.GroupId) ?? 0;

    void Fetch()
    {
        var visit = _visit;
        (Waiting.IsVisible, NoRoomsFound.IsVisible) = (true, false);
        Connection.GetRoomList(_activeMode, _isPlaying, tables => IfStillAsked(() => SetItems(tables)), () => IfStillAsked(ShowFailure));

        void IfStillAsked(Action answer)
        {
            if (visit == _visit && !this.IsGone) answer();
        }
    }

    void RefreshList(bool keepPlace)
    {
        if (_tables is null) return;
        var filter = new TableFilter(HideEmpty.IsChecked == true, HideFull.IsChecked == true);
        var rows = ShowsAllGames ? filter.ByGame(_tables) : filter.AtStake(_tables, Stakes.Level);
        Rows.Show(rows, keepPlace);
        if (!keepPlace) Rows.FadeIn().From(0.2);
        Count(TableCount, "listedTables", rows.Count(row => !row.isRoomListMarker));
        Count(PlayerCount, "listedPlayers", rows.Sum(row => row.SitsFilled));
        if (rows.Count == 0) Explain("🔍", "RoomList/Empty", "RoomList/EmptyAdvice", canRetry: false);
        else NoRoomsFound.IsVisible = false;

        static void Count(LocalizedText text, string token, int count)
        {
            Localization.SetToken(token, count.ToGrouped());
            text.UpdateLocalization();
        }
    }

    void ShowFailure()
    {
        Waiting.IsVisible = false;
        if (Rows.Items.Count > 0) Toast.Tell("📡", "RoomList/Failed");
        else Explain("📡", "RoomList/Failed", "RoomList/FailedAdvice", canRetry: true);
    }

    void Explain(string picture, string verdictKey, string adviceKey, bool canRetry)
    {
        (Reason.Of, Verdict.TranslationName, Advice.TranslationName, Retry.IsVisible) = (picture, verdictKey, adviceKey, canRetry);
        NoRoomsFound.FadeIn();
    }
}
