namespace Vell.Rules;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class HandEvaluate
{
    public static IReadOnlyList<string> HandNameMini { get; } = ["HIGH CARD", "ONE PAIR", "FLUSH", "STRAIGHT", "TRIPS", "STRAIGHT FLUSH", "MINI ROYAL"];
    public static IReadOnlyList<string> HandNameFlush { get; } = [.. Enumerable.Range(0, 8).Select(size => $"{size}-Card Flush")];
    public static IReadOnlyList<string> HandNameStraightFlush { get; } = [.. Enumerable.Range(0, 8).Select(size => $"{size}-Card Straight Flush")];
}
