namespace Vell.Client;

/// <summary>Tells how good the visible hands are: their names, the dealer's too, the viewer's chance and hint, and the odds of an all-in showdown.</summary>
sealed class HandReader(Room room)
{
    public const double OffSuitDrop = 15;

    const double FlushMarkedAfter = 0.7;

    readonly Dictionary<int, PlayersHand> _pocketCards = [];

    /// <summary>The cards whose chance the meter shows. Cards that are not the viewer's neither move it nor make it sound.</summary>
    (string Pocket, string Board) _weighed;

    /// <summary>The meter has told who wins. That sounds once.</summary>
    bool _isDecided;

    /// <summary>Nobody can bet any more, and the rest of the board is still to come.</summary>
    public bool IsVellToVell { get; private set; }

    RoomInfo Info => room.Info!;
    List<Card> Board => room.Board.Cards;
    PokerMode Mode => Info.Mode;

    /// <summary>The cards in the middle that count for the players' hands.</summary>
    IEnumerable<Card> Common => room.Facts.BoardIsDealers ? [] : room.Facts.HasSideCard ? Board.Take(room.Facts.BoardSize - 1) : Board;

    public void Clear()
    {
        (IsVellToVell, _weighed, _isDecided) = (false, default, false);
        _pocketCards.Clear();
    }

    public void BeginShowdown()
    {
        Clear();
        IsVellToVell = true;
    }

    public void AddShown(int sitNo, IEnumerable<string> cards)
    {
        if (IsVellToVell) _pocketCards[sitNo] = new(sitNo, [.. cards.Take(2).Select(text => new Card(text))]);
    }

    /// <summary>After the deal, after each street and when the dealer has shown his cards.</summary>
    public void ReadAll()
    {
        NameDealer();
        HandEvaluator();
        NameShownHands();
        CalcC();
    }

    /// <summary>Ranks every known hand for the history, without waiting for the cards to turn.</summary>
    public void Record()
    {
        if (DealerHandResponse() is { } dealer) Log(CardPool.Dealer, dealer);
        foreach (var sit in room.Sits)
        {
            if (room.CardPool.SitCardsValue(sit.SitNo) is [_, ..] cards) Log(sit.SitNo, Rank(cards));
        }
    }

    public void NameShownHands()
    {
        foreach (var sit in room.Sits)
        {
            if (room.CardPool.SitCardsValue(sit.SitNo) is [_, ..] cards) NameShown(sit.SitNo, cards);
        }
    }

    /// <summary>Names another player's open cards and returns their hand id; -1 at Omaha tables, where only the winners' hands are named.</summary>
    public int NameShown(int sitNo, IReadOnlyList<Card> cards, double delay = 0)
    {
        if (Mode.IsOmaha()) return -1;
        var hand = Rank(cards);
        if (sitNo == room.CurrentUserSitNo) return hand.Id;
        room.Sits[sitNo].OpenHandName(NameOf(hand), delay);
        if (StraightFlushName(hand) is { } second) room.Sits[sitNo].OpenStraightFlushName(second);
        MarkFlush(sitNo, hand);
        return hand.Id;
    }

    /// <summary>Names the viewer's hand; none without cards.</summary>
    public HandResponse? CurrentUserHandResponse()
    {
        if (room.OwnHand.Cards is not [_, ..] cards) return null;
        var hand = Rank(cards);
        var bet = room.Facts.HasSideCard ? "History/Name/Lucky6" : "History/Name/SixCard";
        room.OwnHand.ShowName(NameOf(hand), SixCardName(cards) is { } six ? $"{Localization.Text(bet)}: {six}" : StraightFlushName(hand));
        return hand;
    }

    /// <summary>None until all his cards are known.</summary>
    public HandResponse? DealerHandResponse() =>
        room.Facts.BoardIsDealers ? Board.Count == room.Facts.BoardSize ? Rank(Board) : null
        : room.DealerHand.Cards is [_, ..] cards ? Rank(cards) : null;

    public void CalcC()
    {
        if (_pocketCards.Count == 0 || Mode.IsOmaha()) return;
        room.Motion.Compute(cancel => PlayersHand.WeighAsync([.. _pocketCards.Values], [.. Board], Info, cancel), hands => Array.ForEach(hands, ShowOdds));
    }

    public void NameDealer()
    {
        if (DealerHandResponse() is not { } hand) return;
        room.DealerHand.ShowName(NameOf(hand));
        MarkFlush(CardPool.Board, hand);
    }

    /// <summary>Tells the meter who wins as soon as the dealer's cards are known, before they have turned.</summary>
    public void MeetDealer()
    {
        if (DealerHandResponse() is { } dealer && CurrentUserHandResponse() is { } own) CheckDealerOrPlayerWin(own, dealer);
    }

