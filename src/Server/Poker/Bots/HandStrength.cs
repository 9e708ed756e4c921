namespace Vell.Server;

/// <summary>A bot's feeling for its cards.</summary>
static class HandStrength
{
    const int Samples = 150, FullBoard = 5;

    static readonly ulong[] Cards = [.. Rules.Deck.Holdem.Select(CardSet.Of)];

    /// <summary>The share of random showdowns that the hand wins against one rival.</summary>
    /// <param name="believed">
    /// Of the hands that the deck leaves to the rival, the share that it may hold: the best on the present board. 1 for any hand.
    /// </param>
    public static double Of(BotView view, double believed, Random random)
    {
        var (holes, known) = (view.Own.Count, view.Own.Count + view.Board.Count);
        // The own cards, then the board, then the rival's cards; whatever is not known is drawn anew for each sample.
        (Card Card, ulong Set)[] cards =
            [.. view.Own.Concat(view.Board).Concat(view.Deck).DistinctBy(card => card.Value).Select(card => (card, CardSet.Of(card)))];
        Span<uint> worths = stackalloc uint[Samples];
        Span<int> halves = stackalloc int[Samples];
        for (var sample = 0; sample < Samples; sample++)
        {
            for (var at = known; at < 2 * holes + FullBoard; at++)
            {
                var pick = random.Next(at, cards.Length);
                (cards[at], cards[pick]) = (cards[pick], cards[at]);
            }
            var board = cards.AsSpan(holes, FullBoard);
            var rival = cards.AsSpan(holes + FullBoard, holes);
            var last = Worth(rival, board);
            halves[sample] = 1 + Math.Sign(Worth(cards.AsSpan(0, holes), board).CompareTo(last));
            if (believed < 1) worths[sample] = uint.MaxValue - (view.Board.Count == FullBoard ? last : Worth(rival, board[..view.Board.Count]));
        }
        if (believed < 1) worths.Sort(halves);
        var counted = halves[..(int)Math.Ceiling(believed * Samples)];
        var sum = 0;
        foreach (var half in counted) sum += half;
        return sum / 2.0 / counted.Length;
    }

    static uint Worth(ReadOnlySpan<(Card Card, ulong Set)> hole, ReadOnlySpan<(Card Card, ulong Set)> board)
    {
        if (hole.Length == 2 || board.Length < 3)
        {
            var set = 0UL;
            foreach (var card in hole) set |= card.Set;
            foreach (var card in board) set |= card.Set;
            return (hole.Length + board.Length - (int)ulong.PopCount(set)) switch
            {
                0 => CardSet.Strength(set),
                1 => WithJoker(set),
                _ => CardSet.Strength(CardSet.WithJokersReplaced([.. hole.ToArray().Concat(board.ToArray()).Select(each => each.Card)])),
            };
        }
        var best = 0u;
        foreach (var two in HandEvaluate.OmahaTable[0])
        {
            foreach (var three in HandEvaluate.OmahaTable[board.Length])
                best = Math.Max(best, CardSet.Strength(hole[two[0]].Set | hole[two[1]].Set | board[three[0]].Set | board[three[1]].Set | board[three[2]].Set));
        }
        return best;
    }

    /// <summary>One joker is the everyday case, and soon tried out.</summary>
    static uint WithJoker(ulong set)
    {
        var best = 0u;
        foreach (var card in Cards) best = Math.Max(best, CardSet.Strength(set | card));
        return best;
    }
}
