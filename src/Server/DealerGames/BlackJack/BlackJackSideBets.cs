/*
 * Ranks the cards of a side bet as an index into that bet's list in BlackJackRatios, where the
 * payout stands. OfDeal does so for the bets on the first three cards, BustIt for the dealer's
 * finished hand.
 */
namespace Vell.Server;

/// <summary>What the side bets pay, to 1; 0 when they lose.</summary>
public static class BlackJackSideBets
{
    /// <summary>
    /// ElementAtOrDefault gives 0 for a negative index, so this reads as a lost bet.
    /// </summary>
    const int None = -1;

    /// <summary>The bets that the player's two cards and the dealer's open one decide.</summary>
    public static int OfDeal(int spot, Card first, Card second, Card dealer, BlackJackRatios ratios) => spot switch
    {
        BlackJackSpot.Hot3 => ratios.Hot3.ElementAtOrDefault(Hot3([first, second, dealer])),
        BlackJackSpot.First3 => ratios.First3.ElementAtOrDefault(First3([first, second, dealer])),
        _ => ratios.Pair.ElementAtOrDefault(Pair(first, second)),
    };

    /// <summary>
    /// A bust with five cards reads entry 5, or the last entry if the list is shorter.
    /// </summary>
    public static int BustIt(List<Card> dealer, BlackJackRatios ratios) =>
        BlackJackValue.Of(dealer).IsBust ? ratios.BustIt.Take(dealer.Count + 1).LastOrDefault() : 0;

    static int Hot3(Card[] cards) => BlackJackValue.Of(cards).Best switch
    {
        19 => 0,
        20 => 1,
        21 => (cards.All(card => card.Rank == 7) ? 4 : 2) + (IsSuited(cards) ? 1 : 0),
        _ => None,
    };

    static int First3(Card[] cards)
    {
        // Three of a rank go first, then runs, then a mere flush.
        if (cards.All(card => card.Rank == cards[0].Rank)) return IsSuited(cards) ? 4 : 2;
        if (IsRun(card => card.Rank) || IsRun(card => card.Rank1)) return IsSuited(cards) ? 3 : 1;
        return IsSuited(cards) ? 0 : None;

        // 7, 5, 6 sort to 5, 6, 7 and match; 5, 5, 6 do not.
        bool IsRun(Func<Card, int> rank) => cards.Select(rank).Order().SequenceEqual(Enumerable.Range(cards.Min(rank), 3));
    }

    static int Pair(Card first, Card second) => first.Rank != second.Rank ? None : first.Suit == second.Suit ? 2 : IsRed(first) == IsRed(second) ? 1 : 0;

    static bool IsSuited(Card[] cards) => cards.All(card => card.Suit == cards[0].Suit);

    static bool IsRed(Card card) => card.Suit is "h" or "d";
}
