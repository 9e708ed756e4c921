/*
 * Tests the hand rankings: the plain Evaluate, its variants for jokers, Omaha and high card flush,
 * and the fast CardSet.Strength. The tables fix the id, the chosen cards and the total of single
 * hands, all compared in Check. The random tests then measure one ranking against another: jokers
 * against a search through the cards they could be, and the fast strength against the plain order.
 * Their seeds are fixed, so a failure comes again on the next run.
 */
using static Vell.Rules.HandEvaluate;

namespace Vell.Rules.Tests;

public class HandEvaluateTests
{
    /// <summary>
    /// The total takes three digits for each chosen card, 100 plus its rank, so As Ah Kd 9c 3s
    /// gives 114 114 113 109 103. In the straight from ace to five the ace counts 101 and comes
    /// last in the total, though it is listed first.
    /// </summary>
    [Theory]
    [InlineData("3s Kd As 9c Ah 2d", 1, "As Ah Kd 9c 3s", 114114113109103)]
    [InlineData("As 2d 3c 4h 5s Kd Kc", 4, "As 2d 3c 4h 5s", 105104103102101)]
    [InlineData("As 2d 3c 4h 5s 6d", 4, "6d 5s 4h 3c 2d", 106105104103102)]
    [InlineData("2s 2d 2c 9h 9s 9d Ac", 6, "9h 9s 9d 2s 2d", 109109109102102)]
    [InlineData("2s 5d 5c 9h 9s Jd Jc", 2, "Jd Jc 9h 9s 5d", 111111109109105)]
    [InlineData("9h Th Jh Qh Kh Ah", 9, "Ah Kh Qh Jh Th", 114113112111110)]
    [InlineData("7s 7d", 1, "7s 7d", 107107)]
    public void Five_cards(string cards, int id, string chosen, long total) => Check(Evaluate(ToCardValues(cards)), id, chosen, total);

    /// <summary>
    /// The ids have an order of their own here: a straight, 3, stands above a flush, 2. Of four
    /// cards the best three are chosen.
    /// </summary>
    [Theory]
    [InlineData("Qs Ks As", 6, "As Ks Qs", 114113112)]
    [InlineData("3s 2s As", 5, "As 2s 3s", 103102101)]
    [InlineData("2s 2d 2c", 4, "2s 2d 2c", 102102102)]
    [InlineData("Qs Kd As", 3, "As Kd Qs", 114113112)]
    [InlineData("Ks 2s As", 2, "As Ks 2s", 114113102)]
    [InlineData("Ks 2s 2d", 1, "2s 2d Ks", 102102113)]
    [InlineData("Ks Qs Jd 2c", 0, "Ks Qs Jd", 113112111)]
    public void Three_cards(string cards, int id, string chosen, long total) => Check(Evaluate(ToCardValues(cards), threeCard: true), id, chosen, total);

    /// <summary>
    /// A joker counts as the card it stands for: 105 in As 4d 3c 2h Xs, where it is the five, and
    /// 114 in the flush of hearts, where it is the ace. With wild, five kings are a hand of their
    /// own with id 9; without it, four aces and a joker stay at 7 and the joker counts as a king.
    /// </summary>
    [Theory]
    [InlineData("Xs Xh Xd Xc Xx", true, 11, "Xs Xh Xd Xc Xx", 9999999999)]
    [InlineData("Ks Kh Kd Xs Xh", true, 9, "Ks Kh Kd Xs Xh", 113113113113113)]
    [InlineData("Ah Kh Qh Jh Xs", true, 10, "Ah Kh Qh Jh Xs", 114113112111110)]
    [InlineData("As Ah Ad Ac Xs", false, 7, "As Ah Ad Ac Xs", 114114114114113)]
    [InlineData("5s 4d 3c 2h Xs", false, 4, "Xs 5s 4d 3c 2h", 106105104103102)]
    [InlineData("As 4d 3c 2h Xs", false, 4, "Xs 4d 3c 2h As", 105104103102101)]
    [InlineData("4s 4d 9c 9h Xs", false, 6, "9c 9h Xs 4s 4d", 109109109104104)]
    [InlineData("9h 7h 4h 2h Xs Kc Qd", false, 5, "Xs 9h 7h 4h 2h", 114109107104102)]
    [InlineData("9h 7d 4h 2h Xs Kc", false, 1, "Kc Xs 9h 7d 4h", 113113109107104)]
    [InlineData("Xs Xh", false, 1, "Xs Xh", 114114)]
    [InlineData("Xs Xh Xd", false, 3, "Xs Xh Xd", 114114114)]
    [InlineData("Xs", false, 0, "Xs", 114)]
    public void Jokers(string cards, bool wild, int id, string held, long total) => Check(JokerEvaluate(ToCardValues(cards), null, wild), id, held, total);

