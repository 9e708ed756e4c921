/*
 * Shows the coin flips or the leaders that the selected tab asks for. A tab change or CatchUp runs
 * Read, which empties the rows and loads anew, while pushed games and the player's own new ones
 * come in through EventTrigger and are merged by id. SetList filters and sorts the waiting games
 * and hands them to Rows. While the pointer is over the rows, sorting and removal are put off, and
 * Tidy makes up for it afterwards. The details window is kept in _details and filled once its game
 * is decided.
 */
namespace Vell.Client;

/// <summary>The coin flip between two players: the open and the decided games, and the leaders.</summary>
public sealed partial class CoinFlipScreen : MiniGamePage
{
    const string LeaderTimer = "CoinFlipLeaderRefresher";

    CoinFlipDetails? _details;

    public CoinFlipScreen()
    {
        InitializeComponent();
        SetUp(MiniGameLook.CoinFlip, ClientActiveScreen.CoinFlip);
        Art.Show(MiniGameLook.CoinFlip.Card);
        Rows.Key = item => item is CoinFlipDto game ? game.Id : item;
        Rows.Row<CoinFlipDto, CoinFlipHolder>(
            () => new(ShowDetails), (row, game) => row.Show(game, isAmongOpen: GetListType == CoinFlipGetType.Waiting));
        // The place is the number of rows before this leader plus one: with two before it, it
        // shows 3.
        Rows.Row<CoinFlipLeader, CoinFlipLeaderHolder>((row, leader) => row.Show(leader, Rows.Items.TakeWhile(item => item != leader).Count() + 1));
        Rows.PointerExited += (_, _) => Tidy();
        Tabs.SelectionChanged += (_, _) => State();
        CreateBtn.Click += (_, _) => new CoinFlipCreator(Created).Open();
        // On leaving, Instance is cleared only if it still points here, so that a screen shown in
        // the meantime is not lost.
        this.WhileShown(() => Instance = this, () => Instance = Instance == this ? null : Instance);
        this.Every(1, CountDown, realTime: true);
        AnalyticsEvents.EventSend("MGCoinflipView");
    }

    public static CoinFlipScreen? Instance { get; private set; }
    public static CoinFlipConfig Config => Values.SettingsOrDefaults.Mini.CoinFlip;

    public CoinFlipGetType GetListType => (CoinFlipGetType)Tabs.SelectedIndex;

    public List<CoinFlipDto> CoinFlips { get; private set; } = [];

    /// <summary>
    /// A known game is replaced only by its step from open to complete; a second open copy, or
    /// anything after completion, is dropped.
    /// </summary>
    public void EventTrigger(CoinFlipInfo info)
    {
        var game = info.Data;
        // A reply and its push may come in either order.
        if (CoinFlips.Find(known => known.Id == game.Id) is { } known && (known.IsComplete || !game.IsComplete)) return;
        // Done before the tab is checked, because the window can be open over any tab.
        UpdateDetails(game);
        if (GetListType != CoinFlipGetType.Waiting || Loading.Notice.Retry.IsShown) return;

        game.IsNew = info.Type == CoinFlipPubSubType.Create;
        game.IsJoin = info.Type == CoinFlipPubSubType.Join;
        CoinFlips = CoinFlips.Exists(other => other.Id == game.Id)
            ? CoinFlips.ConvertAll(other => other.Id == game.Id ? game : other)
            : [.. CoinFlips, game];
        // During a load the game just stays in CoinFlips, where WithPushed finds it when the reply
        // comes.
        if (!Loading.IsWaiting) Loading.Show(() => SetList(CoinFlips));
    }

    /// <summary>After a lost reply. The game that it may have opened comes in sight.</summary>
    public void CatchUp() => Read(findsOwn: GetListType == CoinFlipGetType.Waiting);

    public void ShowDetails(CoinFlipDto game)
    {
        if (_details is { IsOpen: true }) return;
        _details = new(game);
        _details.Open();
    }

