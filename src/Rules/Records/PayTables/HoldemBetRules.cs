namespace Vell.Rules;

/// <summary>
/// Hold'em bet: two hands share a board. Spots 0 to 2 bet on which is the better, the other five on what the better one is, from a flush to a royal flush.
/// The settings carry no pay table for it.
/// </summary>
public static class HoldemBetRules
{
    public const int Tie = 0, Left = 1, Right = 2, DealtCards = 9;

    /// <summary>A hand's id less this is its spot.</summary>
    public const int HandOffset = 2;

    /// <summary>What each spot pays to one. The last two follow the tables' shuffle, which deals them a little less often than a perfect one.</summary>
    public static IReadOnlyList<int> Ratios { get; } = [23, 1, 1, 17, 19, 300, 1800, 16_000];

    /// <summary>One card at a time to the left and the right hand; the board follows.</summary>
    public static HoldemBetCardInfo Deal(IEnumerable<string> deck)
    {
        string[] cards = [.. deck.Take(DealtCards)];
        var deal = new HoldemBetCardInfo { P1 = [cards[0], cards[2]], P2 = [cards[1], cards[3]], Cards = cards[4..] };
        var (left, right) = Hands(deal);
        deal.Win = [left.CompareTo(right) switch { > 0 => Left, < 0 => Right, _ => Tie }, Math.Max(left.Id, right.Id)];
        return deal;
    }

    public static (HandResponse Left, HandResponse Right) Hands(HoldemBetCardInfo deal) => (Best(deal.P1, deal.Cards), Best(deal.P2, deal.Cards));

    /// <summary>What a spot pays to one; 0 if it loses.</summary>
    public static int Odds(int spot, HoldemBetCardInfo deal) =>
        spot == deal.Win[0] || deal.Win[1] >= HandIds.Flush && spot == deal.Win[1] - HandOffset ? Ratios[spot] : 0;

    static HandResponse Best(string[] holes, string[] board) => HandEvaluate.Evaluate(HandEvaluate.ToCardValues([.. holes, .. board]));
}
