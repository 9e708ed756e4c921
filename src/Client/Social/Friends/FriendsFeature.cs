namespace Vell.Client;

sealed class FriendsFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.FriendsInvite, () => Values.InvitesCount),
        new(CircleType.OnlineFriends, () => Values.OnlineFriendCount),
    ];
}
