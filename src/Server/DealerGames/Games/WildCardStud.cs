/*
 * Compares two five-card hands with jokers wild, the dealer's lying on the board. There is one
 * decision: Advise measures the hand against two fixed thresholds, evaluated by the same Wild
 * method that Results uses, so jokers count alike in both. A fold clears all four spots, trips
 * included.
 */
namespace Vell.Server;

/// <summary>Ante, blind, trips and a play of one or two antes, with five jokers. Against a dealer without a pair the ante comes back.</summary>
sealed class WildCardStud : CardGame
{
    static readonly HandResponse WeakestPlay = Wild(HandEvaluate.ToCardValues("As Kh 6d 4c 3c"));
    static readonly HandResponse WeakestDouble = Wild(HandEvaluate.ToCardValues("Js Jh Td 4c 3c"));

    public override PokerMode Mode => PokerMode.WildCardStud;
    public override BetLayout Layout { get; } = new(Spots: 4, Open: [0, 1, 2]) { AnteSpots = 2, Reserve = 1 };
    public override Phase[] Phases { get; } = [Phase.Decision, Phase.Showdown, Phase.DealerHand];

    /// <summary>
    /// The higher threshold must be tested first, since a hand worth two antes also passes the
    /// lower one.
    /// </summary>
    public override int Advise(int step, Wager wager, List<Card> board) =>
        Wild(wager.Cards) is var hand && hand.CompareTo(WeakestDouble) >= 0 ? 2 : hand.CompareTo(WeakestPlay) >= 0 ? 1 : Choices.Pass;

    public override long[] Results(Wager wager, Deal deal)
    {
        var (hand, dealer) = (Wild(wager.Cards), Wild(deal.Board));
        var comparison = hand.CompareTo(dealer);
        return
        [
            Duel(dealer.Id >= HandIds.OnePair ? comparison : 0, wager.Ante),
            Duel(comparison, wager.Stakes[1], WildCardStudRatios.Blind[hand.Id]),
            wager.Stakes[2] * WildCardStudRatios.Trips[hand.Id],
            Duel(comparison, wager.Stakes[3]),
        ];
    }

    static HandResponse Wild(List<Card> cards) => HandEvaluate.JokerEvaluate(cards, isWildCard: true);
}
