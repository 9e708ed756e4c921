/*
 * Keeps the count of collectable achievements, which an arriving state replaces and new
 * achievements raise, each with its announcement. The badges of the metals count from the owner
 * shown last instead, and stay at 0 until there is one.
 */
namespace Vell.Client;

sealed class AchievementFeature : Feature
{
    /// <summary>
    /// The profile button's badge is 0 on another player's profile.
    /// </summary>
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.Achievements, () => Values.CollectableAchievement),
        new(CircleType.ProfileAchievementButton, () => ProfileViewer.PProfile.IsCurrentUser() ? Values.CollectableAchievement : 0),
        new(CircleType.ProfileAchievementBronze, () => InGroup(0)),
        new(CircleType.ProfileAchievementSilver, () => InGroup(1)),
        new(CircleType.ProfileAchievementGold, () => InGroup(2)),
    ];

    static int InGroup(int group) => AchievementPage.AchievementOwner?.CollectableForNotification(group) ?? 0;

    public override void StateArrived(BonusStateResponse state) => Values.CollectableAchievement = state.CollectableAchievement;

    public static void Achieved(int[] ids)
    {
        Master.Log("Achieved: " + Use.ToJson(ids), "white");
        Values.CollectableAchievement += ids.Length;
        foreach (var id in ids) Viewers.UnLockAchievement.Show(id);
    }
}
