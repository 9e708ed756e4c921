/*
 * Lights the referral badge while there are referral chips to claim.
 */
namespace Vell.Client;

sealed class ReferralFeature : Feature
{
    public override IEnumerable<Badge> Badges => [new(CircleType.Referral, () => Values.BonusState.RefAvailableChip > 0)];
}
