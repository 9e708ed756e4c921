namespace Vell.Server;

/// <summary>
/// The rules of one no-limit hand, without clock, accounts or messages. Post the blinds; then, street after street, let <see cref="Turn"/>
/// act until it is null, collect the bets and deal on; at last ask for the awards.
/// </summary>
public sealed class PokerHand
{
    public const int River = 3;
    const int RakeCapInBigBlinds = 3;

    readonly long _smallBlind;
    readonly Card[] _board;
    long _highestBet, _leastRaise;

    /// <param name="seats">Two or more with chips, clockwise, the button last.</param>
    /// <param name="deck">Dealt from the front: a card a seat round after round, then the board; nothing is burnt.</param>
    public PokerHand(PokerMode mode, long smallBlind, long bigBlind, IReadOnlyList<HandSeat> seats, IReadOnlyList<Card> deck)
    {
        Mode = mode;
        _smallBlind = smallBlind;
        BigBlind = bigBlind;
        Seats = seats;
        var dealt = seats.Count * mode.HoleCards();
        for (var index = 0; index < dealt; index++) seats[index % seats.Count].Cards.Add(deck[index]);
        _board = [.. deck.Skip(dealt).Take(5)];
    }

    public PokerMode Mode { get; }
    public long BigBlind { get; }
    public IReadOnlyList<HandSeat> Seats { get; }

    /// <summary>0 before the flop, up to <see cref="River"/>.</summary>
    public int Street { get; private set; }

    /// <summary>The seat that must act; null when the street's betting is over.</summary>
    public HandSeat? Turn { get; private set; }

    public IReadOnlyList<Card> Board => _board[..(Street == 0 ? 0 : Street + 2)];
    public IReadOnlyList<HandSeat> Live => [.. Seats.Where(seat => !seat.IsFolded)];
    public long HighestBet => _highestBet;
    public bool IsUncontested => Live.Count == 1;

    /// <summary>Nobody will have to act again in this hand.</summary>
    public bool IsBettingOver => Turn is null && (Street == River || Seats.Count(CanBet) < 2);

    /// <summary>Under the all-in rules nobody raises before the flop, and on the flop it is all or nothing.</summary>
    public bool IsAllInOrFold => Mode.IsVellRules() && Street == 1;

    public HandResponse Rank(HandSeat seat) =>
        Mode.IsOmaha() ? HandEvaluate.OmahaEvaluate(seat.Cards, Board) : HandEvaluate.JokerEvaluate([.. seat.Cards, .. Board]);

    /// <summary>Between two players the button posts the small blind.</summary>
    public (HandSeat Small, HandSeat Big) PostBlinds()
    {
        var (small, big) = Seats.Count == 2 ? (Seats[1], Seats[0]) : (Seats[0], Seats[1]);
        Put(small, _smallBlind, ActionType.SmallBlind);
        Put(big, BigBlind, ActionType.BigBlind);
        _highestBet = _leastRaise = BigBlind;
        PassTurn(big);
        return (small, big);
    }

    public TurnOffer Offer(HandSeat seat)
    {
        var (owed, all) = (Owed(seat), seat.Bet + seat.Stack);
        // An all-in short of a full raise does not reopen the betting for those who have acted.
        var canRaise = seat.Stack > owed
            && (seat.ActedAt is not { } actedAt || _highestBet - actedAt >= _leastRaise)
            && Seats.Any(other => other != seat && CanBet(other) && other.Bet + other.Stack > _highestBet)
            && !(Mode.IsVellRules() && Street == 0);
        return new(Math.Min(owed, seat.Stack), canRaise, IsAllInOrFold ? all : Math.Min(_highestBet + _leastRaise, all), all);
    }

    /// <summary>
    /// The seat in turn folds, checks or calls, or raises to <paramref name="amount"/>. A raise is fitted into the offer, and is a call where none is open.
    /// Returns false for what is no action here; the turn then stays.
    /// </summary>
    public bool Act(ActionType action, long amount = 0)
    {
        if (Turn is not { } seat) return false;
        var offer = Offer(seat);
        switch (action)
        {
            case ActionType.Fold:
                Fold(seat);
                return true;
            case ActionType.Raise when offer.CanRaise:
                var raiseTo = Math.Clamp(amount, offer.Min, offer.Max);
                _leastRaise = Math.Max(_leastRaise, raiseTo - _highestBet);
                _highestBet = raiseTo;
                Put(seat, raiseTo - seat.Bet, raiseTo == offer.Max ? ActionType.Allin : ActionType.Raise);
                break;
            case ActionType.Raise or ActionType.Call when !(IsAllInOrFold && offer.Call == 0):
                Put(seat, offer.Call, offer.Call == 0 ? ActionType.Check : offer.Call == seat.Stack ? ActionType.Allin : ActionType.Call);
                break;
            default:
                return false;
        }
        seat.ActedAt = _highestBet;
        PassTurn(seat);
        return true;
    }

