namespace Vell.Server;

// The times in which the seats bet and decide.
abstract partial class HouseDealer
{
    /// <summary>For the time that an answer needs to arrive.</summary>
    const double GraceSeconds = 0.7;

    /// <summary>Nobody is offered a window with less time left.</summary>
    const int ShortestWindow = 2;

    /// <summary>Those who have yet to answer, each with the second of the window at which the dealer stops waiting.</summary>
    readonly Dictionary<Punter, double> _awaited = [];

    Question? _question;
    long _asked;
    int _windowSeconds;

    /// <summary>Of the open window.</summary>
    protected double SecondsPassed => World.Time.GetElapsedTime(_asked).TotalSeconds;

    protected int SecondsLeft => Math.Max(0, (int)(_windowSeconds - SecondsPassed));
    bool IsBetting => _question?.Step == 0;

    public void Bet(TableSeat seat, long[] counts)
    {
        if (IsBetting && PunterOf(seat) is { } punter && IsAwaited(punter)) Place(punter, counts);
    }

    /// <summary>Takes a player's "Ready", "Choice" or other answer, if it is the one that the dealer waits for.</summary>
    public void Answer(TableSeat seat, string call, int value = 0)
    {
        if (_question is not { } question || question.Call != call || PunterOf(seat) is not { } punter || !IsAwaited(punter)) return;
        if (question.Apply(punter, value))
        {
            _awaited.Remove(punter);
            Step();
        }
        else
        {
            // The buttons hide with every press, so they are offered again.
            (question.Repeat ?? Offer)(punter);
        }
    }

    /// <summary>Who sits down while bets are taken may still bet.</summary>
    public override void Welcome(TableSeat seat)
    {
        if (IsBetting && !seat.Account.IsBot && SecondsLeft >= ShortestWindow)
        {
            Punters.Add(new(World, seat, Layout.Spots));
            Await(Punters[^1]);
            Offer(Punters[^1]);
        }
        base.Welcome(seat);
    }

    protected bool IsAwaited(Punter punter) => _awaited.ContainsKey(punter);

    /// <summary>Waits until all have answered or the time is up. The caller tells the table what is asked.</summary>
    protected IEnumerable<double> Ask(IEnumerable<Punter> punters, int seconds, Question question)
    {
        (_question, _asked, _windowSeconds) = (question, World.Time.GetTimestamp(), seconds);
        foreach (var punter in punters) Await(punter);
        while (_awaited.Count > 0)
        {
            var (next, due) = _awaited.MinBy(each => each.Value);
            if (!_isHurrying && due - SecondsPassed is > 0.01 and var pause)
            {
                yield return pause;
                continue;
            }
            _awaited.Remove(next);
            if (!next.Account.IsBot || next.HasLeft || !question.Apply(next, question.Advise(next))) question.Apply(next, question.Default);
        }
        _question = null;
    }

    /// <summary>A window between "BetStart" and "BetStop".</summary>
    protected IEnumerable<double> Decide(int step, IEnumerable<Punter> punters, Question question)
    {
        Table.Push("BetStart", new BetStartInfo { TimeLeft = Table.Info.TurnTimeOut, Step = step });
        foreach (var seconds in Ask(punters, Table.Info.TurnTimeOut, question with { Step = step })) yield return seconds;
        Table.Push("BetStop");
    }

    IEnumerable<double> TakeBets() => Decide(0, Punters, new(CloseBets, Advise: _ => 1, Default: 0) { Call = "Ready" });

    bool CloseBets(Punter punter, int _)
    {
        if (punter.HasLeft) return true;
        var seat = punter.Seat;
        if (seat.Temper is { } temper && !Place(punter, Layout.BotBets(temper))) Place(punter, [1]);
        if (SecondsLeft > 0) Table.Push("IReady", punter.SitNo);
        if (punter.Stakes.Sum() > 0) seat.MissedHands = 0;
        else if (++seat.MissedHands >= MissableHands - 2)
            seat.Account.Push("HandsMissed", new HandsMissed { Hands = MissableHands, Missed = seat.MissedHands });
        return true;
    }

    bool Place(Punter punter, long[] counts)
    {
        if (Layout.Grant(counts, punter.Stakes, punter.Seat.Chips, Table.Info) is not { } added) return false;
        foreach (var (spot, chips) in added.Index()) punter.Stake(spot, chips);
        punter.Seat.Held = Layout.Reserve * punter.Ante;
        Table.Push("Bet", punter.Report(added));
        return true;
    }

    void Await(Punter punter) => _awaited[punter] =
        punter.HasLeft ? 0 : punter.Seat.Temper is { } temper ? temper.Pace * (0.9 + 1.3 * Random.Shared.NextDouble()) : _windowSeconds + GraceSeconds;

    void Offer(Punter punter) => punter.Account.Push("BetStart", new BetStartInfo { TimeLeft = SecondsLeft, Step = _question!.Step });
}
