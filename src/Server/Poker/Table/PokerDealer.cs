namespace Vell.Server;

/// <summary>Plays hand after hand at one table. The play is written as a script that yields the pauses between its steps.</summary>
sealed class PokerDealer(World world, GameTable table)
{
    IEnumerator<double>? script;
    IDisposable? pause;
    bool isDealing;
    int button = -1, handCount;

    public FairDeck Deck { get; } = new();

    /// <summary>The hand on the table, until it is cleared away.</summary>
    public TableHand? Hand { get; private set; }

    /// <summary>Deals if the players are there; harmless at any time.</summary>
    public void Start()
    {
        if (script != null) return;
        script = Play().GetEnumerator();
        Step();
    }

    /// <summary>Calls off the hand, when only bots are left in it.</summary>
    public void Stop()
    {
        pause?.Dispose();
        Hand?.CallOff();
        (script, Hand, isDealing) = (null, null, false);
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
        state.Dealer = Math.Max(button, 0);
        state.IsStartGame = isDealing;
        state.SeedHash = Deck.Hashes;
        state.Turn = -1;
        state.Sits = [.. table.Seats.Select(seat => new SitInfo { SitNo = seat.SitNo, SitChip = seat.Chips, UInfo = table.PlayerInfoOf(seat.Account) })];
        Hand?.Describe(state, viewer);
    }

    void Step()
    {
        pause?.Dispose();
        if (script!.MoveNext()) pause = world.After(TimeSpan.FromSeconds(script.Current), Step);
        else script = null;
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
        button = (seats.Find(seat => seat.SitNo > button) ?? seats[0]).SitNo;
        var blind = table.Tournament?.SmallBlindForNextHand() ?? table.Info.SmallBlind;
        return new(world, table, ++handCount, blind, [.. seats.OrderBy(seat => seat.SitNo <= button)]);
    }

    void SetDealing(bool value)
    {
        if (isDealing != value) table.Push("IsStartGame", isDealing = value);
    }
}
