namespace Vell.Client;

/// <summary>How a round is settled: the dealer takes the lost bets and then pays the others, a beat apart.</summary>
public static class PayoutTimeline
{
    /// <summary>The entry of a result for a bet that goes back as it is.</summary>
    public const long Returned = -1;

    public const double Beat = 0.1;

    const double PayAfter = 1.1, IncrementAfter = 4.3;

    /// <param name="settled">The entries of a result that are settled now, each with the spot that it belongs to.</param>
    public static List<PayoutStep> Of(IReadOnlyList<TrioBetInfo> results, DealerGame game, IReadOnlyList<(int Entry, int Spot)> settled)
    {
        List<PayoutStep> steps = [];
        var beats = 0;
        foreach (var result in results)
        {
            foreach (var (spot, _) in Outcomes(result).Where(outcome => outcome.Chips == 0))
                steps.Add(new(++beats * Beat, PayoutMove.Fold, result.SitNo, spot));
        }
        foreach (var result in results)
        {
            foreach (var (spot, chips) in Outcomes(result).Where(outcome => outcome.Chips is > 0 or Returned))
            {
                var at = beats++ * Beat + PayAfter;
                steps.AddRange(new(at, PayoutMove.Pay, result.SitNo, spot, chips), new(at + game.CollectAfter, PayoutMove.Collect, result.SitNo, spot));
            }
            if ((game.WinsBySpots ? Outcomes(result).Sum(outcome => outcome.Chips) : result.Bet.Sum()) < 1) continue;
            steps.Add(new(beats * Beat + game.WinnerAfter, PayoutMove.Winner, result.SitNo, Chips: result.SitInChip));
            steps.Add(new(beats * Beat + IncrementAfter, PayoutMove.Increment, result.SitNo, Chips: result.Bet.ElementAtOrDefault(game.TotalEntry)));
        }
        return steps;

        IEnumerable<(int Spot, long Chips)> Outcomes(TrioBetInfo result) => settled.Select(each => (each.Spot, result.Bet.ElementAtOrDefault(each.Entry)));
    }
}
