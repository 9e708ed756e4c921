namespace Vell.Server;

/// <summary>Plays round after round at one table. The play is written as a script that yields the pauses between its steps.</summary>
abstract class Dealer(World world, GameTable table)
{
    IEnumerator<double>? _script;
    IDisposable? _pause;
    bool _isDealing;

    public FairDeck Deck { get; } = new();

    public bool IsAtRest => _script is null;

    /// <summary>With fewer chips a seat cannot play.</summary>
    public virtual long LeastStack => 1;

    /// <summary>How many rounds in a row a player may let pass before the seat is given to somebody else.</summary>
    public virtual int MissableHands => 3;

    protected World World => world;
    protected GameTable Table => table;

    /// <summary>The seed that the player chose for this round; it serves again unless another is sent.</summary>
    public static string TakeSeed(Account account) => account.IsBot ? Use.RndmStr(10) : account.Info.Seed[0] = account.Info.Seed[1];

    /// <summary>Deals if the players are there; harmless at any time.</summary>
    public void Start()
    {
        if (_script is not null) return;
        _script = Play().GetEnumerator();
        Step();
    }

    /// <summary>Ends the play, when only bots are left at the table.</summary>
    public void Stop()
    {
        CallOff();
        _pause?.Dispose();
        (_script, _isDealing) = (null, false);
    }

    /// <summary>Ends the play for good, and touches nothing that a failed step may have left half done.</summary>
    public virtual void Abort() => _pause?.Dispose();

    public virtual void Welcome(TableSeat seat) => Start();

    /// <summary>Chips have come to the seat or left it beside the hand: if it is in turn, its offer is told anew.</summary>
    public virtual void Reoffer(TableSeat seat) { }

    /// <summary>The seat has chips at stake, and gets up only once it is known what becomes of them.</summary>
    public abstract bool AwaitsOutcome(TableSeat seat);

    /// <summary>Takes a leaving seat out of the round.</summary>
    public abstract void Release(TableSeat seat);

    /// <summary>Adds the seats and the round so far to the state of a table, with no card that the viewer may not see.</summary>
    public virtual void Describe(TableState state, Account viewer)
    {
        state.IsStartGame = _isDealing;
        state.SeedHash = Deck.Hashes;
        state.Turn = -1;
        state.Sits = [.. table.Seats.Select(seat => new SitInfo { SitNo = seat.SitNo, SitChip = seat.Chips, UInfo = table.PlayerInfoOf(seat.Account) })];
    }

    /// <summary>Tells a viewer, after the state of the table, what that cannot carry.</summary>
    public virtual void Remind(Account viewer) { }

    /// <summary>Tells each visitor who gets cards, and none but the visitor's own.</summary>
    public void PushHoles(List<int> sits, Func<Account, (int SitNo, List<Card> Cards)?> holesOf)
    {
        foreach (var visitor in table.Visitors)
        {
            var (sitNo, cards) = holesOf(visitor) ?? (-1, []);
            visitor.Push("DealHoles", new DealHolesInfo
            {
                SitNo = sitNo,
                Cards = string.Join(',', cards),
                Sits = sits,
                RoomSeedHash = Deck.Hashes,
                ClientSeed = visitor.Info.Seed,
            });
        }
    }

    /// <summary>Lets everybody check the deck of the round just played.</summary>
    /// <param name="seeds">Null to keep them secret, and only publish the next hash.</param>
    public void RevealSeeds(List<SeedClient>? seeds)
    {
        if (seeds is not null)
            table.Push("SeedInfo", new SeedInfo { RoomSeed = [Deck.Seed], ClientSeed = seeds, SortedSits = [.. seeds.Select(seed => seed.SitNo)] });
        table.Push("SeedDeck", Deck.Hashes);
    }

    /// <summary>Yields the seconds to wait before the next step.</summary>
    protected abstract IEnumerable<double> Play();

    protected abstract void CallOff();

    /// <summary>Cuts the running pause short.</summary>
    protected void Step()
    {
        table.Involve();
        _pause?.Dispose();
        if (_script!.MoveNext()) _pause = world.After(TimeSpan.FromSeconds(_script.Current), Step);
        else _script = null;
    }

    protected void SetDealing(bool value)
    {
        if (_isDealing != value) table.Push("IsStartGame", _isDealing = value);
    }
}
