namespace Vell.Client;

/// <summary>What the profile viewer has loaded last.</summary>
sealed class ShownProfile
{
    public PlayerProfile Profile { get; set; } = new();
    public AchievementOwner? Achievements { get; set; }
}
