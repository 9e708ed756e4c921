namespace Vell.Client;

/// <summary>The achievements page of a profile.</summary>
public static class AchievementPage
{
    /// <summary>Whose achievements were shown last.</summary>
    public static AchievementOwner? AchievementOwner { get; set; }
}