    /// <summary>Gives up the hand, in turn or out of it; what the seat has bet stays. The last seat in the hand cannot fold.</summary>
    public void Fold(HandSeat seat)
    {
        if (IsUncontested) return;
        seat.IsFolded = true;
        Put(seat, 0, ActionType.Fold);
        if (Turn is not null && !MustAct(Turn)) PassTurn(Turn);
    }

    /// <summary>Ends a street: the part of the highest bet that nobody matched goes back to its seat, the rest into the pots.</summary>
    public (HandSeat Seat, long Chips)? CollectBets()
    {
        var byBet = Seats.OrderByDescending(seat => seat.Bet).ToList();
        var top = byBet[0];
        var uncalled = top.IsFolded ? 0 : top.Bet - byBet[1].Bet;
        Put(top, -uncalled, top.Streets[Street].Action);
        foreach (var seat in Seats) (seat.Paid, seat.Bet, seat.ActedAt) = (seat.Paid + seat.Bet, 0, null);
        (_highestBet, _leastRaise) = (0, BigBlind);
        return uncalled > 0 ? (top, uncalled) : null;
    }

    /// <summary>Opens the next street and returns its cards.</summary>
    public IReadOnlyList<Card> DealStreet()
    {
        var open = Board.Count;
        Street++;
        PassTurn(Seats[^1]);
        return [.. Board.Skip(open)];
    }

    /// <summary>The chips collected so far, main pot first. What folded seats paid beyond every live seat lies in the last pot.</summary>
    public List<SidePot> Pots()
    {
        var (live, pots, below) = (Live, new List<SidePot>(), 0L);
        var levels = live.Select(seat => seat.Paid).Distinct().Order().ToList();
        foreach (var level in levels)
        {
            var upTo = level == levels[^1] ? long.MaxValue : level;
            var chips = Seats.Sum(seat => Math.Max(0, Math.Min(seat.Paid, upTo) - below));
            if (chips > 0) pots.Add(new(chips, [.. live.Where(seat => seat.Paid >= level)]));
            below = level;
        }
        return pots;
    }

    /// <summary>Shares out every pot; no stack changes. A hand without a flop is not raked. Odd chips go to the winners nearest the button's left.</summary>
    public List<PotAward> Awards(double rakeRatio)
    {
        var ranks = Live.ToDictionary(seat => seat, seat => IsUncontested ? new HandResponse() : Rank(seat));
        var rakeLeft = Street == 0 ? 0 : RakeCapInBigBlinds * BigBlind;
        var awards = new List<PotAward>();
        foreach (var pot in Pots())
        {
            var rake = Math.Min(rakeLeft, (long)(pot.Chips * (decimal)rakeRatio));
            rakeLeft -= rake;
            var best = pot.Contenders.Max(seat => ranks[seat]);
            var winners = pot.Contenders.Where(seat => ranks[seat].CompareTo(best) == 0).ToList();
            var (share, odd) = Math.DivRem(pot.Chips - rake, winners.Count);
            awards.Add(new(rake, [.. winners.Select((seat, place) => (seat, share + (place < odd ? 1 : 0)))]));
        }
        return awards;
    }

    static bool CanBet(HandSeat seat) => !seat.IsFolded && seat.Stack > 0;

    bool HasRival(HandSeat seat) => Seats.Any(other => other != seat && CanBet(other));

    /// <summary>Against all-in players alone only their bets need matching, though they be less than the big blind.</summary>
    long Owed(HandSeat seat) => (HasRival(seat) ? _highestBet : Live.Max(other => other.Bet)) - seat.Bet;

    bool MustAct(HandSeat seat) => CanBet(seat) && (Owed(seat) > 0 || (seat.ActedAt is null && HasRival(seat)));

    void PassTurn(HandSeat after) => Turn = Seats.Concat(Seats).SkipWhile(seat => seat != after).Skip(1).FirstOrDefault(MustAct);

    void Put(HandSeat seat, long chips, ActionType action)
    {
        chips = Math.Min(chips, seat.Stack);
        seat.Stack -= chips;
        seat.Bet += chips;
        seat.Streets[Street] = (action, seat.Bet);
    }
}