    void HandEvaluator()
    {
        if (CurrentUserHandResponse() is not { } hand) return;
        var (own, isOmaha, facts) = (room.OwnHand.Cards, Mode.IsOmaha(), room.Facts);
        if (isOmaha) MarkChosen(hand);
        if (Mode == PokerMode.HighCardFlush) MarkFlush(room.CurrentUserSitNo, hand);
        else if (DealerHandResponse() is { } dealer && (facts.BoardIsDealers || room.RoundStep >= facts.LastStreet)) CheckDealerOrPlayerWin(hand, dealer);
        else if (!IsVellToVell) WeighOwn(isOmaha ? hand.Cards : own, isOmaha ? [] : Common);
        if (isOmaha || !Values.PlayerSettings.PossibleHand || !facts.HintStreets.Contains(room.RoundStep)) return;
        room.Board.ShowHint(PossibleHandItem.Best([.. own, .. Board], hand.Id, _pocketCards.Values.SelectMany(shown => shown.Cards), Info));
    }

    void WeighOwn(IEnumerable<Card> cards, IEnumerable<Card> common)
    {
        var (pocket, board, dead) = (Use.ParseHand(cards), Use.ParseHand(common), Decks.DeadCards(Info));
        if (_weighed == (pocket, board)) return;
        _weighed = (pocket, board);
        var (info, facts) = (Info, room.Facts);
        room.Motion.Compute(
            cancel => facts is { BoardIsDealers: false, HasSideCard: false } ? WinOdds.OfHandAsync(pocket, board, dead, cancel: cancel)
                : WinOdds.AgainstLikeHandAsync(
                    [.. cards], [.. common], facts.HasSideCard ? facts.BoardSize - 1 : 0, Deck.Of(info.Mode, info.MaxPlayers),
                    hand => Rank(hand, info), cancel),
            room.OwnHand.FillHandBar);
    }

    void CheckDealerOrPlayerWin(HandResponse own, HandResponse dealer)
    {
        if (_isDecided) return;
        _isDecided = true;
        room.Motion.DropWork();
        room.OwnHand.FillHandBar(own.CompareTo(dealer) switch { > 0 => 1, 0 when !room.Facts.BoardIsDealers => 0.5, _ => 0 });
    }

    /// <summary>At high card flush the cards of the other suits turn dark and sink.</summary>
    void MarkFlush(int owner, HandResponse hand)
    {
        if (Mode != PokerMode.HighCardFlush) return;
        room.Motion.After(FlushMarkedAfter, () =>
        {
            foreach (var card in room.CardPool.SitCards(owner).Where(card => !card.IsGreyedOut && !hand.GetCards.Contains(card.CardValue.Value)))
            {
                card.WinOrUnWin(false);
                card.MoveYTo(card.Y - OffSuitDrop, 0.2);
            }
        });
    }

    /// <summary>What the viewer's cards make with the three in the middle, if there is a bet on it and it pays.</summary>
    string? SixCardName(List<Card> own) =>
        Board.Count == 3 && room.HasSixCardBet
        && HandEvaluate.Evaluate([.. own, .. Board]) is { Id: >= HandIds.Trips } six ? HandEvaluate.HandNameLocalization(six.Id, Mode) : null;

    string NameOf(HandResponse hand) => HandEvaluate.HandNameLocalization(hand.Id, Mode, isMini: Mode == PokerMode.Trio);

    string? StraightFlushName(HandResponse hand) =>
        hand.Straight.Count >= 3 ? HandEvaluate.HandNameLocalization(hand.Straight.Count, Mode, isStraight: true) : null;

    static void Log(int sitNo, HandResponse hand) => DealerChat.Set(LogSetType.SetHand, new HandSetter(sitNo, hand.Id, hand.AllCards(",")));

    // A folded hand stays dark, and does not darken the board.
    void MarkChosen(HandResponse hand)
    {
        if (!room.CurrentUserIsInRound) return;
        foreach (var card in room.CardPool.SitCards(room.CurrentUserSitNo).Concat(room.CardPool.SitCards(CardPool.Board)))
            card.WinOrUnWin(hand.GetCards.Contains(card.CardValue.Value), isOmaha: true);
    }

    void ShowOdds(PlayersHand hand)
    {
        var sit = room.Sits[hand.SitNo];
        if (hand.SitNo == room.CurrentUserSitNo)
        {
            room.OwnHand.FillHandBar(hand.Odds);
        }
        else if (!sit.IsFree)
        {
            sit.PlayerHandMeter.SetValues(hand.Odds, hand.IsBest);
            if (hand.Possible is { } possible && Values.PlayerSettings.PossibleHand) sit.PlayerPossibleHand.Show(possible.HandId, possible.Cards);
            else sit.PlayerPossibleHand.Hide();
        }
    }

    HandResponse Rank(IReadOnlyList<Card> cards) => Mode == PokerMode.Omaha ? HandEvaluate.OmahaEvaluate(cards, Board) : Rank([.. cards, .. Common], Info);

    static HandResponse Rank(IReadOnlyList<Card> cards, RoomInfo info) => info.Mode switch
    {
        PokerMode.Trio => HandEvaluate.Evaluate(cards, threeCard: true),
        PokerMode.HighCardFlush => HandEvaluate.HighCardFlushEvaluate(cards),
        PokerMode.WildCardStud => HandEvaluate.JokerEvaluate(cards, isWildCard: true),
        _ => PossibleHandItem.Rank(cards, info),
    };
}
