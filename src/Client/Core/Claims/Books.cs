namespace Vell.Client;

/// <summary>The client's one door for rewards: it books what the server's cashier has granted, in the same way.</summary>
public static class Books
{
    /// <summary>Something besides the balances of the <see cref="Purse"/> has been booked, such as tickets or experience.</summary>
    public static event Action? Changed;

    extension(Reward reward)
    {
        /// <summary>What the reply to a bonus claim grants; none when it was refused.</summary>
        public static Reward? Of(BonusResponse bonus) => bonus.Success != 1 ? null : new()
        {
            Chips = bonus.Chip,
            Gold = bonus.Gold,
            Tickets = bonus.Ticket,
            VipPoints = bonus.VipPoint,
            FreeSpins = bonus.FreeSpin,
            AlbumPacks = [.. bonus.AlbumPacks.Prepend(bonus.AlbumPack).OfType<AlbumPackItem>().DistinctBy(pack => pack.Id)],
        };

        /// <summary>The same for the bonuses whose chips come broken down: the wheel, the daily, the holiday and the come-back bonus.</summary>
        public static Reward? OfEarnings(BonusResponse bonus) =>
            Of(bonus) is { } granted ? granted with { Chips = bonus.Earnings?.GrantedReward ?? 0 } : null;
    }

    /// <summary>Event points are left to the caller, who knows their event. Boosters and the chip box come by push.</summary>
    public static void Grant(Reward reward)
    {
        var me = Values.MyInfo;
        me.Chip += reward.Chips;
        me.Gold += reward.Gold;
        Values.BonusState.Ticket += reward.Tickets;
        if (reward.FreeSpins > 0) Values.BonusState.FreeSpin.Add(reward.FreeSpins);
        foreach (var pack in reward.AlbumPacks) AlbumPacks.Add(pack);
        if (reward.VipPoints > 0) AddVipPoints(reward.VipPoints);
        CircleNotifications.Check(CircleType.RewardCenter);
        Changed?.Invoke();
    }

    static void AddVipPoints(int points)
    {
        var vip = Values.MyInfo.VipInfo;
        vip.CurrentPoint += points;
        vip.VipLevel = Math.Max(vip.VipLevel, Values.SettingsOrDefaults.VipLevel(vip.CurrentPoint));
        VipLeagueMultiplier.UpdateVipLeagueMultiplier();
    }
}
