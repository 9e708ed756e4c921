namespace Vell.Rules;

/// <summary>Five reels of three cards, dealt row by row, whose nine lines are paid as poker hands.</summary>
public static class SpinPokerRules
{
    public const int Columns = 5, GridCards = 15, GoldenHandSize = 5;

    /// <summary>The places of each line's cards in the deck.</summary>
    public static IReadOnlyList<int[]> LineCards { get; } =
    [
        [5, 6, 7, 8, 9], [0, 1, 2, 3, 4], [10, 11, 12, 13, 14], [0, 6, 12, 8, 4], [10, 6, 2, 8, 14],
        [0, 1, 7, 13, 14], [10, 11, 7, 3, 4], [5, 11, 12, 13, 9], [5, 1, 2, 3, 9],
    ];

    /// <summary>The lines 0 to <paramref name="line"/>, each played for <paramref name="bet"/>.</summary>
    public static List<SpinPokerHand> Eval(SpinPokerConfig config, IReadOnlyList<Card> deck, int line, long bet)
    {
        var visible = LineCards.SelectMany(places => places[..^1]).Select(place => deck[place].Value).ToHashSet();
        return [.. LineCards.Take(line + 1).Select(EvalLine)];

        SpinPokerHand EvalLine(int[] places, int index)
        {
            Card[] cards = [.. places.Select(place => deck[place])];
            string[] texts = [.. cards.Select(card => card.Value)];
            var hand = HandEvaluate.Evaluate(cards);
            Card[] hoping = [.. cards[..^1], new("Xs")];
            var possibleId = HandEvaluate.JokerEvaluate(hoping).Id;
            var possibleCard = JokerHand.Evaluate(hoping).HandCards.Select(card => card.Value).Except(texts).FirstOrDefault() ?? "";
            if (HandEvaluate.Evaluate(cards[..^1]).Id >= possibleId && visible.Contains(possibleCard))
                possibleId = HandIds.HighCard;
            return new(index, texts, hand, config.WinRatio.ElementAtOrDefault(hand.Id) * bet, possibleId, possibleCard);
        }
    }

    /// <summary>The part of the jackpot that a stake of so many chips plays for.</summary>
    public static double Share(SpinPokerConfig config, long chips) => Use.ToShare(chips, config.ChipAmounts.DefaultIfEmpty().Max());

    public static long JackpotWin(SpinPokerConfig config, int handId, long jackpot, long chips) =>
        (long)(config.JackpotRatio.ElementAtOrDefault(handId) * jackpot * Share(config, chips));
}
