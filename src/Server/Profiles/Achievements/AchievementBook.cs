namespace Vell.Server;

/// <summary>A player's way through the achievements.</summary>
sealed class AchievementBook
{
    /// <summary>By <see cref="Deed"/>.</summary>
    public long[] Deeds { get; set; } = new long[ProfileRules.AchievementsPerGroup];

    public int WinsInARow { get; set; }
    public HashSet<int> Claimed { get; set; } = [];
    public HashSet<int> OpenedCases { get; set; } = [];
}
