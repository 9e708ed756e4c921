namespace Vell.Rules;

/// <summary>What both sides know of profiles, though no message carries it.</summary>
public static class ProfileRules
{
    public const int ShortestName = 3, LongestName = 20;
    public const int ShortestReport = 20, LongestReport = 255, ReportReasons = 6;

    /// <summary>The width and height of an uploaded picture.</summary>
    public const int PictureSide = 500;

    public const int AchievementGroups = 3, AchievementsPerGroup = 10, Achievements = AchievementGroups * AchievementsPerGroup;

    /// <summary>The ring series that can be worn are the items from <see cref="FirstRingItem"/> on.</summary>
    public const int FirstRingItem = 101, RingSeries = 5;

    public static bool IsRingItem(int item) => item is >= FirstRingItem and < FirstRingItem + RingSeries;
}
