namespace Vell.Client;

sealed class InboxFeature : Feature
{
    public override IEnumerable<Badge> Badges => [new(CircleType.Inbox, () => Values.InboxCounts)];
}
