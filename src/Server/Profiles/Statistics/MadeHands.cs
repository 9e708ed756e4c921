namespace Vell.Server;

/// <summary>The best hands that the statistics keep of a game: one in most, two where a game pays on two kinds.</summary>
static class MadeHands
{
    const int FullHand = 5;

    /// <summary>One without cards is none.</summary>
    public static HandResponse[] Best(FinishedHand hand) => hand.Mode switch
    {
        PokerMode.DragonTiger or PokerMode.Baccarat => [],
        PokerMode.Trio or PokerMode.Ridem => [HandEvaluate.Evaluate(hand.Cards, threeCard: true), HandEvaluate.Evaluate([.. hand.Cards, .. hand.Board])],
        PokerMode.HighCardFlush => [hand.Rank, Run(hand.Rank)],
        PokerMode.BlackJack => hand.Results[BlackJackSpot.Main] > 0 ? [Longest(hand)] : [],
        _ => hand.Rank.Cards.Count == FullHand ? [hand.Rank] : [],
    };

    /// <summary>The straight flush within a hand of high card flush, ranked by its length.</summary>
    public static HandResponse Run(HandResponse flush) =>
        new() { Id = flush.Straight.Count, Total = flush.Straight.LastOrDefault()?.Rank ?? 0, Cards = flush.Straight };

    /// <summary>In blackjack the more cards the better, as for its jackpot.</summary>
    public static HandResponse Longest(FinishedHand hand) =>
        BlackJackHands(hand).Where(cards => !BlackJackValue.Of(cards).IsBust)
            .Select(cards => new HandResponse { Id = cards.Count, Total = BlackJackValue.Of(cards).Best, Cards = cards }).Max() ?? new();

    /// <summary>One hand, or the two of a split.</summary>
    public static List<List<Card>> BlackJackHands(FinishedHand hand) =>
    [
        .. hand.Log.Sits.Find(sit => sit.UserId == hand.Account.Id)!.Cards.Where(row => row != "")
            .Select(row => Card.Split(row).Select(code => new Card(code)).ToList()),
    ];
}