    /// <summary>
    /// Four hole cards and the ten would make a straight, but only two may be used, so the pair of
    /// nines on the board wins. With no board, just two hole cards are chosen.
    /// </summary>
    [Theory]
    [InlineData("Ah Kh Qh Jh", "2h 3h 9s 9d Tc", 1, "9s 9d Ah Kh Tc", 109109114113110)]
    [InlineData("Ah 3d 3c Jh", "", 1, "3d 3c", 103103)]
    public void Omaha_takes_exactly_two_hole_cards(string hole, string board, int id, string chosen, long total) =>
        Check(OmahaEvaluate(ToCardValues(hole), ToCardValues(board)), id, chosen, total);

    /// <summary>
    /// Here each card takes two digits, 10 plus its rank, highest first: ace, 7 and 2 give 24 17
    /// 12. The chosen cards keep the order in which they were dealt. The run is found apart from
    /// the flush, and the ace may be low in it.
    /// </summary>
    [Theory]
    [InlineData("7h Ah 2h Ks Qs 9s 3d", 3, "7h Ah 2h", 241712, "")]
    [InlineData("As 2s 3s 9s 4d 5d 6d", 4, "As 2s 3s 9s", 24191312, "As 2s 3s")]
    [InlineData("As 2s 3s 9s 4d 5d 6d 7d", 0, "", 0, "4d 5d 6d 7d")]
    public void High_card_flush(string cards, int id, string chosen, long total, string run)
    {
        var hand = HighCardFlushEvaluate(ToCardValues(cards));
        Check(hand, id, chosen, total);
        Assert.Equal(run, string.Join(' ', hand.Straight));
    }

    [Fact]
    public void One_joker_is_worth_the_best_card_it_could_be()
    {
        var random = new Random(1);
        for (var round = 0; round < 2000; round++)
        {
            var deck = Shuffled(random, Deck.Holdem);
            // Tries each card that is not among the six held in the joker's place.
            var best = deck[6..].Select(card => Evaluate([card, .. deck[..6]])).Max()!;
            Assert.Equal(0, best.CompareTo(JokerEvaluate([new("Xs"), .. deck[..6]])));
        }
    }

    [Theory]
    [InlineData(2, 3000)]
    [InlineData(3, 400)]
    [InlineData(4, 40)]
    public void Several_jokers_are_worth_the_best_cards_they_could_be(int jokers, int rounds)
    {
        var random = new Random(3);
        IReadOnlyList<Card>[] decks = [Deck.Holdem, Deck.Royal79, Deck.Red];
        for (var round = 0; round < rounds; round++)
        {
            var real = Shuffled(random, decks[round % 3])[..(7 - jokers)];
            Card[] cards = [.. Deck.Joker.TakeLast(jokers), .. real];
            // Searches on bit sets and turns the best set back into cards, so that the plain
            // ranking can judge it against JokerEvaluate.
            var best = Best(CardSet.Of(real), jokers, 0);
            var hand = Evaluate(Deck.Holdem.Where(card => (CardSet.Of(card) & best.Cards) != 0));
            Assert.True(hand.CompareTo(JokerEvaluate(cards)) == 0, $"{string.Join<Card>(' ', cards)} can be {hand.AllCards(" ")}.");
        }

        static (uint Strength, ulong Cards) Best(ulong held, int missing, int from)
        {
            var best = (CardSet.Strength(held), held);
            for (var bit = from; missing > 0 && bit < 64; bit++)
            {
                // Each suit takes 16 bits, of which the lowest 13 are cards. Going on from bit + 1
                // tries each set of added cards once, not in every order.
                if (bit % 16 < 13 && Best(held | 1UL << bit, missing - 1, bit + 1) is var other && other.Strength > best.Item1) best = other;
            }
            return best;
        }
    }

    [Fact]
    public void The_fast_ranking_orders_hands_as_the_plain_one_does()
    {
        var random = new Random(2);
        IReadOnlyList<Card>[] decks = [Deck.Holdem, Deck.Royal79, Deck.Red];
        var hands = Enumerable.Range(0, 30_000).Select(round => Shuffled(random, decks[round % 3])[..7])
            .Select(cards => (Plain: Evaluate(cards), Fast: CardSet.Strength(CardSet.Of(cards)))).OrderBy(hand => hand.Fast).ToList();
        // Makes sure that the sample holds ten different ids; otherwise the comparison below could
        // pass without meeting the rare hands.
        Assert.Equal(10, hands.DistinctBy(hand => hand.Plain.Id).Count());
        // The list is sorted by the fast strength, so comparing neighbours is enough. Equal
        // strengths must be equal in the plain ranking too.
        foreach (var (lower, higher) in hands.Zip(hands.Skip(1))) Assert.Equal(lower.Fast.CompareTo(higher.Fast), lower.Plain.CompareTo(higher.Plain));
    }

    static Card[] Shuffled(Random random, IReadOnlyList<Card> deck)
    {
        // A copy, because Shuffle works in place and the decks are shared by all rounds.
        Card[] cards = [.. deck];
        random.Shuffle(cards);
        return cards;
    }

    static void Check(HandResponse hand, int id, string cards, long total) => Assert.Equal((id, cards, total), (hand.Id, hand.AllCards(" "), hand.Total));
}
