/*
 * Settles a hold'em game with a single play bet in spot 3, offered before the flop, after it and
 * after the river. Once that spot is filled, MustDecide skips the later decisions. Passing is a
 * check in steps 1 and 2 but a fold in step 3, which clears all four spots, trips included. Advise
 * and Results share the Trips sum.
 */
namespace Vell.Server;

/// <summary>
/// Ante, blind, trips and play: one bet, the earlier the higher. Against a dealer without a pair the ante comes back. All but the ante can be multiplied.
/// </summary>
sealed class Ultimate(UltimateRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.Ultimate;
    public override BetLayout Layout { get; } = new(Spots: 4, Open: [0, 1, 2]) { AnteSpots = 2, Reserve = 1 };
    public override int DealerHoles => 2;

    public override Phase[] Phases { get; } =
        [Phase.Decision, Phase.Flop, Phase.Decision, Phase.Street, Phase.River, Phase.Decision, Phase.Multiplier, Phase.Showdown];

    public override bool MustDecide(Wager wager) => wager.Stakes[3] == 0;

    /// <summary>
    /// The last step also plays when the trips bet already pays, because a fold would forfeit that
    /// win.
    /// </summary>
    public override int Advise(int step, Wager wager, List<Card> board) => step switch
    {
        1 => IsStrongStart(wager.Cards) ? 4 : Choices.Pass,
        2 => Improves(wager.Cards, board) ? 2 : Choices.Pass,
        _ => Improves(wager.Cards, board) || DealerOuts(wager.Cards, board) < 21 || Trips(wager, Best(board)) > 0 ? 1 : Choices.Pass,
    };

    /// <summary>
    /// A dealer below a pair only returns the ante; blind and play are still compared. Blind odds
    /// of 0 give a winner the stake back.
    /// </summary>
    public override long[] Results(Wager wager, Deal deal)
    {
        var (hand, dealer) = (Best([.. wager.Cards, .. deal.Board]), Best([.. deal.Holes, .. deal.Board]));
        var comparison = hand.CompareTo(dealer);
        return
        [
            Duel(dealer.Id >= HandIds.OnePair ? comparison : 0, wager.Ante),
            Duel(comparison, wager.Stakes[1], pays.Blind[hand.Id] * deal.Multiplier),
            Trips(wager, hand) * deal.Multiplier,
            Duel(comparison, wager.Stakes[3], deal.Multiplier),
        ];
    }

    protected override bool MayCheck(int step) => step < 3;

    static bool IsStrongStart(List<Card> holes)
    {
        var (high, low, suited) = (holes.Max(card => card.Rank), holes.Min(card => card.Rank), holes[0].Suit == holes[1].Suit);
        // Being suited lowers the kicker needed: queen-seven is strong when suited, but unsuited
        // it takes an eight.
        return high == low ? low >= 3 : high switch
        {
            Card.Ace => true,
            13 => suited || low >= 5,
            12 => low >= (suited ? 6 : 8),
            11 => low >= (suited ? 8 : 10),
            _ => false,
        };
    }

    /// <summary>The unseen cards that beat the player on their own.</summary>
    static int DealerOuts(List<Card> holes, List<Card> board)
    {
        // Each card is a set of bits, so & finds cards already seen and | adds one to the board.
        // With seven cards seen, 45 of 52 remain, and Advise plays when fewer than 21 of them beat
        // the player.
        var (seen, shared) = (CardSet.Of([.. holes, .. board]), CardSet.Of(board));
        return Deck.Holdem.Select(CardSet.Of).Count(card => (card & seen) == 0 && CardSet.Strength(shared | card) > CardSet.Strength(seen));
    }

    long Trips(Wager wager, HandResponse hand) => wager.Stakes[2] * pays.Trips[hand.Id];
}
