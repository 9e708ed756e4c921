namespace Vell.Rules;

/// <summary>The values of <see cref="HandResponse.Id"/>.</summary>
public static class HandIds
{
    public const int HighCard = 0, OnePair = 1, TwoPair = 2, Trips = 3, Straight = 4;
    public const int Flush = 5, FullHouse = 6, FourOfAKind = 7, StraightFlush = 8, RoyalFlush = 9;

    /// <summary>With wild cards these follow the straight flush.</summary>
    public const int FiveOfAKind = 9, WildRoyalFlush = 10, FiveWilds = 11;

    /// <summary>With three cards these follow the pair.</summary>
    public const int MiniFlush = 2, MiniStraight = 3, MiniTrips = 4, MiniStraightFlush = 5, MiniRoyal = 6;
}
