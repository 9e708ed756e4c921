namespace Vell.Server;

/// <summary>One hand as a table lives it: the rules' moves in time, told to everybody in the order the table screen needs.</summary>
sealed partial class TableHand
{
    /// <summary>For the time that an action needs to arrive.</summary>
    const double GraceSeconds = 1;

    /// <summary>The share of their thinking time that bots take in a hurry.</summary>
    const double Hurry = 0.6;

    static readonly string[] StreetNames = ["", "flop", "street", "river"];

    readonly World _world;
    readonly GameTable _table;
    readonly int _number;
    readonly DateTimeOffset _started;
    readonly List<Entrant> _entrants;
    readonly List<SpecialCards> _specialCards = [];
    Entrant? _inTurn;
    long _turnStarted;
    long _jackpotBefore;
    bool _areCardsOpen;

    /// <param name="seats">Clockwise, the button last.</param>
    public TableHand(World world, GameTable table, int number, long smallBlind, List<TableSeat> seats)
    {
        _world = world;
        _table = table;
        _number = number;
        _started = world.Time.GetUtcNow();
        _entrants = [.. seats.Select(seat => new Entrant(seat, seat.JoinHand(), Dealer.TakeSeed(seat.Account)))];
        var seeds = _entrants.ConvertAll(entrant => (entrant.Seat.SitNo, entrant.Seed));
        var deck = table.Dealer.Deck.Shuffle(table.Info.Mode, table.Info.MaxPlayers, table.Info.Mode.HoleCards(), seeds);
        Rules = new(table.Info.Mode, smallBlind, 2 * smallBlind, [.. _entrants.Select(entrant => entrant.Part)], deck);
    }

    public PokerHand Rules { get; }

    /// <summary>The result is in the accounts; only the clearing away is left.</summary>
    public bool IsSettled { get; private set; }

    List<Entrant> Present => _entrants.FindAll(entrant => entrant.Seat.InHand == entrant.Part);

    /// <summary>At a fast table, and when the people at the table only wait for the next hand.</summary>
    bool IsHurried => _table.Info.Mode == PokerMode.Turbo || Present.TrueForAll(entrant => entrant.Seat.Account.IsBot || entrant.Part.IsFolded);

    /// <summary>Yields the seconds to wait before the next step.</summary>
    public IEnumerable<double> Play()
    {
        Deal();
        yield return 0.8 + 0.075 * _entrants.Sum(entrant => entrant.Part.Cards.Count);
        while (true)
        {
            while (Rules.Turn is { } turn)
            {
                yield return OfferTurn(EntrantOf(turn));
                if (_inTurn is not null) ActFor(_inTurn);
                yield return 0.4;
            }
            if (CollectBets()) yield return 0.7;
            if (Rules.IsUncontested || Rules.Street == PokerHand.River) break;
            if (Rules.IsBettingOver && !_areCardsOpen)
            {
                _table.Push("VellToVell");
                OpenCards();
                yield return 2.4;
            }
            OpenStreet();
            yield return _areCardsOpen ? 2 : Rules.Street == 1 ? 1.3 : 0.9;
        }
        foreach (var seconds in Conclude()) yield return seconds;
    }

    /// <summary>Whether it was the seat's turn and the action counted.</summary>
    public bool Act(TableSeat seat, ActionType action, long amount)
    {
        if (_inTurn?.Seat != seat) return false;
        if (Apply(_inTurn, action, amount))
        {
            seat.MissedHands = 0;
            return true;
        }
        // The buttons hide with every press, so they are offered again.
        PushOffer(_inTurn);
        return false;
    }

    public void Reoffer(TableSeat seat)
    {
        if (_inTurn is { Seat.Account.IsBot: false } entrant && entrant.Seat == seat) PushOffer(entrant);
    }

    /// <summary>Folds a leaving seat. Returns whether that ended the running turn.</summary>
    public bool Abandon(TableSeat seat)
    {
        if (Present.Find(entrant => entrant.Seat == seat) is not { } leaver) return false;
        if (!IsSettled)
        {
            if (!leaver.Part.IsFolded)
            {
                Rules.Fold(leaver.Part);
                PushAction(leaver);
            }
            Record(leaver);
        }
        seat.LeaveHand();
        if (_inTurn is null || _inTurn.Part == Rules.Turn) return false;
        _inTurn = null;
        return true;
    }

    /// <summary>Gives the bots their chips back, also what they have put into the jackpot.</summary>
    public void CallOff()
    {
        if (_unpaid is null) _table.Record.Jackpot = _jackpotBefore;
        foreach (var entrant in Present)
        {
            entrant.Seat.LeaveHand();
            if (!IsSettled) entrant.Seat.Chips = entrant.Part.StartStack;
        }
    }

    Entrant EntrantOf(HandSeat part) => _entrants.Find(entrant => entrant.Part == part)!;

    void Deal()
    {
        _table.Push("NewRound", Log(viewer: null));
        _table.Push("TurnChanged", _entrants[^1].Seat.SitNo);
        _table.King?.CollectAntes();
        _jackpotBefore = _table.Record.Jackpot;
        if (_table.Jackpot is { } jackpot) _jackpotSeats = jackpot.CollectBets(_table.Seats);
        var (small, big) = Rules.PostBlinds();
        PushAction(EntrantOf(small));
        PushAction(EntrantOf(big));
        _table.Dealer.PushHoles(
            _entrants.ConvertAll(entrant => entrant.Seat.SitNo),
            visitor => _entrants.Find(entrant => entrant.Seat.Account == visitor) is { } own ? (own.Seat.SitNo, own.Part.Cards) : null);
    }

