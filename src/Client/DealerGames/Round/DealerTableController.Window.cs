namespace Vell.Client;

// The viewer's part in a betting window. What can be pressed follows from the state alone, in Refresh.
public partial class DealerTableController
{
    const int Closed = -1;

    bool _isReady, _hasSent, _autoAnteFired;
    SilentRefusal? _unanswered;

    public bool IsAutoAnte { get; private set; }

    /// <summary>The viewer's last opening bets at this game, in small blinds, whichever table they were made at.</summary>
    public long[] IBets { get; private set; }

    /// <summary>The viewer's opening bets of this round, in small blinds.</summary>
    public long[] IBetsForDouble => [.. IBets.Select((_, spot) => IsRepeated(spot) ? Stake(spot) / Math.Max(1, Room.Info!.SmallBlind) : 0)];

    /// <summary>What "again" takes from the seat, in chips. Matched bets that it leaves to the server are as high as the ante.</summary>
    public long AgainPrice =>
        Room.Info!.SmallBlind * (IBets.Sum() + (Game.RepeatsMatched ? 0 : IBets[0] * Game.Spots.Count(spot => spot.Kind == SpotKind.Matched)));

    public bool IsOpening => Step == 0;
    public int SecondsToDecide => Step > 0 && Panel.AsksViewer ? Panel.Countdown.Seconds : 0;

    /// <summary>Of the window that is open.</summary>
    protected int Step { get; private set; } = Closed;

    protected virtual bool MayBet => Room.CurrentUserIsSit;

    /// <summary>Whether this round's bets are the ones that "again" is to repeat.</summary>
    protected virtual bool IsWorthRepeating => HasBets;

    protected bool HasBets => IBetsForDouble.Any(count => count > 0);

    static Dictionary<PokerMode, long[]> LastBets => AccountState.Of<Dictionary<PokerMode, long[]>>();

    bool HasMainBet => Game.Spots.Index().Any(spot => spot.Item.Kind == SpotKind.Main && Stake(spot.Index) > 0);

    public virtual void BetStart(int timeLeft, int step)
    {
        if (step >= 0 && step <= Game.LastStep) OpenWindow(timeLeft, step);
    }

    public virtual void BetStop()
    {
        if (IsOpening && IsWorthRepeating) IBets = LastBets[Room.Info!.Mode] = IBetsForDouble;
        if (Bets.InUse.Any()) _print?.FadeOut();
        CloseWindow();
    }

    public virtual void SendBet(int spot)
    {
        IsAutoAnte = false;
        Send([.. Enumerable.Range(0, Game.PressEntries ?? IBets.Length).Select(each => each == spot ? Panel.BetCount : 0)]);
    }

    public void SendIBet() => Send(IBets);

    public void BetDouble() => Send(IBetsForDouble);

    public void Ready()
    {
        Answered();
        Connection.Ready();
    }

    public virtual void Choice(int value)
    {
        Answered();
        Connection.Choice(value);
    }

    public void AutoAnteToggle()
    {
        (IsAutoAnte, _autoAnteFired) = (!IsAutoAnte, false);
        if (IsAutoAnte) Panel.SpinAutoAnte(turns: 1, seconds: 0.5);
        Refresh();
    }

    /// <summary>The keys of a decision step, for a viewer whose ante is on the table and who has not yet answered.</summary>
    protected virtual IEnumerable<Decision> Decisions(int step, long ante) =>
        Stake(Game.ChoiceSpot) > 0 ? [] : Offers(step, ante, Game.Spots[Game.ChoiceSpot].NameKey!, Choices.Bets(Room.Info!.Mode, step));

    /// <summary>Fold or check, and a bet of each of these multiples of the ante.</summary>
    protected IEnumerable<Decision> Offers(int step, long ante, string nameKey, int[] factors) =>
    [
        step == Game.FoldStep ? Decision.Fold : Decision.Check,
        .. factors.Select(factor => new Decision(Localization.Text(nameKey) + (factors.Length > 1 ? $" x{factor}" : ""), factor, Amount: factor * ante)
        {
            IsAllowed = Room.CurrentUserSitChip >= factor * ante,
        }),
    ];

    /// <summary>Whether a spot pulses while the viewer bets: first the main bets, then the side bets that are still empty.</summary>
    protected virtual bool Invites(int spot) => Game.Spots[spot].Kind == SpotKind.Main ? !HasMainBet : Stake(spot) == 0;

    /// <summary>Whether a spot can be pressed while the viewer bets.</summary>
    protected virtual bool Takes(int spot) => Game.Spots[spot].Kind == SpotKind.Main || Game.Spots[spot].Kind == SpotKind.Side && HasMainBet;

    protected void OpenWindow(int timeLeft, int step)
    {
        (Step, _isReady, _hasSent) = (step, false, false);
        var need = Room.Info!.SmallBlind * (IBets.Sum() + Game.AutoAnteReserve * IBets[0]);
        _autoAnteFired = IsOpening && IsAutoAnte && MayBet && !HasBets && need > 0 && Room.CurrentUserSitChip >= need;
        Panel.Countdown.Run(timeLeft, Room.Info.TurnTimeOut, IsOpening ? Game.CountdownPlace : null);
        if (_autoAnteFired)
        {
            SendIBet();
            Panel.SpinAutoAnte(turns: 2, seconds: 0.8);
        }
        Refresh();
        if (Panel.AsksViewer && Room.BackToGame is not null) Viewers.YouTurnBackToGame.Show(timeLeft);
    }

    protected void Refresh()
    {
        var (isAsked, hasBets) = (MayBet && !_isReady, HasBets);
        var isBetting = isAsked && IsOpening && !_autoAnteFired;
        Felt.Offer(spot => isBetting && Takes(spot), Invites, spot => Stake(spot) > 0);
        Panel.ShowAutoAnte(MayBet && Game.HasAutoAnte, IsAutoAnte);
        Panel.ShowBetting(isBetting, hasBets, mayRepeat: !hasBets && !_hasSent && !IsAutoAnte && IBets.Sum() > 0);
        Panel.ShowDecisions(isAsked && Step > 0 && Stake(0) > 0 ? [.. Decisions(Step, Stake(0))] : []);
        Panel.Countdown.Title = Panel.AsksViewer ? IsOpening ? "Dealer/PlaceBets" : "Dealer/YourMove" : IsOpening ? "Dealer/BetsOpen" : "Dealer/Deciding";
        if (IsOpening) Room.EndWaitForNextRound();
    }

    bool IsRepeated(int spot) => Game.Spots.ElementAtOrDefault(spot)?.Kind switch
    {
        SpotKind.Main or SpotKind.Side => true,
        SpotKind.Matched => Game.RepeatsMatched,
        _ => false,
    };

    void Send(long[] counts)
    {
        _hasSent = true;
        Refresh();
        Connection.Bet(counts);
        _unanswered?.Cancel();
        _unanswered = new(Room, () =>
        {
            _hasSent = _autoAnteFired = false;
            Refresh();
            Toast.Tell("💰", "Dealer/Refused");
        });
    }

    protected void Answered()
    {
        _isReady = true;
        _unanswered?.Cancel();
        YouTurnBackToGame.Withdraw();
        Refresh();
    }

    void CloseWindow()
    {
        Step = Closed;
        Panel.Countdown.Stop();
        foreach (var sit in Room.Sits) sit.ShowReady(false);
        Answered();
    }
}
