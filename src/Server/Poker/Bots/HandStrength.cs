namespace Vell.Server;

/// <summary>A bot's feeling for its cards.</summary>
static class HandStrength
{
    const int Samples = 150, FullBoard = 5;

    /// <summary>The share of random showdowns that the hand wins against one random hand.</summary>
    public static double Of(BotView view, Random random)
    {
        var (holes, known) = (view.Own.Count, view.Own.Count + view.Board.Count);
        // The own cards, then the board, then the rival's cards; whatever is not known is drawn anew for each sample.
        (Card Card, ulong Set)[] cards =
            [.. view.Own.Concat(view.Board).Concat(view.Deck).DistinctBy(card => card.Value).Select(card => (card, CardSet.Of(card)))];
        var halves = 0;
        for (var sample = 0; sample < Samples; sample++)
        {
            for (var at = known; at < 2 * holes + FullBoard; at++)
            {
                var pick = random.Next(at, cards.Length);
                (cards[at], cards[pick]) = (cards[pick], cards[at]);
            }
            var board = cards.AsSpan(holes, FullBoard);
            halves += 1 + Math.Sign(Worth(cards.AsSpan(0, holes), board).CompareTo(Worth(cards.AsSpan(holes + FullBoard, holes), board)));
        }
        return halves / 2.0 / Samples;
    }

    static uint Worth(ReadOnlySpan<(Card Card, ulong Set)> hole, ReadOnlySpan<(Card Card, ulong Set)> board)
    {
        if (hole.Length == 2)
        {
            var set = hole[0].Set | hole[1].Set | board[0].Set | board[1].Set | board[2].Set | board[3].Set | board[4].Set;
            var hasJoker = ulong.PopCount(set) < 2 + FullBoard;
            return CardSet.Strength(hasJoker ? CardSet.WithJokersReplaced([hole[0].Card, hole[1].Card, .. board.ToArray().Select(each => each.Card)]) : set);
        }
        var best = 0u;
        foreach (var two in HandEvaluate.OmahaTable[0])
        {
            foreach (var three in HandEvaluate.OmahaTable[FullBoard])
                best = Math.Max(best, CardSet.Strength(hole[two[0]].Set | hole[two[1]].Set | board[three[0]].Set | board[three[1]].Set | board[three[2]].Set));
        }
        return best;
    }
}
