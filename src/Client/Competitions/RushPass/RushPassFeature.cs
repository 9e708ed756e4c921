namespace Vell.Client;

sealed class RushPassFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
        [new(CircleType.RushPass, () => Values.GameSettings is { } settings ? Values.RushInfo.CollectableBonus(settings.Config.Rush) : 0)];
}
