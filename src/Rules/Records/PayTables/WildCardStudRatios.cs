namespace Vell.Rules;

/// <summary>The pay tables of wild card stud by hand id, which the settings do not carry.</summary>
public static class WildCardStudRatios
{
    /// <summary>For beating the dealer; below the first ratio the bet comes back.</summary>
    public static IReadOnlyList<int> Blind { get; } = [0, 0, 0, 0, 2, 3, 5, 7, 15, 30, 100, 1000];

    public static IReadOnlyList<int> Trips { get; } = [0, 0, 0, 1, 5, 7, 9, 12, 30, 60, 100, 2000];
}
