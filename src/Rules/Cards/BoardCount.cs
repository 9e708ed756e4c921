using System.Numerics;

namespace Vell.Rules;

/// <summary>
/// Counts how two-card hands fare over every way to complete the board. Only a flush tells boards of the same ranks apart:
/// so each set of ranks is judged once for all its boards, and then put right for those of them that hold a flush, which five cards do in one suit only.
/// </summary>
sealed class BoardCount(ulong[] hands, CancellationToken cancel)
{
    const ulong OneSuit = 0xFFFF, OneRank = 0x0001_0001_0001_0001;

    readonly uint[] _flushes = new uint[hands.Length], _strengths = new uint[hands.Length];
    readonly long[] _wins = new long[hands.Length], _ties = new long[hands.Length];
    long _boards;

    /// <param name="pool">The cards that may still come.</param>
    public ShowdownOdds[] Complete(ulong pool, int missing)
    {
        AddRanks(0, pool, missing, boards: 1);
        for (var suit = OneSuit; suit != 0; suit <<= 16) AddFlushes(0, suit, pool, missing);
        return [.. hands.Select((_, hand) => new ShowdownOdds(_wins[hand], _ties[hand], _boards - _wins[hand] - _ties[hand]))];
    }

    void AddFlushes(ulong board, ulong suit, ulong pool, int missing)
    {
        var hasFlush = false;
        for (var hand = 0; hand < hands.Length; hand++)
        {
            var suited = (hands[hand] | board) & suit;
            _flushes[hand] = CardSet.Strength(suited);
            hasFlush |= BitOperations.PopCount(suited) >= 5;
        }
        if (hasFlush) AddRanks(board, pool & ~suit, missing, boards: 1, hasFlush);

        for (var next = pool & suit; missing > 0 && next != 0; next &= next - 1)
            AddFlushes(board | Lowest(next), suit, (pool & ~suit) | (next & (next - 1)), missing - 1);
    }

    /// <param name="boards">How many boards have the ranks of this one.</param>
    void AddRanks(ulong board, ulong pool, int missing, long boards, bool hasFlush = false)
    {
        if (missing == 0) Add(board, boards, hasFlush);
        while (missing > 0 && pool != 0)
        {
            var cards = pool & (OneRank << (BitOperations.TrailingZeroCount(pool) & 15));
            pool &= ~cards;
            var (taken, ways) = (board, boards);
            for (var (count, left) = (1, BitOperations.PopCount(cards)); count <= missing && cards != 0; count++, left--, cards &= cards - 1)
            {
                taken |= Lowest(cards);
                ways = ways * left / count;
                AddRanks(taken, pool, missing - count, ways, hasFlush);
            }
        }
    }

    void Add(ulong board, long boards, bool hasFlush)
    {
        cancel.ThrowIfCancellationRequested();
        for (var hand = 0; hand < hands.Length; hand++) _strengths[hand] = CardSet.StrengthOfRanks(hands[hand] | board);
        if (hasFlush)
        {
            Book(-boards);
            for (var hand = 0; hand < hands.Length; hand++) _strengths[hand] = Math.Max(_strengths[hand], _flushes[hand]);
        }
        Book(boards);
    }

    void Book(long boards)
    {
        _boards += boards;
        var (best, sharing) = (0u, 0);
        foreach (var strength in _strengths)
        {
            if (strength > best) (best, sharing) = (strength, 1);
            else if (strength == best) sharing++;
        }
        var counts = sharing == 1 ? _wins : _ties;
        for (var hand = 0; hand < hands.Length; hand++)
        {
            if (_strengths[hand] == best) counts[hand] += boards;
        }
    }

    static ulong Lowest(ulong cards) => cards & (0 - cards);
}
