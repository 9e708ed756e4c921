namespace Vell.Rules;

public static partial class HandEvaluate
{
    /// <summary>Entry 0: the ways to pick two of four hole cards. Entries 3 to 5: the ways to pick three cards of a board of that size.</summary>
    public static IReadOnlyList<IReadOnlyList<int[]>> OmahaTable { get; } = [Choices(4, 2), [], [], Choices(3, 3), Choices(4, 3), Choices(5, 3)];

    /// <summary>The best hand of exactly two hole cards and three of the board; before the flop, the best two hole cards.</summary>
    public static HandResponse OmahaEvaluate(IReadOnlyList<Card> hole, IReadOnlyList<Card> board)
    {
        var best = new HandResponse();
        foreach (var pair in OmahaTable[0])
        {
            foreach (var three in board.Count >= 3 ? OmahaTable[board.Count] : [[]])
            {
                var hand = Evaluate([hole[pair[0]], hole[pair[1]], .. three.Select(index => board[index])]);
                if (hand.CompareTo(best) > 0) best = hand;
            }
        }
        return best;
    }

    /// <summary>The largest group of one suit, and beside it the longest run of three or more in one suit.</summary>
    public static HandResponse HighCardFlushEvaluate(IReadOnlyList<Card> cards, HandResponse? result = null)
    {
        result ??= new();
        result.Clear();
        foreach (var suit in cards.GroupBy(card => card.Suit).Select(group => group.ToList()))
        {
            if (cards.Count <= 7)
            {
                var total = Digits(suit.Select(card => card.Rank + 10).OrderDescending());
                if ((suit.Count, total).CompareTo((result.Id, result.Total)) > 0) (result.Id, result.Total, result.Cards) = (suit.Count, total, suit);
            }
            foreach (var aceLow in (ReadOnlySpan<bool>)[false, true])
            {
                var rising = suit.OrderBy(card => RankOf(card, aceLow)).ToList();
                for (var start = 0; start + 3 <= rising.Count; start++)
                {
                    var run = IsStraight(rising[start..], aceLow);
                    if (run.Count >= 3 && run.Count > result.Straight.Count) result.Straight = run;
                }
            }
        }
        return result;
    }

    /// <summary>The cards from the first on, for as long as their ranks rise by one.</summary>
    public static List<Card> IsStraight(IReadOnlyList<Card> cards, bool aceLow) =>
        [.. cards.TakeWhile((card, distance) => RankOf(card, aceLow) == RankOf(cards[0], aceLow) + distance)];

    static int RankOf(Card card, bool aceLow) => aceLow ? card.Rank1 : card.Rank;

    static int[][] Choices(int count, int size, int first = 0) => size == 0
        ? [[]]
        : [.. Enumerable.Range(first, count - first).SelectMany(index => Choices(count, size - 1, index + 1).Select(rest => (int[])[index, .. rest]))];
}
