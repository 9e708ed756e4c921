using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vell.Rules;

/// <summary>Sets of cards as 64-bit masks, 16 bits a suit, and the fast ranking of such a set.</summary>
public static class CardSet
{
    const int RankBits = 13;
    const uint AllRanks = (1 << RankBits) - 1;

    /// <summary>By set of ranks: the top rank of its best straight, or 0.</summary>
    static readonly byte[] StraightTop = [.. Enumerable.Range(0, 1 << RankBits).Select(FindStraight)];

    /// <summary>By set of ranks: its five highest.</summary>
    static readonly ushort[] TopFive = [.. Enumerable.Range(0, 1 << RankBits).Select(KeepFive)];

    /// <summary>Jokers and cards without a text are not in any set.</summary>
    public static ulong Of(Card card) => card.Rank < 2 ? 0 : 1UL << ("shdc".IndexOf(card.Suit[0]) * 16 + card.Rank - 2);

    public static ulong Of(IEnumerable<Card> cards) => cards.Aggregate(0UL, (set, card) => set | Of(card));

    /// <summary>The real cards together with the cards that the jokers among them stand for.</summary>
    public static ulong WithJokersReplaced(IReadOnlyList<Card> cards) =>
        Of(cards) | (cards.Any(card => card.IsJoker) ? Of(JokerHand.Evaluate(cards).HandCards) : 0);

    /// <summary>The worth of the best five of any number of cards: the better hand has the higher number, equal hands the same.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static uint Strength(ulong cards)
    {
        var flush = Math.Max(Math.Max(Flush(cards), Flush(cards >> 16)), Math.Max(Flush(cards >> 32), Flush(cards >> 48)));
        return Math.Max(flush, StrengthOfRanks(cards));
    }

    /// <summary>The same, were there no flushes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint StrengthOfRanks(ulong cards)
    {
        uint s = (uint)cards & AllRanks, h = (uint)(cards >> 16) & AllRanks, d = (uint)(cards >> 32) & AllRanks, c = (uint)(cards >> 48) & AllRanks;
        var ranks = s | h | d | c;
        var twice = (s & h) | (d & c) | ((s | h) & (d | c));
        var thrice = (s & h & (d | c)) | (d & c & (s | h));

        if (thrice != 0)
        {
            var four = Top(s & h & d & c);
            if (four != 0) return Pack(HandIds.FourOfAKind, four, Top(ranks ^ four));
            thrice = Top(thrice);
            if (twice != thrice) return Pack(HandIds.FullHouse, thrice, Top(twice ^ thrice));
        }
        if (StraightTop[ranks] is > 0 and var top) return Pack(HandIds.Straight, top, 0);
        if (twice == 0) return TopFive[ranks];

        var high = Top(twice);
        var low = Top(twice ^ high);
        var others = ranks ^ high ^ low;
        var first = Top(others);
        if (low != 0) return Pack(HandIds.TwoPair, high | low, first);
        var two = first | Top(others ^ first);
        return thrice != 0 ? Pack(HandIds.Trips, high, two) : Pack(HandIds.OnePair, high, two | Top(others ^ two));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Flush(ulong cards)
    {
        var suit = (uint)cards & AllRanks;
        return BitOperations.PopCount(suit) < 5 ? 0
            : StraightTop[suit] is > 0 and var top ? Pack(HandIds.StraightFlush, top, 0)
            : Pack(HandIds.Flush, TopFive[suit], 0);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Top(uint ranks) => ranks & (1u << BitOperations.Log2(ranks));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Pack(uint handId, uint made, uint kickers) => (handId << (2 * RankBits)) | (made << RankBits) | kickers;

    static byte FindStraight(int ranks)
    {
        var withLowAce = (ranks << 1) | (ranks >> (RankBits - 1));
        var lowEnds = withLowAce & (withLowAce >> 1) & (withLowAce >> 2) & (withLowAce >> 3) & (withLowAce >> 4);
        return (byte)(lowEnds == 0 ? 0 : BitOperations.Log2((uint)lowEnds) + 5);
    }

    static ushort KeepFive(int ranks)
    {
        while (BitOperations.PopCount((uint)ranks) > 5) ranks &= ranks - 1;
        return (ushort)ranks;
    }
}
