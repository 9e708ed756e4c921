namespace Vell.Client;

/// <param name="NameKey">The text on the felt; none for a place that only holds chips.</param>
public sealed record BetSpot(string? NameKey, SpotKind Kind)
{
    public static readonly BetSpot Ante = new("Dealer/Spot/Ante", SpotKind.Main), Bonus = new("Dealer/Spot/Bonus", SpotKind.Side);
    public static readonly BetSpot Call = new("Dealer/Spot/Call", SpotKind.Later), Play = new("Dealer/Spot/Play", SpotKind.Later);
}
