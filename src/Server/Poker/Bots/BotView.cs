namespace Vell.Server;

/// <summary>All that a bot is told when it must act: no card that a person in its seat could not see.</summary>
/// <param name="Deck">The table's deck, unshuffled.</param>
/// <param name="Pot">The chips bet in the hand so far that the seat can win for its call.</param>
/// <param name="Callers">Those of the opponents who have paid the highest bet, or all they had.</param>
/// <param name="Position">0 for the first seat to act after the flop, 1 for the last.</param>
/// <param name="RaiseRate">In how many of its recent hands the seat with the highest bet raised, 0 to 1.</param>
public sealed record BotView(
    PokerMode Mode, IReadOnlyList<Card> Deck, IReadOnlyList<Card> Own, IReadOnlyList<Card> Board,
    TurnOffer Offer, long Pot, long HighestBet, long BigBlind, int Opponents, int Callers, double Position, double RaiseRate)
{
    /// <summary>How much a big bet is to be believed: little from somebody who raises all the time.</summary>
    public double Respect => Math.Min(1, 1.3 - 1.1 * RaiseRate);

    public static BotView Of(PokerHand hand, HandSeat seat, int maxPlayers, double raiseRate)
    {
        var (live, offer) = (hand.Live, hand.Offer(seat));
        var most = seat.Paid + seat.Bet + offer.Call;
        var pot = hand.Seats.Sum(each => Math.Min(each.Paid + each.Bet, most));
        var callers = live.Count(other => other != seat && (other.Bet == hand.HighestBet || other.IsAllIn));
        var position = live.TakeWhile(other => other != seat).Count() / (live.Count - 1.0);
        return new(
            hand.Mode, Rules.Deck.Of(hand.Mode, maxPlayers), seat.Cards, hand.Board,
            offer, pot, hand.HighestBet, hand.BigBlind, live.Count - 1, callers, position, raiseRate);
    }
}
