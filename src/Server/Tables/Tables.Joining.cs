namespace Vell.Server;

// The three ways to a table. Each either sends "JoinOk" or returns its refusal, and a refused player stays where he was.
sealed partial class Tables
{
    const int TablesPerOwner = 5;

    /// <summary>For the console: answers the next request for a table or a seat.</summary>
    public ErrorInfo? NextRefusal { get; set; }

    public ErrorInfo? Join(Account account, int roomId, string? password)
    {
        if (Find(roomId) is not { } table) return Refusals.Of(ErrorMessageCode.RoomNotFound);
        if (table == TableOf(account))
        {
            _world.Sessions.SendPlayer(account.Session!, SeatChips(account));
            table.Show(account);
            return null;
        }
        if (!IsOpen(table.Info.Mode)) return Refusals.Of(ErrorMessageCode.RoomDisable);
        return table.EntryRefusal(account, password) ?? Move(account, table, andSit: false);
    }

    /// <summary>Seats the player at another table of the house: where there are people if possible, else at the liveliest, else at a new one.</summary>
    public ErrorInfo? QuickJoin(Account account, HyperRoom wish)
    {
        if (!IsOpen(wish.Mode)) return Refusals.Of(ErrorMessageCode.RoomDisable);
        if (LevelOf(wish) is not { HyperJoinAllowed: true } level) return Refusals.Of(ErrorMessageCode.RoomNotFound);
        if (Refusals.Chips(level.MinBuy, ChipsForNextSeat(account)) is { } shortage) return shortage;

        var size = level.MaxPlayers.Contains(wish.MaxPlayer) ? wish.MaxPlayer : SizeForAnybody(account, wish.Mode, level);
        // A tournament with one free seat would begin at once, without the friend who is about to follow.
        var mostSeated = wish.Mode.IsTournaments() && _world.Friends.Of(account).Exists(friend => friend.Session is not null) ? size - 2 : size - 1;
        var table = All
            .Where(table => table.Level == level && table.Ownership is null && table.Info.MaxPlayers == size && table.HasFreeSeat && table != TableOf(account))
            .Where(table => table.Visitors.Count > 0 || table.Seats.Count <= mostSeated)
            .Where(table => table.EntryRefusal(account, null) is null && table.Shortage(account) is null)
            .OrderByDescending(table => (table.Visitors.Count, table.Seats.Count))
            .FirstOrDefault() ?? OpenExtra(wish.Mode, level, size, bots: 0);
        table.Bots.Add(Math.Min(size / 2 + 1, mostSeated) - table.Seats.Count);
        return Move(account, table, andSit: true);
    }

    /// <summary>Folds, and goes on at another table of the same stakes.</summary>
    public ErrorInfo? FoldJump(Account account)
    {
        if (TableOf(account) is not { Tournament: null } table || table.SeatOf(account) is not { } seat) return null;
        table.Poker?.Act(seat, ActionType.Fold, 0);
        return QuickJoin(account, new() { Mode = table.Info.Mode, Stake = table.Info.Stake });
    }

    public ErrorInfo? Create(Account owner, HyperRoom wish)
    {
        if (CreationRefusal(owner, wish) is { } code) return Refusals.Of(code);
        var level = LevelOf(wish)!;
        if (Refusals.Chips(level.MinBuy, ChipsForNextSeat(owner)) is { } shortage) return shortage;
        return Move(owner, OpenOwned(owner, wish, level), andSit: false);
    }

    public GameTable OpenOwned(Account owner, HyperRoom wish, StakeItem level)
    {
        var table = Add(roomId =>
        {
            var record = TableRecord.Of(roomId, wish.Mode, level, wish.MaxPlayer < 0 ? level.MaxPlayers[0] : wish.MaxPlayer);
            var info = record.Info;
            info.IsPrivate = true;
            info.OwnerUserId = owner.Id;
            info.IsAutoTopOff = wish.IsAutoTopOff;
            info.IsSpectorOff = wish.IsSpectatorOff;
            record.ClosesWhenEmpty = true;
            if (wish.JackpotRatio >= 0 && level.JackpotRatio > 0) record.JackpotRatio = wish.JackpotRatio;
            return new(_world, record);
        });
        table.Ownership!.SetAccess(wish.AccessType, wish.Password);
        return table;
    }

    /// <summary>Asks a player who is online to the table. The owner's invitation also opens the door; nobody else can invite to a locked table.</summary>
    public bool Invite(Account host, string? userId)
    {
        if (TableOf(host) is not { } table || _world.Accounts.Find(userId) is not { } guest) return false;
        if (guest == host || !_world.Blocks.MayInvite(host, guest) || (guest.Session is null && !guest.IsBot)) return false;
        if (table.Ownership?.Owner == host) table.Ownership.Invite(guest);
        else if (table.Info.IsSecure || table.Info.IsInvite) return false;
        guest.Push("GameInvite", Invitation(host, guest, table));
        return !guest.IsBot || _world.Get<Neighbours>().Come(guest, table);
    }

    public GameInvite Invitation(Account host, Account guest, GameTable table) => new()
    {
        FromUserId = host.Id,
        ToUserId = guest.Id,
        Username = host.Info.Username,
        Picture = host.Info.PictureUrl,
        Server = _world.Sessions.HubOf(host),
        Room = table.Info,
    };

    ErrorMessageCode? CreationRefusal(Account owner, HyperRoom wish) =>
        !IsOpen(wish.Mode) ? ErrorMessageCode.TypeNotAllowed
        : LevelOf(wish) is not { } level || !level.Stake.SequenceEqual(wish.Stake) ? ErrorMessageCode.StakesNotAllowed
        : wish.MaxPlayer >= 0 && !level.MaxPlayers.Contains(wish.MaxPlayer) ? ErrorMessageCode.MaxPlayersNotAllowed
        : !Enum.IsDefined(wish.AccessType) ? ErrorMessageCode.AccessNotAllowed
        : wish.AccessType == RoomAccessType.Private && string.IsNullOrEmpty(Use.ClearChar8203(wish.Password)) ? ErrorMessageCode.PasswordNullOrEmpty
        : wish.AccessType == RoomAccessType.Vip && owner.Info.VipInfo.VipLevel < HouseRules.VipTableLevel ? ErrorMessageCode.OnlyVip
        : wish.JackpotRatio > 1 ? ErrorMessageCode.JackpotRatioNotAllowed
        : All.Count(table => table.Ownership?.Owner == owner) >= TablesPerOwner ? ErrorMessageCode.TryAdd
        : null;

    /// <summary>Known by its minimum buy-in: the client changes the other three figures of a table's stake while it plays there.</summary>
    StakeItem? LevelOf(HyperRoom wish) =>
        LobbyItems.Find(game => game.Mode == wish.Mode)?.Stakes.Find(level => wish.Stake is [_, _, var minBuy, _] && level.MinBuy == minBuy);

    /// <summary>The size of the table that the player comes from, else the level's usual one.</summary>
    int SizeForAnybody(Account account, PokerMode mode, StakeItem level) =>
        RoomOf(account) is { } room && room.Mode == mode ? room.MaxPlayers : level.MaxPlayers[0];

    ErrorInfo? Move(Account account, GameTable table, bool andSit)
    {
        Leave(account);
        if (account.Session is { IsStale: true }) _world.Sessions.Refresh(account);
        _whereabouts[account] = table;
        table.Enter(account, andSit);
        return null;
    }
}
