/*
 * Decides who may enter a player's table and gathers the owner's part of the rake. TakeShare adds
 * to Record.Collectable, and PayOut, called by a timer every 600 seconds, moves that sum to the
 * owner for one gold. Close makes a last payment without charge and stops the timer. Access,
 * invitations and the sum live in the table's record, while the payout time is kept only here.
 */
namespace Vell.Server;

/// <summary>What a table made by a player has beside the game: who may come in, the owner's switches, and the owner's share of the rake.</summary>
sealed class TableOwnership
{
    /// <summary>
    /// The chips that one gold is worth, so a payout never brings less than it costs.
    /// </summary>
    public const long LeastPayout = PayoutGold * MiniStakes.GoldToChip;

    const int PayoutGold = 1, PayoutSeconds = 600;

    readonly World _world;
    readonly GameTable _table;
    long _nextPayout;
    IDisposable? _payoutTimer;

    public TableOwnership(World world, GameTable table, Account owner)
    {
        (_world, _table, Owner) = (world, table, owner);
        // Comes after the assignments because it reads Owner and the world's clock.
        SchedulePayout();
    }

    public Account Owner { get; }

    TableRecord Record => _table.Record;

    /// <summary>
    /// The arms are tried in order, so the owner and invited players get in whatever the access
    /// type, without a password.
    /// </summary>
    public ErrorInfo? Refusal(Account account, string? password) => _table.Info.AccessType switch
    {
        _ when account == Owner || Record.Invited.Contains(account.Id) => null,
        RoomAccessType.Private when !IsPassword(Use.ClearChar8203(password)) => Refusals.Of(ErrorMessageCode.IncorrectPassword),
        RoomAccessType.Invite => Refusals.Of(ErrorMessageCode.RoomEntryOnlyInvite),
        RoomAccessType.Vip when account.Info.VipInfo.VipLevel < HouseRules.VipTableLevel => Refusals.Of(ErrorMessageCode.RoomEntryOnlyVip),
        _ => null,
    };

    public void Invite(Account guest)
    {
        Record.Invited.Add(guest.Id);
        _table.Save();
    }

    /// <summary>An empty password keeps the old one; a table that never had one cannot be locked with it. Only a VIP keeps a table for VIPs.</summary>
    public void SetAccess(RoomAccessType access, string? password)
    {
        if (access == RoomAccessType.Vip && Owner.Info.VipInfo.VipLevel < HouseRules.VipTableLevel) return;
        if (access == RoomAccessType.Private && Use.ClearChar8203(password) is { Length: > 0 } word) Record.Password = Password.Of(word);
        // A bot's table may be private without a stored password, because IsPassword then falls
        // back on the one from TownTables.
        if (!Enum.IsDefined(access) || (access == RoomAccessType.Private && Record.Password is null && !Owner.IsBot)) return;
        _table.Push("ChangeAccessType", _table.Info.AccessType = access);
        _table.Save();
        _table.Bots.Tend();
    }

    /// <summary>Returns the owner's share.</summary>
    public long TakeShare(long rake)
    {
        // The cast drops fractions of a chip, and the owner gets nothing yet: the share waits in
        // the record for PayOut.
        var share = (long)(rake * _world.Settings.Config.Ratios.RakeShare(Owner.Info.VipInfo.VipLevel));
        Record.Collectable += share;
        if (_table.Visitors.Contains(Owner)) Owner.Push("TaxPayCollectable", Record.Collectable);
        return share;
    }

    /// <summary>Pays the owner's share once it is worth the gold that this costs, if the owner has it.</summary>
    /// <param name="isLast">The table closes: what is left is paid for nothing.</param>
    public void PayOut(bool isLast = false)
    {
        // Done first, so that the time left in the answer below is that of the next payout, even
        // when this one pays nothing.
        SchedulePayout();
        // The charge stands last in the condition, so gold is taken only when the sum is large
        // enough and this is not the closing payment.
        var gold = !isLast && Record.Collectable >= LeastPayout && _world.Cashier.Charge(Owner, gold: PayoutGold) is null ? PayoutGold : 0;
        // All or nothing: without the gold the whole sum stays collectable for the next time.
        var chips = gold > 0 || isLast ? Record.Collectable : 0;
        Record.Collectable -= chips;
        _world.Cashier.Pay(Owner, chips);
        _table.Save();
        var info = _table.Info;
        if (chips > 0) _world.Transfers.NoteTaxPay(Owner, info, chips, gold);
        var result = new TaxPayResult
        {
            Request = new() { UserId = Owner.Id, RoomId = info.RoomId, RoomName = info.Name, SmallBlind = info.SmallBlind, Mode = info.Mode, Tax = chips },
            Response = new()
            {
                Success = chips > 0,
                Collected = chips,
                Collectable = Record.Collectable,
                GoldAmount = Owner.Info.Gold,
                DecrementGold = gold,
                TimeLeft = _world.SecondsUntil(_nextPayout),
            },
        };
        if (chips > 0) _world.Sessions.Tell(Owner, "TaxPay", result);
        else Owner.Push("TaxPay", result);
    }

    public void Close()
    {
        if (Record.Collectable > 0 && !Owner.IsBot) PayOut(isLast: true);
        // Must come after PayOut, which starts a new timer that would otherwise go off for a
        // closed table.
        _payoutTimer?.Dispose();
    }

    public PrivateInfo PrivateInfo() => new()
    {
        IsAutoPay = true,
        IsAutoDispose = Record.ClosesWhenEmpty,
        Collectable = Record.Collectable,
        NextPayTime = _nextPayout,
        TimeLeft = _world.SecondsUntil(_nextPayout),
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

    /// <summary>
    /// Drops the timer still running before starting another, so there is never more than one. Bots
    /// get none, and their next payout time stays 0.
    /// </summary>
    public void SchedulePayout()
    {
        if (Owner.IsBot) return;
        _payoutTimer?.Dispose();
        _nextPayout = _world.Now + PayoutSeconds;
        _payoutTimer = _world.After(TimeSpan.FromSeconds(PayoutSeconds), () => PayOut());
    }

    /// <summary>
    /// A stored password decides alone. Only without one is the text compared with the owner's
    /// TownTables password, ignoring case and outer spaces; null never matches that.
    /// </summary>
    bool IsPassword(string? typed) => Record.Password?.Matches(typed, isDigest: false)
        ?? TownTables.PasswordOf(Owner).Equals(typed?.Trim(), StringComparison.OrdinalIgnoreCase);
}