    /// <summary>Returns how long to wait for the action.</summary>
    double OfferTurn(Entrant entrant)
    {
        (_inTurn, _turnStarted) = (entrant, _world.Time.GetTimestamp());
        _table.Push("MarkTurn", entrant.Seat.SitNo);
        if (entrant.Seat.Temper is { } temper) return temper.ThinkingTime(ViewOf(entrant), Random.Shared) * (IsHurried ? Hurry : 1);
        PushOffer(entrant);
        // In a tournament an absent player keeps the seat, but does not keep the others waiting.
        return entrant.Seat.MissedHands >= _table.Dealer.MissableHands ? _table.Info.TurnTimeOut / 3.0 : _table.Info.TurnTimeOut + GraceSeconds;
    }

    void PushOffer(Entrant entrant)
    {
        var offer = OfferOf(entrant);
        if (offer.Min < 0) entrant.Seat.Account.Push("CallOption", new CallOptionInfo { Call = offer.Call });
        else entrant.Seat.Account.Push("RaiseOption", offer);
    }

    /// <summary>Under the all-in rules the screen picks its own buttons, and finds "check" and its all-in amount only in a raise offer.</summary>
    RaiseOptionInfo OfferOf(Entrant entrant)
    {
        var offer = Rules.Offer(entrant.Part);
        return new() { Call = offer.Call, Min = offer.CanRaise ? offer.Min : offer.Call == 0 || Rules.Mode.IsVellRules() ? offer.Max : -1, Max = offer.Max };
    }

    BotView ViewOf(Entrant entrant) => BotView.Of(Rules, entrant.Part, _table.Info.MaxPlayers, _entrants.MaxBy(each => each.Part.Bet)!.Seat.RaiseRate);

    /// <summary>A bot has made up its mind, or a person's time is up.</summary>
    void ActFor(Entrant entrant)
    {
        var (action, amount) = entrant.Seat.Temper?.Decide(ViewOf(entrant), Random.Shared)
            ?? (Rules.Offer(entrant.Part).Call == 0 ? ActionType.Call : ActionType.Fold, 0);
        if (!Apply(entrant, action, amount)) Apply(entrant, ActionType.Fold, 0);
        if (entrant.Seat.Account.IsBot || entrant.HasTimedOut) return;
        entrant.HasTimedOut = true;
        var warning = new HandsMissed { Hands = _table.Dealer.MissableHands, Missed = ++entrant.Seat.MissedHands };
        if (_table.Tournament is null) entrant.Seat.Account.Push("HandsMissed", warning);
    }

    bool Apply(Entrant entrant, ActionType action, long amount)
    {
        var highestBet = Rules.HighestBet;
        if (!Rules.Act(action, amount)) return false;
        _inTurn = null;
        entrant.HasRaised |= Rules.HighestBet > highestBet;
        entrant.WentAllIn |= entrant.Part.IsAllIn;
        PushAction(entrant);
        return true;
    }

    void PushAction(Entrant entrant) => _table.Push("PA", new PlayerActionInfo
    {
        SitNo = entrant.Seat.SitNo,
        Action = entrant.Part.Streets[Rules.Street].Action,
        SitInChip = entrant.Part.Stack,
        ActionChip = entrant.Part.Bet,
        ChipAmount = entrant.Seat.Balance,
    });

    /// <summary>Returns whether chips moved.</summary>
    bool CollectBets()
    {
        if (_areCardsOpen) return false;
        var anyBets = Rules.Seats.Any(part => part.Bet > 0);
        if (Rules.CollectBets() is var (part, chips)) _table.Push("OverBet", new OverBetInfo { SitNo = part.SitNo, OverBet = chips, SitInChip = part.Stack });
        _table.Push("MakePot", Rules.Pots().ConvertAll(pot => pot.Chips));
        return anyBets;
    }

    void OpenStreet()
    {
        var cards = Rules.DealStreet();
        foreach (var card in cards.Where(card => IsWithTown && !card.IsJoker && Random.Shared.Next(500) < _table.Level.SpecialCardRatio))
            _specialCards.Add(new() { Type = _table.Level.SpecialCardType, Value = card.Value });
        _table.Push("TableCard", new TableCardInfo { Type = StreetNames[Rules.Street], Cards = Text(cards), SpecialCards = _specialCards });
    }

    void OpenCards()
    {
        _areCardsOpen = true;
        foreach (var part in Rules.Live) EntrantOf(part).HasShown = true;
        _table.Push("AllInWar", Rules.Live.Select(part => new AllInWarInfo { SitNo = part.SitNo, Cards = Texts(part.Cards) }).ToList());
    }

    static string Text(IEnumerable<Card> cards) => string.Join(',', cards);

    static string[] Texts(IEnumerable<Card> cards) => [.. cards.Select(card => card.Value)];

    sealed record Entrant(TableSeat Seat, HandSeat Part, string Seed)
    {
        public bool HasShown { get; set; }
        public bool HasRaised { get; set; }
        public bool WentAllIn { get; set; }
        public bool HasTimedOut { get; set; }

        /// <summary>From the pots.</summary>
        public long Won { get; set; }

        public long Jackpot { get; set; }
        public long Profit => Won - Part.Paid - Part.Bet;
    }
}
