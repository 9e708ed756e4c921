/*
 * Shows one round from the store and lets the player step through rounds and streets. Log holds
 * the round on view, and nearly every change ends in ShowStep, which redraws the whole panel from
 * it. The static store methods reach the open panel through Follow when a round is added, and
 * through ShowStep when the newest round gets a new record. Turn timers run on the rows and are
 * stopped by TurnKill whenever the round changes.
 */
namespace Vell.Client;

/// <summary>The hand history: one stored round at a time with a row for each seat, and beside it, when asked for, the check of its shuffle.</summary>
public partial class DealerChat : SidePanel
{
    const double RoundWidth = 880;

    Action? _back;

    public DealerChat()
    {
        InitializeComponent();
        Rows = [.. Enumerable.Range(0, TablePlaces.MostSeats).Select(sitNo => new LogRow(sitNo))];
        PrevButton.Click += (_, _) => SelectLog(-1);
        NextButton.Click += (_, _) => SelectLog(1);
        Streets.SelectionChanged += (_, _) =>
        {
            // ShowStep sets SelectedIndex itself, which raises this event again; the comparison
            // stops that loop. Going from street 1 to 3 passes 2.
            if (Log is not null && Streets.SelectedIndex != Log.SelectedStep) SelectStep(Streets.SelectedIndex - Log.SelectedStep);
        };
        OpenSeedControllerBtn.Click += (_, _) => ShowSeeds(!SeedsPlace.IsVisible);
        this.WhileShown(() => Localization.OnLocalizationChanged += ShowStep, () => Localization.OnLocalizationChanged -= ShowStep);
    }

    /// <summary>The round that is shown. It stays so when the store drops it.</summary>
    public GameLogDto? Log { get; private set; }

    /// <summary>By seat number.</summary>
    internal IReadOnlyList<LogRow> Rows { get; }

    /// <summary>
    /// Made at first use and then kept as the child of SeedsPlace.
    /// </summary>
    internal SeedView SeedsController => (SeedView)(SeedsPlace.Child ??= new SeedView());

    /// <summary>Opens on the newest round.</summary>
    public new void Show() => Show(back: null);

    /// <param name="back">Leads back to where the player came from, when the player closes it.</param>
    public void Show(Action? back)
    {
        _back = back;
        // Set before ShowSeeds, which already draws the round.
        Log = Last;
        ShowSeeds(false);
        TurnKill();
        base.Show();
        AnalyticsEvents.EventSend("HandHistoryClick");
    }

    /// <summary>
    /// The rows exist since the constructor, so ShowStep can fill them before they are in the tree.
    /// </summary>
    protected override void OnCreated() => this.InPortions(Rows.Select<LogRow, Action>(row => () => Seats.Children.Add(row)));

    protected override void OnDismissed()
    {
        base.OnDismissed();
        _back?.Invoke();
    }

    public void SelectLog(int by)
    {
        if (Log is null) return;
        // The ends hold: at index 24 of 25, a step forward stays at 24. A round that the store has
        // dropped has index -1, so either direction leads to the oldest one kept.
        Log = Logs[Math.Clamp(Logs.IndexOf(Log) + by, 0, Logs.Count - 1)];
        TurnKill();
        ShowStep();
    }

    public void SelectStep(int by)
    {
        // The step is stored in the round, so each round comes back on the street where it was
        // left.
        Log?.SelectedStep = Math.Clamp(Log.SelectedStep + by, 0, LogRecorder.Showdown);
        ShowStep();
    }

    public void ShowSeeds(bool show)
    {
        SeedsPlace.IsVisible = show;
        ShowStep();
    }

    /// <summary>Moves on with the table, unless the player looks at an older round or is checking this one.</summary>
    void Follow(GameLogDto? before, GameLogDto added)
    {
        // The same id means a newer record of the round on view. Before the first round both Log
        // and before are null, so that round is shown too.
        if (Log?.Id == added.Id || Log == before && !SeedsPlace.IsVisible)
        {
            Log = added;
            TurnKill();
        }
        // Needed even if the round stays, because its place, the count and the arrows may have
        // changed.
        ShowStep();
    }

    void TurnKill()
    {
        foreach (var row in Rows) row.StopTurn();
    }

    void ShowStep()
    {
        // Comes before the width is worked out, which depends on whether the seeds are visible.
        if (Log?.Type == PokerMode.BlackJack) SeedsPlace.IsVisible = false;
        FrameWidth = RoundWidth + (SeedsPlace.IsVisible ? SeedsPlace.Width + SeedsPlace.Margin.Left : 0);
        (Empty.IsVisible, Round.IsVisible) = (Log is null, Log is not null);
        if (Log is not { } log) return;

        var (place, check) = (Logs.IndexOf(log), new FairCheck(log));
        // A dropped round has place -1 and reads 0 / 25, with only the way forward open.
        RoundIndex.Text = $"{place + 1} / {Logs.Count}";
        (PrevButton.IsEnabled, NextButton.IsEnabled) = (place > 0, place < Logs.Count - 1);
        Game.Text = ModeLook.Name(log.Type);
        LogId.Show(log.Id);
        (Streets.IsVisible, Streets.SelectedIndex) = (!log.Type.IsDealerTable(), log.SelectedStep);
        Head.Show(log);
        foreach (var row in Rows) row.Show(log, showsSeed: SeedsPlace.IsVisible && check.IsRevealed);
        ShowVerdict(check);
        if (SeedsPlace.IsVisible) SeedsController.Fill(log, check);
    }

    void ShowVerdict(FairCheck check)
    {
        var key = OpenSeedControllerBtn;
        // Stays enabled while the seeds are open, or they could not be closed with it on a round
        // that offers no check.
        key.IsEnabled = check.IsOffered || SeedsPlace.IsVisible;
        ToolTip.SetTip(key, key.IsEnabled || Log!.Type.IsDealerTable() ? null : Localization.Text("History/Reason/Closed"));
        key.Classes.Set("go", check.Verdict == FairVerdict.Fair);
        key.Classes.Set("danger", check.Verdict == FairVerdict.Failed);
        SeedBtnCheckmark.Of = check.Verdict == FairVerdict.Failed ? "warning" : "shield-check";
        // Only a final verdict has its own words; a closed, waiting or merely revealed round shows
        // the general invitation to verify.
        Verdict.Text = Localization.Text(check.Verdict is FairVerdict.Fair or FairVerdict.Failed ? $"History/Verdict/{check.Verdict}" : "History/Verify");
    }
}
