namespace Vell.Rules;

/// <summary>
/// Win chances, worked out on worker threads. Cards are texts such as "Ah Kd"; a hand may hold any number of them,
/// and its jokers count as the cards they stand for now. Keeps no state: any number of computations may run at once.
/// </summary>
public static class WinOdds
{
    const int Samples = 40_000, RankedSamples = 3_000;
    const int FullBoard = 5;

    /// <summary>The chance (0 to 1, a tie counts half) against random two-card hands, estimated from random boards.</summary>
    /// <param name="dead">Cards that are not in the deck.</param>
    /// <param name="boardSize">The board cards of a complete hand.</param>
    public static Task<double> OfHandAsync(
        string own, string board, string dead, int opponents = 2, int boardSize = FullBoard, CancellationToken cancel = default) =>
        Task.Run(() =>
        {
            var (mine, common) = (Known(own, board), Known("", board));
            var pool = Pool(mine | common, dead);
            var missing = Math.Max(0, boardSize - HandEvaluate.ToCardValues(board).Count);
            var halves = 0;
            for (var sample = 0; sample < Samples; sample++)
            {
                cancel.ThrowIfCancellationRequested();
                var drawn = 0;
                var rest = Draw(pool, ref drawn, missing);
                var best = 0u;
                for (var opponent = 0; opponent < opponents; opponent++) best = Math.Max(best, CardSet.Strength(common | rest | Draw(pool, ref drawn, 2)));
                halves += 1 + Math.Sign(CardSet.Strength(mine | rest).CompareTo(best));
            }
            return halves / 2.0 / Samples;
        }, cancel);

    /// <summary>The chance (0 to 1, a tie counts half) against one random hand of as many cards, in a game with a deck and a ranking of its own.</summary>
    /// <param name="shared">The cards so far that count for both hands; there will be <paramref name="sharedSize"/>.</param>
    public static Task<double> AgainstLikeHandAsync(
        IReadOnlyList<Card> own, IReadOnlyList<Card> shared, int sharedSize, IEnumerable<Card> deck, Func<IReadOnlyList<Card>, HandResponse> rank,
        CancellationToken cancel = default) => Task.Run(() =>
    {
        Card[] pool = [.. deck.ExceptBy(own.Concat(shared).Select(card => card.Value), card => card.Value)];
        var halves = 0;
        for (var sample = 0; sample < RankedSamples; sample++)
        {
            cancel.ThrowIfCancellationRequested();
            Random.Shared.Shuffle(pool);
            Card[] board = [.. shared, .. pool[^(sharedSize - shared.Count)..]];
            halves += 1 + Math.Sign(rank([.. own, .. board]).CompareTo(rank([.. pool[..own.Count], .. board])));
        }
        return halves / 2.0 / RankedSamples;
    }, cancel);

    /// <summary>The exact odds of shown two-card hands, in their order, over every completion of the board to five cards.</summary>
    public static Task<ShowdownOdds[]> OfShownHandsAsync(IEnumerable<string> hands, string board, string dead = "", CancellationToken cancel = default)
    {
        string[] shown = [.. hands];
        var missing = FullBoard - HandEvaluate.ToCardValues(board).Count;
        return Task.Run(() =>
        {
            ulong[] known = [.. shown.Select(hand => Known(hand, board))];
            var pool = Pool(known.Aggregate(0UL, (all, hand) => all | hand), dead);
            return new BoardCount(known, cancel).Complete(pool.Aggregate(0UL, (all, card) => all | card), missing);
        }, cancel);
    }

    static ulong Known(string hand, string board) => CardSet.WithJokersReplaced(HandEvaluate.ToCardValues($"{hand} {board}"));

    static ulong[] Pool(ulong taken, string dead)
    {
        taken |= CardSet.Of(HandEvaluate.ToCardValues(dead));
        return [.. Deck.Holdem.Select(CardSet.Of).Where(card => (card & taken) == 0)];
    }

    /// <summary>Moves random cards to the drawn front of the pool and returns them.</summary>
    static ulong Draw(ulong[] pool, ref int drawn, int count)
    {
        var cards = 0UL;
        for (; count > 0 && drawn < pool.Length; count--, drawn++)
        {
            var pick = Random.Shared.Next(drawn, pool.Length);
            (pool[drawn], pool[pick]) = (pool[pick], pool[drawn]);
            cards |= pool[drawn];
        }
        return cards;
    }
}
