/*
 * Parses card texts and ranks a hand as a number for its kind plus a total that settles equal
 * kinds. Evaluate sorts the cards by rank, highest first, and hands them to BestFive or BestThree,
 * which test the kinds from strongest to weakest and return at the first match. The suit, rank and
 * run helpers all depend on that descending order. The order of the returned cards matters too,
 * because the total is built from it.
 */
using System.Globalization;

namespace Vell.Rules;

/// <summary>Ranks cards as a poker hand and tells which of them make it. Keeps no state.</summary>
public static partial class HandEvaluate
{
    /// <summary>
    /// Both "T" and "10" give 10; a text that is neither a listed letter nor a whole number throws.
    /// </summary>
    public static int RankToInt(ReadOnlySpan<char> rank) => rank switch
    {
        "X" => -1,
        "T" => 10,
        "J" => 11,
        "Q" => 12,
        "K" => 13,
        "A" => Card.Ace,
        _ => int.Parse(rank, CultureInfo.InvariantCulture),
    };

    public static List<Card> ToCardValues(IEnumerable<string> texts) => [.. texts.Select(text => new Card(text))];

    /// <summary>The cards of a text that lists them between spaces or commas.</summary>
    public static List<Card> ToCardValues(string texts) => ToCardValues(texts.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries));

    /// <summary>The best five of up to seven cards, or the best three of up to five.</summary>
    /// <param name="result">Filled and returned when given; its <see cref="HandResponse.Straight"/> is left alone.</param>
    public static HandResponse Evaluate(IEnumerable<Card> cards, bool threeCard = false, HandResponse? result = null, bool isWildCard = false)
    {
        var sorted = cards.OrderByDescending(card => card.Rank).ToList();
        if (sorted.Count == 0) throw new FormatException("There are no cards to rank.");
        result ??= new();
        (result.Id, result.Cards) = threeCard ? BestThree(sorted) : BestFive(sorted, isWildCard);
        var isStraight = threeCard ? result.Id is HandIds.MiniStraight or HandIds.MiniStraightFlush : result.Id is HandIds.Straight or HandIds.StraightFlush;
        // An ace that ends a low straight must count as 1, or A 2 3 4 5 would beat 2 3 4 5 6. Its
        // cards come ace first, so they are reversed: the total is 105104103102101, below
        // 106105104103102. Adding 100 gives each rank three digits, so totals compare card by
        // card.
        result.Total = isStraight && result.Cards is [{ Rank: Card.Ace }, { Rank: 2 }, ..]
            ? Digits(result.Cards.Select(card => card.Rank1 + 100).Reverse())
            : Digits(result.Cards.Select(card => card.Rank + 100));
        return result;
    }

    /// <summary>Like <see cref="Evaluate"/>, with every joker standing for the card that serves best.</summary>
    public static HandResponse JokerEvaluate(IReadOnlyList<Card> cards, HandResponse? result = null, bool isWildCard = false) =>
        cards.Any(card => card.IsJoker) ? JokerHand.Eval(cards, result, isWildCard) : Evaluate(cards, false, result, isWildCard);

    static (int Id, List<Card> Cards) BestFive(List<Card> sorted, bool wild)
    {
        if (wild && sorted.FindAll(card => card.IsJoker) is { Count: 5 } jokers) return (HandIds.FiveWilds, jokers);
        var suited = SuitGroup(sorted, 5);
        // Tested before five of a kind because the wild royal flush has the higher id.
        if (suited is [{ Rank: Card.Ace }, { Rank: 13 }, { Rank: 12 }, { Rank: 11 }, { Rank: 10 }, ..])
            return (wild ? HandIds.WildRoyalFlush : HandIds.RoyalFlush, suited[..5]);

        var groups = RankGroups(sorted);
        if (wild && groups.Find(group => group.Count == 5) is { } five) return (HandIds.FiveOfAKind, five);
        if (suited is not null && FiveInARow(suited) is { } straightFlush) return (HandIds.StraightFlush, straightFlush);
        if (groups.Find(group => group.Count == 4) is { } four) return (HandIds.FourOfAKind, WithKickers(four, sorted));

        var three = groups.Find(group => group.Count == 3);
        // Groups come highest first, so K K K 9 9 9 4 gives kings over nines; the slice drops the
        // third nine.
        if (three is not null && groups.Find(group => group != three && group.Count >= 2) is { } two) return (HandIds.FullHouse, [.. three, .. two[..2]]);
        if (suited is not null) return (HandIds.Flush, suited[..5]);
        if (FiveInARow(sorted) is { } straight) return (HandIds.Straight, straight);
        if (three is not null) return (HandIds.Trips, WithKickers(three, sorted));
        // With three pairs the lowest is only a kicker candidate: K K 9 9 5 5 A keeps the ace.
        return groups.FindAll(group => group.Count == 2) switch
        {
            [var high, var low, ..] => (HandIds.TwoPair, WithKickers([.. high, .. low], sorted)),
            [var pair] => (HandIds.OnePair, WithKickers(pair, sorted)),
            _ => (HandIds.HighCard, WithKickers([], sorted)),
        };
    }

    static (int Id, List<Card> Cards) BestThree(List<Card> sorted)
    {
        var suited = SuitGroup(sorted, 3);
        if (suited is [{ Rank: Card.Ace }, { Rank: 13 }, { Rank: 12 }, ..]) return (HandIds.MiniRoyal, suited);
        if (suited is not null && ThreeInARow(suited) is { } straightFlush) return (HandIds.MiniStraightFlush, straightFlush);

        var groups = RankGroups(sorted);
        if (groups.Find(group => group.Count == 3) is { } three) return (HandIds.MiniTrips, three);
        // With three cards a straight outranks a flush, the reverse of the five-card order.
        if (ThreeInARow(sorted) is { } straight) return (HandIds.MiniStraight, straight);
        if (suited is not null) return (HandIds.MiniFlush, suited[..3]);
        return groups.FindAll(group => group.Count == 2) is [var pair] ? (HandIds.OnePair, WithKickers(pair, sorted)) : (HandIds.HighCard, [.. sorted.Take(3)]);
    }

    /// <summary>
    /// Returns all cards of the suit, possibly more than the size, still highest first. When no
    /// suit is large enough, the default entry has a null key and the result is null.
    /// </summary>
    static List<Card>? SuitGroup(List<Card> sorted, int size) =>
        sorted.CountBy(card => card.Suit).FirstOrDefault(suit => suit.Value >= size).Key is { } found ? sorted.FindAll(card => card.Suit == found) : null;

    /// <summary>The ranks held more than once, highest first.</summary>
    static List<List<Card>> RankGroups(List<Card> sorted)
    {
        var groups = new List<List<Card>>();
        for (int start = 0, end = 1; start < sorted.Count; start = end++)
        {
            while (end < sorted.Count && sorted[end].Rank == sorted[start].Rank) end++;
            if (end - start > 1) groups.Add(sorted[start..end]);
        }
        return groups;
    }

    /// <summary>
    /// A repeated rank would break the distance test for runs: 9 8 8 7 6 5 becomes 9 8 7 6 5.
    /// </summary>
    static List<Card> OnePerRank(List<Card> sorted) => [.. sorted.Where((card, index) => index == 0 || sorted[index - 1].Rank != card.Rank)];

    static List<Card>? FiveInARow(List<Card> sorted)
    {
        var distinct = OnePerRank(sorted);
        for (var top = 0; top + 5 <= distinct.Count; top++)
        {
            // Five different falling ranks whose ends are four apart can have no gap.
            if (distinct[top].Rank - distinct[top + 4].Rank == 4) return distinct.GetRange(top, 5);
        }
        // Reached only when no higher run exists. The ace sorts first, so the other four are
        // sought at the end; between 5 and 2 only 4 and 3 fit.
        return distinct is [{ Rank: Card.Ace } ace, .., { Rank: 5 } five, var four, var three, { Rank: 2 } two] ? [ace, two, three, four, five] : null;
    }

    static List<Card>? ThreeInARow(List<Card> sorted) => OnePerRank(sorted) switch
    {
        [var high, _, var low] run when high.Rank - low.Rank == 2 => run,
        [{ Rank: Card.Ace } ace, { Rank: 3 } three, { Rank: 2 } two] => [ace, two, three],
        _ => null,
    };

    /// <summary>
    /// Made cards lead so that the total weighs them before kickers; a short hand simply gets
    /// fewer.
    /// </summary>
    static List<Card> WithKickers(List<Card> made, List<Card> sorted) => [.. made, .. sorted.Where(card => !made.Contains(card)).Take(5 - made.Count)];

    /// <summary>The number written by putting numbers of two or three digits side by side.</summary>
    static long Digits(IEnumerable<int> numbers) => numbers.Aggregate(0L, (total, number) => total * (number < 100 ? 100 : 1000) + number);
}
