/*
 * Compares two seven-card hands by their flushes, with the dealer's hand lying on the board. One
 * evaluation by Flush serves the allowed bets, the advice, the payouts and the jackpot; its Id is
 * read as the flush's length and its Straight as the run within it.
 */
namespace Vell.Server;

/// <summary>Ante, flush bonus, straight flush bonus and call: the longer flush of seven cards wins. The dealer needs three to a nine.</summary>
sealed class HighCardFlush(HighCardFlushRatios pays) : CardGame
{
    const int LongestRun = 8;

    public override PokerMode Mode => PokerMode.HighCardFlush;
    public override BetLayout Layout { get; } = new(Spots: 4, Open: [0, 1, 2]) { Reserve = 1 };
    public override Phase[] Phases { get; } = [Phase.Decision, Phase.Showdown, Phase.DealerHand];
    public override int BoardCards => 7;
    /// <summary>
    /// A fold clears only the ante, so both bonus bets are still settled by Results.
    /// </summary>
    protected override int Forfeits => 1;

    public override int[] Bets(int step, Wager wager) => Choices.Bets(Mode, step, Flush(wager.Cards).Id);

    public override int Advise(int step, Wager wager, List<Card> board) => IsAtLeast(Flush(wager.Cards), threeTo: 10) ? Bets(step, wager)[^1] : Choices.Pass;

    public override long[] Results(Wager wager, Deal deal)
    {
        var (hand, dealer) = (Flush(wager.Cards), Flush(deal.Board));
        var (qualifies, comparison) = (IsAtLeast(dealer, threeTo: 9), hand.CompareTo(dealer));
        return
        [
            Duel(qualifies ? comparison : 1, wager.Ante),
            wager.Stakes[1] * pays.Flush[hand.Id],
            wager.Stakes[2] * pays.Straight[hand.Straight.Count],
            Duel(qualifies ? comparison : 0, wager.Stakes[3]),
        ];
    }

    /// <summary>The longest straight flush in both hands together. Eight cards make the whole jackpot.</summary>
    public override JackpotHand JackpotHand(Wager wager, Deal deal)
    {
        List<Card> run = [.. Flush([.. wager.Cards, .. deal.Board]).Straight.TakeLast(LongestRun)];
        // Shifts the run's length so that eight cards land on RoyalFlush and seven one rank below;
        // TakeLast has already capped longer runs at eight.
        return new(run.Count + HandIds.RoyalFlush - LongestRun) { Cards = run };
    }

    static HandResponse Flush(List<Card> cards) => HandEvaluate.HighCardFlushEvaluate(cards);

    /// <summary>
    /// Four or more suited cards pass whatever their ranks; exactly three need a highest card of at
    /// least threeTo.
    /// </summary>
    static bool IsAtLeast(HandResponse flush, int threeTo) => flush.Id > 3 || (flush.Id == 3 && flush.Cards.Max(card => card.Rank) >= threeTo);
}
