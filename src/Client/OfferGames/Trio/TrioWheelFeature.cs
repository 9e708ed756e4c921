namespace Vell.Client;

sealed class TrioWheelFeature : Feature
{
    public override IEnumerable<Badge> Badges => [new(CircleType.TrioWheelSpins, () => Values.BonusState.TrioWheel?.IsSpinable == true ? 1 : 0)];
}
