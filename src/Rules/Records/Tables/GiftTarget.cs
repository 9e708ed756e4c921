namespace Vell.Rules;

/// <summary>Where a gift can go besides a seat, whose number is its target.</summary>
public static class GiftTarget
{
    public const int None = -1, Dealer = -2, Everyone = 10;

    /// <summary>Known to the client alone: the gift is not sent, but kept at hand.</summary>
    public const int Favorites = 11;
}
