namespace Vell.Rules;

/// <summary>What a blackjack hand counts. Cards without a face count nothing.</summary>
/// <param name="Low">With every ace as 1.</param>
/// <param name="Best">With an ace as 11 where that does no harm.</param>
public readonly record struct BlackJackValue(int Low, int Best)
{
    public const int Limit = 21, DealerStands = 17;

    /// <summary>The price of the free bets: with this total the dealer pays no hand that is still in play, but gives its stake back.</summary>
    public const int DealerTies = 22;

    public bool IsSoft => Best > Low;
    public bool IsBust => Low > Limit;

    public static bool IsBlackJack(IReadOnlyCollection<Card> cards) => cards.Count == 2 && Of(cards).Best == Limit;

    public static BlackJackValue Of(IEnumerable<Card> cards)
    {
        var (low, hasAce) = (0, false);
        foreach (var card in cards) (low, hasAce) = (low + card.BlackJackRank1, hasAce || card.Rank == Card.Ace);
        return new(low, hasAce && low + 10 <= Limit ? low + 10 : low);
    }
}
