namespace Vell.Client;

/// <summary>
/// The round that all dealer games share: bets, decisions and the payout. A game is its <see cref="DealerGame"/> and what it overrides.
/// Chips move only when the server has said so.
/// </summary>
public partial class DealerTableController : IDealerTableController
{
    readonly List<(int SitNo, Job Job)> _waiting = [];
    readonly MultiplierDial? _dial;

    /// <summary>It makes way for the cards; a felt with fields has none.</summary>
    readonly FeltPrint? _print;

    public DealerTableController(Room room, DealerGame game)
    {
        (Room, Game, IBets) = (room, game, LastBets.GetValueOrDefault(room.Info!.Mode) ?? new long[game.BetEntries]);
        Felt = room.DealerLayer.Add(new BetSpots(game.Spots, SendBet));
        Layer = room.DealerLayer.Add(new Anchored());
        Bets = room.DealerLayer.Add(new BetController(this));
        Panel = room.DealerKeys.Add(new BettingPanel(this));
        Panel.WhileShown(() => Localization.OnLocalizationChanged += Refresh, () => Localization.OnLocalizationChanged -= Refresh);
        if (game.HasMultiplierDial) _dial = Layer.Add(new MultiplierDial(), TablePlaces.BesideTray);
        if (game.Spots[0].Field is not null) return;
        if (room.Facts is { HasSideCard: false, BoardSize: > 0 }) _print = Layer.Add(new FeltPrint(), new Point(0, 126));
        Felt.Add(new FeltRule(room.Info!.Mode));
    }

    public Room Room { get; }
    public DealerGame Game { get; }
    public BetController Bets { get; }
    public BettingPanel Panel { get; }
    public BetSpots Felt { get; }

    /// <summary>For what a game lays on the felt itself, between the spots and the chips.</summary>
    public Anchored Layer { get; }

    public int Multiplier { get; private set; } = 1;

    public virtual void Show(TableState state)
    {
        Felt.Lay(Room.Info!.MaxPlayers, SpotPlace);
        Panel.ShowAmounts(Room.Info.SmallBlind);
        _print?.Show(Room.Info.Mode);
        _print?.IsVisible = !state.Sits.Any(sit => sit.Bet.Any(chips => chips > 0));
        foreach (var sit in state.Sits)
        {
            foreach (var (spot, chips) in sit.Bet.Index()) Bet(chips, sit.SitNo, spot, isAnim: false);
        }
        PayMultiplier(state.Multipliers ?? new(), animate: false);
        if (state.TurnTimeLeft > 0 && Game.ResumesWindow) BetStart((int)(Room.Info.TurnTimeOut - state.TurnFillAmount), state.Step);
        if (HasBets && state.TurnTimeLeft == 0) Room.EndWaitForNextRound();
        Refresh();
    }

    public virtual void Bet(TrioBetInfo bet)
    {
        Book(bet.SitNo, bet.SitInChip, bet.ChipAmount);
        if (IsOwn(bet.SitNo)) _unanswered?.Cancel();
        foreach (var (spot, chips) in bet.Bet.Index()) Bet(chips, bet.SitNo, spot);
        if (IsOwn(bet.SitNo) && IsAutoAnte && IsOpening && !_isReady) Ready();
        DealerChat.Set(Game.BetLog, bet);
    }

    /// <summary>Puts chips of a seat on a spot.</summary>
    public virtual void Bet(long chip, int sitNo, int betIndex, bool isAnim = true)
    {
        if (chip <= 0 || betIndex >= Game.Spots.Length) return;
        Bets.Place(sitNo, betIndex, chip, isAnim);
        if (isAnim && !Game.IsQuiet) Room.PlaySound(Audio._audio.tipSent);
        if (IsOwn(sitNo)) Refresh();
    }

    public virtual void Choice(TrioBetInfo choice)
    {
        Decided(choice);
        if (choice.Bet is [> 0 and var chips, ..]) Bet(chips, choice.SitNo, Game.ChoiceSpot);
        else Pass(choice);
        choice.LogT = Game.ChoiceLog;
        DealerChat.Set(LogSetType.TrioChoice, choice);
    }

    public virtual void Winners(List<TrioBetInfo> winners) => Settle(winners, [.. Game.Spots.Select((_, spot) => (spot, spot))]);

    public virtual void TableCard(TableCardInfo info) { }

    public void IReady(int sitNo) => Room.Sits[sitNo].ShowReady(!IsOwn(sitNo));

    public void PayMultiplier(PayMultipliers multipliers, bool animate)
    {
        Multiplier = multipliers.Multiplier;
        foreach (var sit in Room.Sits)
        {
            if (!multipliers.Sits.Contains(sit.SitNo)) sit.ToggleMultiplier(1);
            else if (animate && _dial is not null) After(sit.SitNo, MultiplierDial.RaisedAfter, () => sit.ToggleMultiplier(Multiplier));
            else sit.ToggleMultiplier(Multiplier);
        }
        if (!Viewers.IsNull(ViewerType.Paytable)) Viewers.PayTable.SetMultiplier(Multiplier);
        _dial?.SetMultiplier(Multiplier, animate);
    }

    public void ShowPayTable() => Viewers.PayTable.Show(Room.Info!.Mode, Multiplier);

    /// <param name="delay">In tenths of a second.</param>
    public void Fold(int sitNo, int betIndex, int delay = 0) => After(sitNo, delay * PayoutTimeline.Beat, () => Bets.Fold(sitNo, betIndex));