    /// <summary>
    /// Waiting games go by amount, largest first, then by start: 100, 500 from 10:00 and 500 from
    /// 9:30 become 500 (9:30), 500 (10:00), 100.
    /// </summary>
    internal void SetList(List<CoinFlipDto> games)
    {
        games.ForEach(UpdateDetails);
        CoinFlips = GetListType != CoinFlipGetType.Waiting || IsHeld
            ? games
            : [.. games.Where(game => !IsOver(game)).OrderByDescending(game => game.Amount).ThenBy(game => game.StartTime)];
        Rows.Show(CoinFlips);
    }

    internal void SetLeaders(CoinFlipLeaderResponse board)
    {
        Rows.Show(board.Data, keepPlace: false);
        if (board.Data.Count == 0) return;
        Refresher.Start(LeaderTimer, board.TimeLeft + 2, Loading.Reload);
    }

    protected override void State() => Read();

    void Read(bool findsOwn = false)
    {
        var type = GetListType;
        Timer.StopAndRemove(LeaderTimer);
        Refresher.Text = "";
        // Emptied before the load, so that whatever WithPushed finds here was pushed since.
        CoinFlips = [];
        Rows.Show(CoinFlips, keepPlace: false);
        if (type > CoinFlipGetType.Complete)
            Loading.Load<CoinFlipLeaderResponse>((reply, failed) => Api.CoinFlip.Leaders(type, reply, failed), SetLeaders);
        else Loading.Load<List<CoinFlipDto>>(
            (reply, failed) => Api.CoinFlip.GetAll(type == CoinFlipGetType.Complete, reply, failed), WithPushed);

        // What was pushed while the list was on its way is newer than the list.
        void WithPushed(List<CoinFlipDto> games)
        {
            // UnionBy keeps the first of two equal ids, so the pushed game wins over the loaded
            // one.
            SetList([.. CoinFlips.UnionBy(games, game => game.Id)]);
            if (findsOwn && CoinFlips.FindAll(CoinFlipDetails.IsOwn).MaxBy(game => game.StartTime) is { } own)
                Rows.ScrollTo(CoinFlips.IndexOf(own), align: 1);
        }
    }

    /// <summary>Under the mouse nothing moves, so that a press meets the game that it was meant for.</summary>
    bool IsHeld => Rows.IsPointerOver;

    /// <summary>
    /// An open game does not count as over, whatever its time; a complete one does at 0 but not yet
    /// at 1.
    /// </summary>
    static bool IsOver(CoinFlipDto game) => game is { IsComplete: true, TimeLeft: < 1 };

    void UpdateDetails(CoinFlipDto game)
    {
        if (_details is { IsOpen: true, Game.IsComplete: false } && _details.Game.Id == game.Id && game.IsComplete)
            _details.Fill(game);
    }

    void Created(CoinFlipDto game)
    {
        if (this.IsGone) return;
        EventTrigger(new() { Type = CoinFlipPubSubType.Create, Data = game });
        // The listed game is preferred to the reply, since its push may have come first and
        // already hold the result.
        ShowDetails(CoinFlips.Find(known => known.Id == game.Id) ?? game);
    }

    /// <summary>
    /// Only the tick that takes a waiting game from 1 to 0 shrinks its row, and Tidy follows once
    /// that has been seen. Under the mouse the row stays, and PointerExited calls Tidy instead.
    /// </summary>
    void CountDown()
    {
        foreach (var (index, game) in CoinFlips.Index().Where(entry => entry.Item.TimeLeft > 0))
        {
            if (--game.TimeLeft > 0 || GetListType != CoinFlipGetType.Waiting || IsHeld) continue;
            (Rows.RowOf(index) as CoinFlipHolder)?.Shrink();
            this.After(0.5, Tidy);
        }
    }

    void Tidy()
    {
        if (GetListType == CoinFlipGetType.Waiting && !Loading.IsWaiting && CoinFlips.Count > 0) Loading.Show(() => SetList(CoinFlips));
    }
}
