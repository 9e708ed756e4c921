namespace Vell.Rules;

/// <summary>Finds the best pattern that the jokers of a hand can complete, and the cards they stand for.</summary>
public sealed class JokerHand
{
    static readonly Card[] HighestFirst = [.. Deck.Holdem.OrderByDescending(card => card.Rank)];

    /// <summary>A straight is five neighbours of this list; 1 is the ace.</summary>
    public static IReadOnlyList<int> StraightRanks { get; } = [14, 13, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1];

    readonly IReadOnlyList<Card> _cards;
    readonly List<Card> _newCards = [];
    readonly List<Card> _handCards = [];

    JokerHand(IReadOnlyList<Card> cards) => _cards = cards;

    /// <summary>Ranks the hand with its jokers replaced; the result's cards are the ones really held, jokers included.</summary>
    public static HandResponse Eval(IReadOnlyList<Card> cards, HandResponse? result = null, bool isWildCard = false)
    {
        var (held, replaced, _) = Evaluate(cards, isWildCard);
        if (cards.Count >= 5)
        {
            var real = Real(cards);
            FillUp(replaced, Filter(real, replaced));
            FillUp(replaced, HighestFirst.Where(card => replaced.TrueForAll(taken => taken.Rank != card.Rank)));
            FillUp(held, Filter(real, held));
        }
        result = HandEvaluate.Evaluate(replaced, false, result, isWildCard);
        result.Cards = held;
        return result;
    }

    /// <summary>
    /// The cards that the best pattern uses, and in the same order the cards they count as.
    /// Jokers that have no real card to follow play as aces or spades; a joker alone is an ace and no success.
    /// </summary>
    public static (List<Card> NewCards, List<Card> HandCards, bool Success) Evaluate(IReadOnlyList<Card> cards, bool isWildCard = false)
    {
        var hand = new JokerHand(cards);
        var success = hand.Search(isWildCard);
        return (hand._newCards, hand._handCards, success);
    }

    public static List<Card> Filter(IEnumerable<Card> cards, IEnumerable<Card> used) => [.. cards.Where(card => !Holds(used, card))];

    static bool Holds(IEnumerable<Card> cards, Card wanted) => cards.Any(card => card.Value == wanted.Value);

    static List<Card> Real(IEnumerable<Card> cards) => [.. cards.Where(card => !card.IsJoker).OrderByDescending(card => card.Rank)];

    static void FillUp(List<Card> hand, IEnumerable<Card> kickers) => hand.AddRange(kickers.Take(5 - hand.Count).ToList());

    bool Search(bool wild)
    {
        var real = Real(_cards);
        var jokers = _cards.Count - real.Count;
        var suits = real.CountBy(card => card.Suit).DefaultIfEmpty(new("s", 0)).Where(suit => suit.Value + jokers >= 5).Select(suit => suit.Key).ToList();
        var ranks = real.CountBy(card => card.Rank).DefaultIfEmpty(new(Card.Ace, 0)).ToList();

        // Not the rank held most often: two jokers beside 2 2 2 A A make four aces.
        int? Highest(int alike) => ranks.Where(rank => rank.Value + jokers >= alike).Max(rank => (int?)rank.Key);
        bool AnyWindow(Func<int, bool> isRun) => Enumerable.Range(0, StraightRanks.Count - 4).Any(isRun);

        return (wild && jokers == 5 && IsFiveWild())
            || suits.Exists(suit => IsRun(0, suit))
            || (wild && Highest(5) is { } five && TakeAlike(five, 5, spare: new Card(five, "s")) == 5)
            || AnyWindow(window => suits.Exists(suit => IsRun(window, suit)))
            || (Highest(4) is { } four && TakeAlike(four, 5) >= 4)
            || (Highest(3) is { } three && ranks.Find(rank => rank.Key != three && rank.Value >= 2) is { Value: > 0 } pair && IsFullHouse(three, pair.Key))
            || suits.Exists(IsFlush)
            || AnyWindow(window => IsRun(window, suit: null))
            || (Highest(3) is { } trips && TakeAlike(trips, 3) == 3)
            || TakeAlike(Highest(2) ?? ranks[0].Key, 2) == 2;
    }

    bool IsFiveWild()
    {
        _newCards.AddRange(_cards.Where(card => card.IsJoker));
        _handCards.AddRange(_newCards);
        return true;
    }

    bool IsFullHouse(int rank, int secondRank)
    {
        TakeAlike(rank, 3);
        foreach (var card in _cards.Where(card => card.Rank == secondRank).Take(2)) Add(card, card);
        return _newCards.Count == 5;
    }

    bool IsFlush(string suit)
    {
        Restart();
        foreach (var card in _cards.Where(card => card.IsJoker).Concat(Real(_cards).Where(card => card.Suit == suit)).Take(5))
            Add(card, card.IsJoker ? Free(free => free.Suit == suit)! : card);
        return _newCards.Count == 5;
    }

    /// <param name="suit">The suit of a straight flush, or null for a straight of any suits.</param>
    bool IsRun(int window, string? suit)
    {
        Restart();
        foreach (var rank in StraightRanks.Skip(window).Take(5))
        {
            bool Fits(Card card) => (card.Rank == rank || card.Rank1 == rank) && (suit is null || card.Suit == suit);
            if (Next(Fits) is not { } card) return false;
            Add(card, card.IsJoker ? Free(Fits)! : card);
        }
        return true;
    }

    /// <param name="spare">What a joker stands for once the rank is used up; by default the highest free card.</param>
    int TakeAlike(int rank, int most, Card? spare = null)
    {
        Restart();
        while (_newCards.Count < most && Next(card => card.Rank == rank) is { } card)
            Add(card, card.IsJoker ? Free(free => free.Rank == rank) ?? spare ?? Free(_ => true)! : card);
        return _newCards.Count;
    }

    /// <summary>The first unused card that fits, else the first unused joker.</summary>
    Card? Next(Predicate<Card> fits)
    {
        var remaining = Filter(_cards, _newCards);
        return remaining.Find(fits) ?? remaining.Find(card => card.IsJoker);
    }

    /// <summary>The highest card that fits and is neither held nor stood for.</summary>
    Card? Free(Predicate<Card> fits) => Array.Find(HighestFirst, card => fits(card) && !Holds(_cards, card) && !Holds(_handCards, card));

    void Add(Card held, Card countsAs)
    {
        _newCards.Add(held);
        _handCards.Add(countsAs);
    }

    void Restart()
    {
        _newCards.Clear();
        _handCards.Clear();
    }
}
