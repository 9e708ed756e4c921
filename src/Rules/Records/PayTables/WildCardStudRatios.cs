namespace Vell.Rules;

/// <summary>The pay tables of wild card stud by hand id, which the settings do not carry.</summary>
public static class WildCardStudRatios
{
    /// <summary>For beating the dealer; below the first ratio the bet comes back.</summary>
    public static IReadOnlyList<int> Blind { get; } = [0, 0, 0, 0, 1, 1, 2, 2, 5, 10, 25, 1000];

    public static IReadOnlyList<int> Trips { get; } = [0, 0, 0, 1, 3, 4, 6, 8, 25, 60, 100, 2000];
}
