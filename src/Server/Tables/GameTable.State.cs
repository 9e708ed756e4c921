/*
 * Builds the views of a table that are sent to players, from the short list entry to the full
 * state. Show pushes the state and then lets the dealer add its reminder. StateFor fills in what
 * the table itself knows and passes the same object to the dealer, who adds the seats and the
 * round. The state depends on the viewer, so it is built anew for each person and not shared.
 */
namespace Vell.Server;

sealed partial class GameTable
{
    /// <summary>
    /// Seated bots count, and a seated person counts once, since Spectators leaves out whoever has
    /// a seat: four seats taken and two people watching make six.
    /// </summary>
    int PlayerCount => Seats.Count + Spectators.Count();

    /// <summary>
    /// Players and IsTrue carry meaning by position: seats taken, seats in all, everybody present;
    /// then the four switches. Reordering them would change what a reader gets.
    /// </summary>
    public RoomItemInfo ListEntry() => new()
    {
        RoomId = Info.RoomId,
        Name = Info.Name,
        Mode = Info.Mode,
        AccessType = Info.AccessType,
        Stake = Info.Stake,
        Speed = Info.Speed,
        JackpotAmount = Jackpot?.Chips ?? 0,
        JackpotRatio = Record.JackpotRatio,
        OwnerInfo = Ownership?.OwnerInfo(),
        Players = [Seats.Count, Info.MaxPlayers, PlayerCount],
        IsTrue = [Info.IsAutoTopOff, Info.IsAutoReBuy, Info.IsSpectorOff, Info.IsPrivate],
    };

    public List<RoomInfoSits> SeatList() =>
    [
        .. Seats.Select(seat => new RoomInfoSits
        {
            UserId = seat.Account.Id,
            Name = seat.Account.Info.Username,
            Flag = seat.Account.Info.Flag,
            Picture = seat.Account.Info.PictureUrl,
            Chip = seat.Chips,
        }),
    ];

    public void Show(Account viewer)
    {
        viewer.Push("JoinOk", StateFor(viewer));
        Dealer.Remind(viewer);
    }

    /// <summary>The table as one person may see it.</summary>
    public TableState StateFor(Account viewer)
    {
        // PrivateInfo goes to the owner alone, and is null for everybody at a table without
        // Ownership. The turn time is multiplied by 1000 here, so 15 becomes 15000.
        var state = new TableState
        {
            RoomInfo = Info,
            Specs = [.. Spectators.Select(PlayerInfoOf)],
            TurnTimeOut = Info.TurnTimeOut * 1000,
            PlayerBuyIn = RaisedBuyIn(viewer),
            BlindProgression = Tournament?.NextBlinds(),
            RoomJackpot = Jackpot?.State(),
            NextVote = Kicks.WaitMilliseconds,
            PrivateInfo = viewer == Ownership?.Owner ? Ownership.PrivateInfo() : null,
            OwnerInfo = Ownership?.OwnerInfo(),
            KingOfTable = King?.State(),
            Multipliers = new(),
            BingoCard = viewer.Peek<BingoPlayer>()?.Card ?? new(),
        };
        // The dealer writes into the finished object, and gets the viewer so as to leave out cards
        // that person may not see.
        Dealer.Describe(state, viewer);
        return state;
    }

    public PlayerInfo PlayerInfoOf(Account account)
    {
        // The seat is null for a spectator, who is then shown with the account's chips and as
        // connected; a seated player is shown with the seat's balance.
        var (info, seat) = (account.Info, SeatOf(account));
        return new()
        {
            Id = account.Id,
            Name = info.Username,
            Level = info.LevelInfo.Level,
            Picture = info.PictureUrl,
            Flag = info.Flag,
            LeagueId = info.League.Id,
            ChipAmount = seat?.Balance ?? info.Chip,
            ChatBannedTimeLeft = _world.SecondsUntil(account.ChatBanEnds),
            VipLevel = info.VipInfo.VipLevel,
            IsDisconnect = seat?.Absence is not null,
            ItemType = info.Item,
            IsBlueTick = info.IsBlueTick,
        };
    }
}
