namespace Vell.Client;

/// <param name="NameKey">The text on the felt; none for a place that only holds chips.</param>
public sealed record BetSpot(string? NameKey, SpotKind Kind)
{
    public static readonly BetSpot Ante = new("History/Name/Ante", SpotKind.Main), Bonus = new("History/Name/Bonus", SpotKind.Side);
    public static readonly BetSpot Call = new("History/Name/Call", SpotKind.Later), Play = new("History/Name/Play", SpotKind.Later);

    /// <summary>In place of a ring for each seat.</summary>
    public BetField? Field { get; init; }
}
