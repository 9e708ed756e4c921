namespace Vell.Client;

/// <summary>Tells how good the visible hands are: their names, the viewer's chance and hint, and the odds of an all-in showdown.</summary>
sealed class HandReader(Room room)
{
    readonly Dictionary<int, PlayersHand> _pocketCards = [];

    /// <summary>Nobody can bet any more, and the rest of the board is still to come.</summary>
    public bool IsVellToVell { get; private set; }

    RoomInfo Info => room.Info!;
    List<Card> Board => room.Board.Cards;

    public void Clear()
    {
        IsVellToVell = false;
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

    /// <summary>Empty at Omaha tables, where only the winners' hands are named.</summary>
    public string NameOfShown(IReadOnlyList<Card> cards) => Info.Mode.IsOmaha() ? "" : HandEvaluate.HandNameLocalization(Rank(cards).Id, Info.Mode);

    /// <summary>After the deal and after each street.</summary>
    public void ReadAll()
    {
        HandEvaluator();
        NameShownHands();
        CalcC();
    }

    public void NameShownHands()
    {
        foreach (var sit in room.Sits.Where(sit => sit.SitNo != room.CurrentUserSitNo))
        {
            if (room.CardPool.SitCardsValue(sit.SitNo) is [_, ..] cards && NameOfShown(cards) is [_, ..] name) sit.OpenHandName(name);
        }
    }

    /// <summary>Names the viewer's hand; none without cards.</summary>
    public HandResponse? CurrentUserHandResponse()
    {
        if (room.OwnHand.Cards is not [_, ..] cards) return null;
        var hand = Rank(cards);
        room.OwnHand.ShowName(HandEvaluate.HandNameLocalization(hand.Id, Info.Mode));
        return hand;
    }

    public void CalcC()
    {
        if (_pocketCards.Count == 0 || Info.Mode.IsOmaha()) return;
        room.Motion.Compute(cancel => PlayersHand.WeighAsync([.. _pocketCards.Values], [.. Board], Info, cancel), hands => Array.ForEach(hands, ShowOdds));
    }

    void HandEvaluator()
    {
        if (CurrentUserHandResponse() is not { } hand) return;
        var (own, isOmaha) = (room.OwnHand.Cards, Info.Mode.IsOmaha());
        if (isOmaha) MarkChosen(hand);
        if (!IsVellToVell)
        {
            var (pocket, board) = isOmaha ? (Use.ParseHand(hand.Cards), "") : (Use.ParseHand(own), Use.ParseHand(Board));
            room.Motion.Compute(cancel => WinOdds.OfHandAsync(pocket, board, Decks.DeadCards(Info), cancel: cancel), room.OwnHand.FillHandBar);
        }
        if (isOmaha || !Values.PlayerSettings.PossibleHand || room.RoundStep is not (1 or 2)) return;
        room.Board.ShowHint(PossibleHandItem.Best([.. own, .. Board], hand.Id, _pocketCards.Values.SelectMany(shown => shown.Cards), Info));
    }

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

    HandResponse Rank(IReadOnlyList<Card> cards) =>
        Info.Mode.IsOmaha() ? HandEvaluate.OmahaEvaluate(cards, Board) : PossibleHandItem.Rank([.. cards, .. Board], Info);
}
