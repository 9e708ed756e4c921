namespace Vell.Server;

/// <summary>A subscription: its extras at once, and a gift on each of the following days. Days on which the member stays away are paid later.</summary>
sealed class ClubOffer(string id, OfferPacket packet) : PacketOffer(id, Sale.Endless, [packet], ProductType.Subscription)
{
    public override bool IsLocked(OfferVisit visit, OfferPacket packet) => visit.Account.Peek<ClubMember>()?.LastDay > visit.World.Today;

    public override Reward Deliver(OfferVisit visit, OfferPacket packet)
    {
        PayDueDays(visit.World, visit.Account);
        var member = visit.Account.State<ClubMember>();
        member.PaidDay = Math.Max(member.PaidDay, visit.World.Today);
        member.LastDay = Math.Max(member.LastDay, member.PaidDay) + StandInReceipt.SubscriptionDays;
        return packet.Extras;
    }

    public void PayDueDays(World world, Account account)
    {
        if (account.Peek<ClubMember>() is not { } member) return;
        var days = Math.Min(world.Today, member.LastDay) - member.PaidDay;
        if (days < 1) return;

        account.State<ClubMember>().PaidDay += days;
        var gifts = Enumerable.Repeat(Packets[0].Inside, days).Aggregate((sum, gift) => sum + gift);
        world.Cashier.Grant(account, gifts with { Chips = 0 });
        world.Inbox.SendWinnings(account, HouseDesk.Club, gifts.Chips);
    }
}
