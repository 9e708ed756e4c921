namespace Vell.Server;

/// <summary>The replies that all bonus claims share.</summary>
static class BonusReplies
{
    public static BonusResponse Refused(PurchaseStatus status = PurchaseStatus.Failed) => new() { Success = (int)status, Earnings = new() };

    /// <summary>Grants the reward and tells of it.</summary>
    public static BonusResponse Pay(this World world, Account account, Reward reward)
    {
        var granted = world.Cashier.Grant(account, reward);
        return new()
        {
            Success = (int)PurchaseStatus.Success,
            Chip = granted.Chips,
            Gold = (int)granted.Gold,
            Ticket = granted.Tickets,
            VipPoint = granted.VipPoints,
            VipInfo = granted.VipPoints > 0 ? account.Info.VipInfo : null,
            AlbumPack = granted.AlbumPacks.FirstOrDefault(),
            AlbumPacks = [.. granted.AlbumPacks],
            EndOfDay = world.SecondsToEndOfDay,
        };
    }

    /// <summary>For the bonuses whose chips come broken down: the wheel, the daily, the holiday and the come-back bonus.</summary>
    public static BonusResponse Pay(this World world, Account account, Earnings earnings, Reward extras)
    {
        var reply = world.Pay(account, extras with { Chips = earnings.GrantedReward });
        reply.Chip = earnings.Reward;
        reply.Earnings = earnings;
        return reply;
    }
}
