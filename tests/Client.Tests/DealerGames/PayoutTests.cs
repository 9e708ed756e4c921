/*
 * Checks the order and timing of payout steps and the rows of the pay table, without showing a
 * table. PayoutTimeline.Of turns results into timed steps, and the pairs passed to it tie each
 * spot to its entry in Bet. Steps puts them in time order for comparison.
 */
using static Vell.Client.PayoutMove;

namespace Vell.Client.Tests;

public class PayoutTests : ClientTest
{
    [AvaloniaFact]
    public void All_lost_bets_are_taken_before_the_first_is_paid()
    {
        // Seat 0 loses spot 1 and seat 2 loses all three, so four folds come first. Entry 4 holds
        // the total of 30 + 60, which is added last.
        Assert.Equal(
        [
            new(0.1, Fold, 0, 1), new(0.2, Fold, 2, 0), new(0.3, Fold, 2, 1), new(0.4, Fold, 2, 2), new(1.5, Pay, 0, 0, 30), new(1.6, Pay, 0, 2, 60),
            new(4.1, PayoutMove.Winner, 0, 0, 500), new(4.5, Collect, 0, 0), new(4.6, Collect, 0, 2), new PayoutStep(4.9, Increment, 0, 0, 90),
        ], Steps(new() { SitNo = 0, Bet = [30, 0, 60, 0, 90], SitInChip = 500 }, new() { SitNo = 2, Bet = [0, 0, 0, 0, 0] }));
    }

    [AvaloniaFact]
    public void A_returned_bet_makes_no_winner_and_a_short_result_loses_the_rest() =>
        Assert.Equal([Fold, Fold, Pay, Collect], Steps(new TrioBetInfo { Bet = [-1] }).Select(step => step.Move));

    [AvaloniaTheory]
    [InlineData(0, 0), InlineData(50, 1)]
    public void At_blackjack_the_spots_make_the_winner_and_not_the_total(long won, int winners)
    {
        // Entry 5 holds 90 but belongs to no pair, so it makes no winner; a positive entry 0 does.
        var steps = PayoutTimeline.Of([new() { Bet = [won, 0, 0, 0, 0, 90, 0] }], BlackJackController.Facts, [(0, 0), (1, 6), (4, 4)]);
        Assert.Equal(winners, steps.Count(step => step.Move == PayoutMove.Winner));
    }

    [AvaloniaTheory]
    [InlineData(1, "5:1 4:1 1:1", 0, 0, 0, 1, 4, 5, 6), InlineData(2, "10:1 8:1 2:1", 1, 4, 5, 6)]
    public void The_pay_table_begins_with_the_best_hand_and_follows_the_multiplier(int multiplier, string ratios, params int[] pays)
    {
        // Zeros make no row, nor does the last entry; 5, 4 and 1 remain, doubled to 10, 8 and 2.
        var play = PaySection.Of(PokerMode.Trio, new() { Trio = { Play = pays } }, multiplier)[0];
        Assert.Equal(ratios, string.Join(' ', play.Rows.Select(row => row.Pays)));
        Assert.Equal(["Straight Flush", "Three of a Kind", "Straight"], play.Rows.Select(row => row.Hand));
    }

    /// <summary>
    /// Rounded, because sums of fractions would otherwise miss the expected times by a hair.
    /// </summary>
    static IEnumerable<PayoutStep> Steps(params TrioBetInfo[] results) =>
        PayoutTimeline.Of(results, new(), [(0, 0), (1, 1), (2, 2)]).Select(step => step with { At = Math.Round(step.At, 3) }).OrderBy(step => step.At);
}
