/*
 * Lights the badges for a due daily bonus and waiting level rewards, and the reward centre's own
 * badge for either.
 */
namespace Vell.Client;

sealed class RewardCenterFeature : Feature
{
    static bool IsDayDue => Values.BonusState is { IsReady: true, Daily: 0 };
    static bool IsLevelDue => Values.MyInfo.LevelInfo?.LevelDiff > 0;

    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.Daily, () => IsDayDue),
        new(CircleType.LevelUp, () => IsLevelDue),
        new(CircleType.RewardCenter, () => IsDayDue || IsLevelDue),
    ];
}
