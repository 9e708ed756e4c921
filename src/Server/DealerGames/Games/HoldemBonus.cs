/*
 * Settles a hold'em game with up to three bets after the ante, one for each decision. Steps count
 * from 1 and double as spot numbers, so spots 1 to 3 hold those bets between the ante in spot 0
 * and the bonus in spot 4. Only a pass in step 1 folds, and it clears just the ante; the bonus is
 * settled regardless.
 */
namespace Vell.Server;

/// <summary>Ante, a bet before each street, and a bonus on the two hole cards. A winner's ante pays only from a straight up.</summary>
sealed class HoldemBonus(HoldemBonusRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.HoldemBonus;
    public override BetLayout Layout { get; } = new(Spots: 5, Open: [0, 4]) { Reserve = 2 };
    public override Phase[] Phases { get; } = [Phase.Decision, Phase.Flop, Phase.Decision, Phase.Street, Phase.Decision, Phase.River, Phase.Showdown];
    public override int DealerHoles => 2;
    protected override int Forfeits => 1;

    public override int SpotOf(int step) => step;

    public override int EntryOf(int step) => step;

    public override int Advise(int step, Wager wager, List<Card> board)
    {
        var (high, low) = (wager.Cards.MaxBy(card => card.Rank)!, wager.Cards.MinBy(card => card.Rank)!);
        // Folds only an unsuited deuce with a seven or lower, a pair of deuces included, since its
        // suits differ too.
        if (step == 1) return low.Rank == 2 && high.Rank <= 7 && high.Suit != low.Suit ? Choices.Pass : 2;
        return Improves(wager.Cards, board) || (step == 2 && high.Rank == Card.Ace) ? 1 : Choices.Pass;
    }

    public override long[] Results(Wager wager, Deal deal)
    {
        var hand = Best([.. wager.Cards, .. deal.Board]);
        var comparison = hand.CompareTo(Best([.. deal.Holes, .. deal.Board]));
        // Odds of 0 make Duel return the ante to a winner below a straight, while a loser still
        // loses it.
        return
        [
            Duel(comparison, wager.Ante, hand.Id >= HandIds.Straight ? 1 : 0),
            .. wager.Stakes[1..4].Select(stake => Duel(comparison, stake)),
            wager.Stakes[4] * pays.Bonus[BonusHand(wager.Cards, deal.Holes)],
        ];
    }

    protected override bool MayCheck(int step) => step > 1;

    /// <summary>
    /// Gives the index into the bonus pays. Arms are tried in order, so the last sees only hands
    /// not matched above: a pair of jacks gives 3, a pair of tens 1, king-queen 0.
    /// </summary>
    public static int BonusHand(List<Card> holes, List<Card> dealer) =>
        (holes.Max(card => card.Rank), holes.Min(card => card.Rank), holes[0].Suit == holes[1].Suit) switch
        {
            (Card.Ace, Card.Ace, _) => dealer.TrueForAll(card => card.Rank == Card.Ace) ? 8 : 7,
            (Card.Ace, 13, var suited) => suited ? 6 : 4,
            (Card.Ace, 12 or 11, var suited) => suited ? 5 : 2,
            var (high, low, _) => high != low ? 0 : high >= 11 ? 3 : 1,
        };
}
