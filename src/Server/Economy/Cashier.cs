namespace Vell.Server;

/// <summary>
/// Every price and every reward goes through here; only a seat books its own chips. It tells the client nothing:
/// the caller's reply does, or <see cref="Sessions.Refresh"/>.
/// </summary>
sealed class Cashier(World world)
{
    /// <summary>The chips that are not tied to a seat or to a tournament's buy-in.</summary>
    public long FreeChips(Account account) => account.Info.Chip - world.Tables.ReservedChips(account);

    /// <summary>Takes the whole price, or nothing and says what is missing.</summary>
    public ErrorInfo? Charge(Account account, long chips = 0, long gold = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(Math.Min(chips, gold));
        var shortage = Refusals.Chips(chips, FreeChips(account)) ?? Refusals.Gold(gold, account.Info.Gold);
        if (shortage is null) Book(account, -chips, -gold);
        return shortage;
    }

    /// <summary>Takes all the tickets, or none when there are too few.</summary>
    public bool ChargeTickets(Account account, long tickets)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(tickets);
        if (tickets > account.Ticket) return false;
        account.Ticket -= (int)tickets;
        world.Accounts.Save(account);
        return true;
    }

    public void Pay(Account account, long chips, long gold = 0) => Grant(account, new() { Chips = chips, Gold = gold });

    /// <summary>
    /// Books a reward; boosters, chip-box turns, free spins, packs, event points and profile items through <see cref="Feature.Grant"/> of their owners.
    /// Returns it for the reply: each pack has an id of its own now.
    /// </summary>
    public Reward Grant(Account account, Reward reward)
    {
        long[] amounts = [reward.Chips, reward.Gold, reward.Tickets, reward.VipPoints, reward.ChipBoxTurns, reward.FreeSpins, reward.EventPoints];
        ArgumentOutOfRangeException.ThrowIfNegative(amounts.Min());
        var granted = reward with { AlbumPacks = [.. reward.AlbumPacks.Select(Issue)] };

        var info = account.Info;
        Book(account, granted.Chips, granted.Gold);
        account.Ticket = checked(account.Ticket + granted.Tickets);
        info.VipInfo.CurrentPoint = checked(info.VipInfo.CurrentPoint + granted.VipPoints);
        info.VipInfo.VipLevel = Math.Max(info.VipInfo.VipLevel, world.Settings.VipLevel(info.VipInfo.CurrentPoint));
        foreach (var id in granted.Emojis.Except(info.EmojiList.ConvertAll(owned => owned.Id))) info.EmojiList.Add(new() { Id = id, IsNew = true });
        world.Features.Tell(feature => feature.Grant(account, granted));
        return granted;
    }

    static AlbumPackItem Issue(AlbumPackItem kind) => new() { Id = Use.NewGuid, Type = kind.Type, Packs = [.. kind.Packs] };

    void Book(Account account, long chips, long gold)
    {
        world.Accounts.Save(account);
        account.Info.Chip = checked(account.Info.Chip + chips);
        account.Info.Gold = checked(account.Info.Gold + gold);
        account.Played.ChipLevel = Math.Max(account.Played.ChipLevel, account.Info.Chip);
    }
}
