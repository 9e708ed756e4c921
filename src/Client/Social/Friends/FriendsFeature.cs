/*
 * Supplies the numbers for the invite and online badges, and takes the invite count from each
 * arriving state.
 */
namespace Vell.Client;

sealed class FriendsFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.FriendsInvite, () => Values.InvitesCount),
        new(CircleType.OnlineFriends, () => Values.OnlineFriendCount),
    ];

    public override void StateArrived(BonusStateResponse state) => Values.InvitesCount = state.InvitesCount;
}
