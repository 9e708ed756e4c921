namespace Vell.Rules;

/// <summary>
/// Hold'em 3-5-7: seven cards for the whole table. Spots 0 to 2 bet on the hand that the first three, the first five and all seven make,
/// the last spot on none of them paying. The settings carry no pay tables for it.
/// </summary>
public static class Holdem357Rules
{
    public const int Stages = 3, AllLose = 3, AllLoseOdds = 1;

    /// <summary>The lowest pair that pays among five cards.</summary>
    const int LeastPair = 6;

    /// <summary>By stage and hand id.</summary>
    public static IReadOnlyList<IReadOnlyList<int>> Ratios { get; } =
    [
        [0, 1, 4, 6, 25, 40, 100],
        [0, 1, 2, 3, 10, 15, 25, 100, 500, 2000],
        [0, 0, 0, 3, 4, 6, 7, 40, 100, 500],
    ];

    /// <summary>How many cards make the hand of a stage.</summary>
    public static int Size(int stage) => 3 + 2 * stage;

    public static HandResponse Hand(int stage, IEnumerable<Card> cards) => HandEvaluate.Evaluate(cards.Take(Size(stage)), threeCard: stage == 0);

    /// <summary>What a spot pays to one; 0 if it loses.</summary>
    public static int Odds(int spot, IReadOnlyList<Card> cards)
    {
        if (spot == AllLose) return Enumerable.Range(0, Stages).All(stage => Odds(stage, cards) == 0) ? AllLoseOdds : 0;
        var hand = Hand(spot, cards);
        return spot == 1 && hand is { Id: HandIds.OnePair, Cards: [{ Rank: < LeastPair }, ..] } ? 0 : Ratios[spot][hand.Id];
    }
}
