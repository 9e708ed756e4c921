namespace Vell.Server;

/// <summary>A subscription: its extras at once, and a gift on each of the following days. Days on which the member stays away are paid later.</summary>
sealed class ClubOffer(string id, OfferPacket packet) : PacketOffer(id, Sale.Endless, [packet], ProductType.Subscription)
{
    public override bool IsLocked(OfferVisit visit, OfferPacket packet) => MemberOf(visit.World, visit.Account)?.LastDay > visit.World.Today;

    public override Reward Deliver(OfferVisit visit, OfferPacket packet)
    {
        PayDueDays(visit.World, visit.Account);
        var member = visit.Account.State<ClubMember>();
        member.PaidDay = visit.World.Today;
        member.LastDay = Math.Max(member.LastDay, member.PaidDay) + StandInReceipt.SubscriptionDays;
        return packet.Extras;
    }

    public void PayDueDays(World world, Account account)
    {
        if (MemberOf(world, account) is not { } member) return;
        var days = Math.Min(world.Today, member.LastDay) - member.PaidDay;
        if (days < 1) return;

        account.State<ClubMember>().PaidDay += days;
        var gifts = Enumerable.Repeat(Packets[0].Inside, days).Aggregate((sum, gift) => sum + gift);
        world.Cashier.Grant(account, gifts with { Chips = 0 });
        world.Inbox.SendWinnings(account, HouseDesk.Club, gifts.Chips);
    }

    /// <summary>Days that were paid while the clock was ahead leave the others as many as they are.</summary>
    static ClubMember? MemberOf(World world, Account account)
    {
        if (account.Peek<ClubMember>() is not { } member || !world.Gifts.WasAhead(member.PaidDay)) return account.Peek<ClubMember>();
        member = account.State<ClubMember>();
        member.LastDay -= member.PaidDay - world.Today;
        member.PaidDay = world.Today;
        return member;
    }
}