    public virtual void SetBetsPosition()
    {
        Bets.SetBetsPosition();
        Refresh();
    }

    public virtual void SitOut(int sitNo)
    {
        TrioWinnerStop(sitNo);
        for (var spot = 0; spot < Game.Spots.Length; spot++) Fold(sitNo, spot, spot + 1);
    }

    public virtual void Clear(bool isAll)
    {
        CloseWindow();
        foreach (var sit in Room.Sits) TrioWinnerStop(sit.SitNo);
        Bets.Hide();
        _print?.FadeIn();
        foreach (var key in Felt.Keys) key.HasWon = null;
        if (!isAll) return;
        _dial?.UltimateAnnounce(false);
        if (!Viewers.IsNull(ViewerType.Paytable)) Viewers.PayTable.Hide();
    }

    /// <summary>Where a spot of a screen slot lies, and how large.</summary>
    public virtual (Point Place, double Scale) SpotPlace(int slot, int spot)
    {
        var (place, front) = (TablePlaces.Spot(Game.Places, slot, Room.Info!.MaxPlayers, spot), Room.Info.MaxPlayers / 2);
        if (Game.Spots[spot].Field is null) return (place, slot == front ? Game.RingScale.Front : Game.RingScale.Side);

        // On a field the other seats share one point, and make a heap round it.
        var (sin, cos) = Math.SinCos(Math.Tau * slot / (2 * front + 1));
        return slot == front ? (place, 0.95) : (place + new Point(16 * sin, 14 * cos), TrioBet.HeapScale);
    }

    /// <summary>Where further chips of a seat lie that do not join its first ones; none where they do.</summary>
    public virtual Point? StrayPlace(int sitNo, int spot) => null;

    /// <summary>Where nobody is dealt cards of his own, a bet puts the viewer into the round.</summary>
    protected void PlayWithSharedCards()
    {
        if (HasBets) Room.EndWaitForNextRound();
    }

    protected bool IsOwn(int sitNo) => sitNo == Room.CurrentUserSitNo;

    /// <summary>The viewer's chips on a spot.</summary>
    protected long Stake(int spot) => Bets.First(Room.CurrentUserSitNo, spot)?.Amount ?? 0;

    /// <param name="balance">A server may leave it out here, and tell it at the end of the round.</param>
    /// <param name="show">Else the seat's plate is left to the payout, where a server may leave out the chips of those who have lost.</param>
    protected void Book(int sitNo, long sitChips, long balance, bool show = true)
    {
        if (show || sitChips > 0) Room.BookSeat(sitNo, sitChips);
        if (show) Room.Sits[sitNo].SetSitChip(sitChips);
        if (balance > 0 && !IsOwn(sitNo) && Room.Sits[sitNo].Player is { } player) Room.Players.UpdateChips(player.Id, balance);
    }

    /// <summary>Books a seat's decision, which the server may also have made for the viewer.</summary>
    protected void Decided(TrioBetInfo choice)
    {
        Book(choice.SitNo, choice.SitInChip, choice.ChipAmount);
        if (IsOwn(choice.SitNo)) Answered();
    }

    protected void Pass(TrioBetInfo choice)
    {
        // Where there is a single decision, a server need not name its step.
        if (Game.LastStep == 1 || choice.Step == Game.FoldStep) GiveUp(choice.SitNo);
        else Room.Sits[choice.SitNo].SetAction(new() { Action = ActionType.Check, SitInChip = choice.SitInChip });
    }

    void GiveUp(int sitNo)
    {
        foreach (var (spot, delay) in Game.ChoiceFolds) Fold(sitNo, spot, delay);
        Room.Sits[sitNo].ShowFolded();
        if (IsOwn(sitNo)) Room.CurrentUserFold();
        else Room.Sits[sitNo].Fold();
    }

    protected void Settle(List<TrioBetInfo> results, params (int Entry, int Spot)[] settled) => Settle(results, Game.WinnersLog, settled);

    protected void Settle(List<TrioBetInfo> results, LogSetType loggedAs, params (int Entry, int Spot)[] settled)
    {
        foreach (var result in results) Book(result.SitNo, result.SitInChip, result.ChipAmount, show: false);
        foreach (var step in PayoutTimeline.Of(results, Game, settled)) After(step.SitNo, step.At, () => Play(step));
        DealerChat.Set(loggedAs, results);
    }

    /// <summary>A step that is dropped when the seat is left or the round is cleared.</summary>
    protected void After(int sitNo, double seconds, Action step) => _waiting.Add((sitNo, Layer.After(seconds, step)));

    void TrioWinnerStop(int sitNo)
    {
        foreach (var (_, job) in _waiting.Where(each => each.SitNo == sitNo)) job.Cancel();
        _waiting.RemoveAll(each => !each.Job.IsActive);
    }

    void Play(PayoutStep step)
    {
        var (_, move, sitNo, spot, chips) = step;
        switch (move)
        {
            case PayoutMove.Fold: Bets.Fold(sitNo, spot); break;
            case PayoutMove.Pay: Bets.Pay(sitNo, spot, chips); break;
            case PayoutMove.Collect: Bets.Collect(sitNo, spot); break;
            case PayoutMove.Winner: Room.Sits[sitNo].Winner(chips); break;
            case PayoutMove.Increment: Room.Sits[sitNo].IncrementSitChip(chips, isSetChip: false); break;
        }
    }
}
