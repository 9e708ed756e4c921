namespace Vell.Rules;

/// <summary>The pay table of video poker, which the player raises row by row, and the hands that are in play.</summary>
public static class VideoPokerRules
{
    public const int TopLevel = 99, Hands = 5, HandSize = 5;

    const double LevelBonus = 0.025;

    public static long Payout(VideoPokerConfig config, VideoPokerPacket packet, int handId, int level)
    {
        var basis = config.PayOuts.ElementAtOrDefault(handId);
        return config.Ratio.ElementAtOrDefault((int)packet) * (basis + level * (long)(basis * LevelBonus));
    }

    /// <summary>The gold that takes a row from this level to the next.</summary>
    public static int LevelPrice(VideoPokerConfig config, int level) => config.LevelUpGold * (level + 1);

    public static int[] ExtraHands(VideoPokerConfig config, int bestHandId, int totalDeals) =>
        [.. new[] { 1, 2, bestHandId >= config.Hand3 ? 3 : 0, totalDeals >= config.Hand4 ? 4 : 0 }.Where(hand => hand > 0)];

    /// <summary>The cards that only fill a hand up.</summary>
    public static string[] SideCards(IEnumerable<string> cards)
    {
        var hand = HandEvaluate.Evaluate(HandEvaluate.ToCardValues(cards));
        var making = hand.Id switch { HandIds.OnePair => 2, HandIds.Trips => 3, HandIds.TwoPair or HandIds.FourOfAKind => 4, _ => HandSize };
        return [.. hand.GetCards.Skip(making)];
    }
}
