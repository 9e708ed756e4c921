using System.Numerics;

namespace Vell.Server;

/// <summary>Finds the cards to keep that pay most on average, by counting every draw rank by rank.</summary>
public sealed class BestHold
{
    const int Ranks = 13, Size = VideoPokerRules.HandSize, Royal = 0b11111 << 8, Wheel = 0b1_0000_0000_1111;

    static readonly int[][] Choose = [[1], [1, 1], [1, 2, 1], [1, 3, 3, 1], [1, 4, 6, 4, 1]];
    /// <summary>The ways to draw 0 to 5 of the 47 other cards.</summary>
    static readonly int[] Draws = [1, 47, 1081, 16_215, 178_365, 1_533_939];

    readonly long[] _pays;
    readonly int[] _left = [.. Enumerable.Repeat(4, Ranks)], _held = new int[Ranks];
    /// <summary>For each suit the ranks, as bits, that were dealt, and those that a flush can be made of.</summary>
    readonly int[] _dealt = new int[4], _flushable = new int[4];

    BestHold(IReadOnlyList<Card> cards, long[] pays)
    {
        _pays = pays;
        foreach (var card in cards)
        {
            _left[card.Rank - 2]--;
            _dealt[SuitOf(card)] |= BitOf(card);
        }
    }

    /// <param name="pays">By hand id.</param>
    public static (bool[] Hold, double Worth) Of(IReadOnlyList<Card> cards, long[] pays)
    {
        var counter = new BestHold(cards, pays);
        return Enumerable.Range(0, 1 << Size).Reverse()
            .Select(bits => Enumerable.Range(0, Size).Select(place => (bits >> place & 1) == 1).ToArray())
            .Select(hold => (hold, worth: counter.Worth([.. cards.Where((_, place) => hold[place])])))
            .MaxBy(choice => choice.worth);
    }

    static int SuitOf(Card card) => "shdc".IndexOf(card.Suit[0]);

    static int BitOf(Card card) => 1 << (card.Rank - 2);

    double Worth(Card[] kept)
    {
        Array.Clear(_held);
        foreach (var card in kept) _held[card.Rank - 2]++;
        for (var suit = 0; suit < _dealt.Length; suit++)
            _flushable[suit] = kept.All(card => SuitOf(card) == suit) ? ~_dealt[suit] | kept.Sum(BitOf) : 0;
        return Sum(0, Size - kept.Length, 0, 0) / Draws[Size - kept.Length];
    }

    /// <param name="ranks">The ranks in the hand so far, as bits.</param>
    /// <param name="pairs">How many pairs its cards form among each other, which tells the kind of a paired hand.</param>
    double Sum(int rank, int toDraw, int ranks, int pairs)
    {
        if (rank == Ranks) return toDraw > 0 ? 0 : Pay(ranks, pairs);
        var sum = 0.0;
        for (var drawn = 0; drawn <= Math.Min(toDraw, _left[rank]); drawn++)
        {
            var count = _held[rank] + drawn;
            sum += Choose[_left[rank]][drawn] * Sum(
                rank + 1, toDraw - drawn, count > 0 ? ranks | 1 << rank : ranks, pairs + count * (count - 1) / 2);
        }
        return sum;
    }

    double Pay(int ranks, int pairs)
    {
        if (pairs > 0) return _pays[pairs switch { <= HandIds.Trips => pairs, 4 => HandIds.FullHouse, _ => HandIds.FourOfAKind }];
        var isStraight = ranks == Wheel || ranks >> BitOperations.TrailingZeroCount(ranks) == 0b11111;
        var plain = _pays[isStraight ? HandIds.Straight : HandIds.HighCard];
        var flushes = 0;
        foreach (var flushable in _flushable) flushes += (ranks & ~flushable) == 0 ? 1 : 0;
        if (flushes == 0) return plain;

        var ways = 1;
        for (var rank = 0; rank < Ranks; rank++) ways *= (ranks >> rank & 1) == 1 && _held[rank] == 0 ? _left[rank] : 1;
        var suited = _pays[ranks == Royal ? HandIds.RoyalFlush : isStraight ? HandIds.StraightFlush : HandIds.Flush];
        return plain + (double)(suited - plain) * flushes / ways;
    }
}
