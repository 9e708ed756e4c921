namespace Vell.Server;

/// <summary>What a table made by a player has beside the game: who may come in, the owner's switches, and the owner's share of the rake.</summary>
sealed class TableOwnership
{
    const int PayoutGold = 1, PayoutSeconds = 600;

    readonly World world;
    readonly GameTable table;
    long nextPayout;
    IDisposable? payoutTimer;

    public TableOwnership(World world, GameTable table, Account owner)
    {
        (this.world, this.table, Owner) = (world, table, owner);
        SchedulePayout();
    }

    public Account Owner { get; }

    TableRecord Record => table.Record;

    public ErrorInfo? Refusal(Account account, string? password) => table.Info.AccessType switch
    {
        _ when account == Owner || Record.Invited.Contains(account.Id) => null,
        RoomAccessType.Private when Record.Password?.Matches(password?.Trim(), isDigest: false) != true => Refusals.Of(ErrorMessageCode.IncorrectPassword),
        RoomAccessType.Invite => Refusals.Of(ErrorMessageCode.RoomEntryOnlyInvite),
        RoomAccessType.Vip when account.Info.VipInfo.VipLevel < HouseRules.VipTableLevel => Refusals.Of(ErrorMessageCode.RoomEntryOnlyVip),
        _ => null,
    };

    public void Invite(Account guest)
    {
        Record.Invited.Add(guest.Id);
        table.Save();
    }

    /// <summary>An empty password keeps the old one; a table that never had one cannot be locked with it. Only a VIP keeps a table for VIPs.</summary>
    public void SetAccess(RoomAccessType access, string? password)
    {
        if (access == RoomAccessType.Vip && Owner.Info.VipInfo.VipLevel < HouseRules.VipTableLevel) return;
        if (access == RoomAccessType.Private && !string.IsNullOrWhiteSpace(password)) Record.Password = Password.Of(password.Trim());
        if (!Enum.IsDefined(access) || (access == RoomAccessType.Private && Record.Password is null)) return;
        table.Push("ChangeAccessType", table.Info.AccessType = access);
        table.Save();
        table.Bots.Tend();
    }

    /// <summary>Returns the owner's share.</summary>
    public long TakeShare(long rake)
    {
        var share = (long)(rake * world.Settings.Config.Ratios.TaxPayRatio);
        Record.Collectable += share;
        if (table.Visitors.Contains(Owner)) Owner.Push("TaxPayCollectable", Record.Collectable);
        return share;
    }

    /// <summary>Pays the owner's share, if there is one and the owner has the gold that it costs.</summary>
    /// <param name="isLast">The table closes: rather than be lost, the share is paid also to an owner without gold.</param>
    public void PayOut(bool isLast = false)
    {
        SchedulePayout();
        var gold = Record.Collectable > 0 && world.Cashier.Charge(Owner, gold: PayoutGold) is null ? PayoutGold : 0;
        var chips = gold > 0 || isLast ? Record.Collectable : 0;
        Record.Collectable -= chips;
        world.Cashier.Pay(Owner, chips);
        table.Save();
        var info = table.Info;
        Owner.Push("TaxPay", new TaxPayResult
        {
            Request = new() { UserId = Owner.Id, RoomId = info.RoomId, RoomName = info.Name, SmallBlind = info.SmallBlind, Mode = info.Mode, Tax = chips },
            Response = new()
            {
                Success = chips > 0,
                Collected = chips,
                Collectable = Record.Collectable,
                GoldAmount = Owner.Info.Gold,
                DecrementGold = gold,
                TimeLeft = world.SecondsUntil(nextPayout),
            },
        });
    }

    public void Close()
    {
        if (Record.Collectable > 0) PayOut(isLast: true);
        payoutTimer?.Dispose();
    }

    public PrivateInfo PrivateInfo() => new()
    {
        IsAutoPay = true,
        IsAutoDispose = Record.ClosesWhenEmpty,
        Collectable = Record.Collectable,
        NextPayTime = nextPayout,
        TimeLeft = world.SecondsUntil(nextPayout),
    };

    public OwnerInfo OwnerInfo() => new()
    {
        UserId = Owner.Id,
        Username = Owner.Info.Username,
        Flag = Owner.Info.Flag,
        Level = Owner.Info.LevelInfo.Level,
        VipLevel = Owner.Info.VipInfo.VipLevel,
        Picture = Owner.Info.PictureUrl,
    };

    void SchedulePayout()
    {
        payoutTimer?.Dispose();
        nextPayout = world.Now + PayoutSeconds;
        payoutTimer = world.After(TimeSpan.FromSeconds(PayoutSeconds), () => PayOut());
    }
}
