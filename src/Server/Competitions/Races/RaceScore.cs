namespace Vell.Server;

/// <summary>What a player has to show in a jackpot race: the better hand leads, and among equal kinds the more points.</summary>
sealed record RaceScore(long Points, int HandId = 0, string[]? Cards = null) : IComparable<RaceScore>
{
    public static RaceScore OfHand(HandResponse hand) => new(hand.Total, hand.Id, hand.GetCards);

    public static RaceScore OfRisk(int points) => new(points);

    public int CompareTo(RaceScore? other) => other is null ? 1 : (HandId, Points).CompareTo((other.HandId, other.Points));
}
