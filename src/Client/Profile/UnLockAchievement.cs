namespace Vell.Client;

/// <summary>Tells that an achievement was unlocked.</summary>
public sealed class UnLockAchievement
{
    public void Show(int achievementId) => Toast.Tell("🏅", "Notice/Achievement");
}
