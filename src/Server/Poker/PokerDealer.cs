namespace Vell.Server;

/// <summary>Plays hand after hand at one table. The play is written as a script that yields the pauses between its steps.</summary>
sealed class PokerDealer(World world, GameTable table)
{
    IEnumerator<double>? _script;
    IDisposable? _pause;
    bool _isDealing;
    int _button = -1, _handCount;

    public FairDeck Deck { get; } = new();

    /// <summary>The hand on the table, until it is cleared away.</summary>
    public TableHand? Hand { get; private set; }

    /// <summary>Deals if the players are there; harmless at any time.</summary>
    public void Start()
    {
        if (_script is not null) return;
        _script = Play().GetEnumerator();
        Step();
    }

    /// <summary>Calls off the hand, when only bots are left in it.</summary>
    public void Stop()
    {
        _pause?.Dispose();
        Hand?.CallOff();
        (_script, Hand, _isDealing) = (null, null, false);
    }

    public void Act(TableSeat seat, ActionType action, long amount)
    {
        if (Hand?.Act(seat, action, amount) == true) Step();
    }

    /// <summary>The seat has chips in an open hand and nothing more to decide.</summary>
    public bool AwaitsOutcome(TableSeat seat) =>
        Hand is { IsSettled: false } hand && seat.InHand is { IsFolded: false } part && (part.IsAllIn || hand.Rules.IsBettingOver);

    /// <summary>Takes a leaving seat out of the hand. One that only awaits the outcome gets it first, unless a person must still decide.</summary>
    public void Release(TableSeat seat)
    {
        if (Hand is not { } hand) return;
        var othersDecide = !hand.Rules.IsBettingOver && table.Seats.Exists(other => !other.Account.IsBot && other.InHand is { IsFolded: false, Stack: > 0 });
        if (AwaitsOutcome(seat) && !othersDecide)
        {
            while (!hand.IsSettled) Step();
        }
        if (hand.Abandon(seat)) Step();
    }

    public void Describe(TableState state, Account viewer)
    {
        state.Dealer = Math.Max(_button, 0);
        state.IsStartGame = _isDealing;
        state.SeedHash = Deck.Hashes;
        state.Turn = -1;
        state.Sits = [.. table.Seats.Select(seat => new SitInfo { SitNo = seat.SitNo, SitChip = seat.Chips, UInfo = table.PlayerInfoOf(seat.Account) })];
        Hand?.Describe(state, viewer);
    }

    void Step()
    {
        _pause?.Dispose();
        if (_script!.MoveNext()) _pause = world.After(TimeSpan.FromSeconds(_script.Current), Step);
        else _script = null;
    }

    IEnumerable<double> Play()
    {
        yield return 1.5;
        if (table.Tournament is { } tournament)
        {
            if (!tournament.IsFull) yield break;
            SetDealing(true);
            yield return tournament.Begin();
        }
        for (table.TidySeats(); table.Seats.Count >= 2; table.TidySeats())
        {
            SetDealing(true);
            Hand = NextHand();
            foreach (var seconds in Hand.Play()) yield return seconds;
            Hand = null;
            yield return 0.7;
        }
        SetDealing(false);
        table.Tournament?.Reset();
    }

    TableHand NextHand()
    {
        var seats = table.Seats;
        _button = (seats.Find(seat => seat.SitNo > _button) ?? seats[0]).SitNo;
        var blind = table.Tournament?.SmallBlindForNextHand() ?? table.Info.SmallBlind;
        return new(world, table, ++_handCount, blind, [.. seats.OrderBy(seat => seat.SitNo <= _button)]);
    }

    void SetDealing(bool value)
    {
        if (_isDealing != value) table.Push("IsStartGame", _isDealing = value);
    }
}
