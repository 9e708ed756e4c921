namespace Vell.Client;

sealed class LuckyBonusFeature : Feature
{
    static BonusStateResponse State => Values.BonusState;

    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.LuckyBonus, () => State.IsReady && State.IsLuckyNotification()),
        new(CircleType.LuckyVideoCount, () => (int)(Values.GameSettings?.Config.Limits.LuckyVideo - State.LuckyVideoCount ?? 0)),
    ];
}
