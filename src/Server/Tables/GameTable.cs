using System.Diagnostics.CodeAnalysis;

namespace Vell.Server;

/// <summary>A table: its seats and the people at it. It plays only while somebody is there; otherwise its bots just sit and it costs nothing.</summary>
sealed partial class GameTable
{
    readonly World _world;
    readonly TableSeat?[] _seats;
    readonly List<Account> _visitors = [];

    public GameTable(World world, TableRecord record)
    {
        (_world, Record) = (world, record);
        _seats = new TableSeat?[Info.MaxPlayers];
        SetUpPlay();
        Bots = new(world, this);
        Kicks = new(world, this);
        if (record.JackpotRatio > 0) Jackpot = new(this);
        if (world.Accounts.Find(Info.OwnerUserId) is { } owner) Ownership = new(world, this, owner);
    }

    public TableRecord Record { get; }
    public RoomInfo Info => Record.Info;
    public StakeItem Level => Record.Level;
    public Dealer Dealer { get; private set; }
    public PokerDealer? Poker => Dealer as PokerDealer;
    public HouseDealer? House => Dealer as HouseDealer;
    public BotCrowd Bots { get; }
    public KickVotes Kicks { get; }
    public SitAndGo? Tournament { get; private set; }
    public KingSeat? King { get; private set; }
    public TableJackpot? Jackpot { get; }

    /// <summary>Null at the house's tables.</summary>
    public TableOwnership? Ownership { get; }

    /// <summary>Opened beside the house's standing tables: not stored, and closed again when the last person leaves.</summary>
    public bool IsExtra { get; init; }

    /// <summary>The people at the table, seated or watching; no bots.</summary>
    public IReadOnlyList<Account> Visitors => _visitors;

    public IEnumerable<Account> Spectators => _visitors.Where(visitor => SeatOf(visitor) is null);
    public List<TableSeat> Seats => [.. _seats.OfType<TableSeat>()];
    public bool HasFreeSeat => _seats.Contains(null) && Tournament is not { IsRunning: true };

    /// <summary>When the latest round ended.</summary>
    public DateTimeOffset LastCleared { get; private set; }

    public TableSeat? SeatAt(int sitNo) => _seats.ElementAtOrDefault(sitNo);

    public TableSeat? SeatOf(Account account) => Array.Find(_seats, seat => seat?.Account == account);

    public void Push(string name) => _visitors.ForEach(visitor => visitor.Push(name));

    public void Push(string name, object? payload) => _visitors.ForEach(visitor => visitor.Push(name, payload));

    /// <summary>Why a person may not come in, if there is a reason.</summary>
    public ErrorInfo? EntryRefusal(Account account, string? password) =>
        Kicks.Refusal(account)
        ?? Ownership?.Refusal(account, password)
        ?? (!MustSit(account) ? null : HasFreeSeat ? Shortage(account) : Refusals.Of(ErrorMessageCode.RoomSpectorOff));

    public void Enter(Account account, bool andSit)
    {
        Involve();
        Push("SpecJoined", PlayerInfoOf(account));
        _visitors.Add(account);
        Show(account);
        if (andSit || MustSit(account)) SitAnywhere(account);
        Bots.Tend();
        Dealer.Start();
    }

    public void Leave(Account account)
    {
        Involve();
        _visitors.Remove(account);
        if (SeatOf(account) is { } seat)
        {
            // Gone from the table, the player no longer hears how the hand ended or what a tournament cost.
            if (Dealer.AwaitsOutcome(seat) || Tournament is not null) account.Session?.IsStale = true;
            Vacate(seat);
        }
        Push("UserLost", new UserLostInfo { UserId = account.Id, PlayerCount = PlayerCount });
        RestIfEmpty();
    }

    /// <summary>Not at once: the dealer may be the one who sent the last player away.</summary>
    public void RestIfEmpty() => _world.After(TimeSpan.Zero, Rest);

    /// <summary>A spectator without a connection is gone; a seat is kept for a while, in a running tournament until its chips are.</summary>
    public void SetConnected(Account account, bool isConnected)
    {
        if (SeatOf(account) is not { } seat)
        {
            _world.Tables.Leave(account);
            return;
        }
        seat.Absence?.Dispose();
        seat.Absence = isConnected ? null : _world.After(SeatKeptFor, () =>
        {
            if (Tournament is not { IsRunning: true }) StandUp(seat);
        });
        var state = new SitState { UserId = account.Id, SitNo = seat.SitNo, IsDisconnect = !isConnected };
        foreach (var visitor in _visitors.Where(visitor => visitor != account)) visitor.Push("SitState", state);
    }

    /// <summary>The round is over and was shown.</summary>
    public void Clear()
    {
        LastCleared = _world.Time.GetUtcNow();
        Push("Clear");
    }

    public void Save()
    {
        Involve();
        if (!IsExtra && Ownership?.Owner.IsBot != true) _world.Database.Write(TableRecord.Kind, $"{Info.RoomId}", Record);
    }

    [MemberNotNull(nameof(Dealer))]
    void SetUpPlay()
    {
        Dealer = Info.Mode.IsDealerTable() ? HouseGames.NewDealer(_world, this) : new PokerDealer(_world, this);
        if (Info.IsTournament) Tournament = new(_world, this);
        if (Info.Mode.IsKing()) King = new(this);
    }

    bool MustSit(Account account) => Info.IsSpectorOff && account != Ownership?.Owner;

    void Rest()
    {
        if (_visitors.Count > 0) return;
        Dealer.Stop();
        Kicks.Cancel();
        Bots.Rest();
        Tournament?.Reset();
        if (IsExtra || Record.ClosesWhenEmpty) _world.Tables.Close(this);
    }
}
