namespace Vell.Server;

/// <summary>All tables of the world, and who is at which.</summary>
sealed partial class Tables
{
    const int FirstRoomId = 1001, PokerTablesPerStake = 8, FirstDealerRoomId = 5001, DealerTablesPerStake = 5;

    /// <summary>Of each stake: always busy, and with room.</summary>
    const int BusyTables = 2;

    /// <summary>Within this time somebody has come to a table or left it.</summary>
    const double CalmSeconds = 1800;

    readonly World _world;
    readonly Dictionary<Account, GameTable> _whereabouts = [];
    readonly Lazy<SortedDictionary<int, GameTable>> _byId;
    int _nextRoomId = FirstRoomId;
    long _seenAt;

    public Tables(World world)
    {
        (_world, _seenAt) = (world, world.Now);
        _byId = new(OpenStandingTables);
    }

    /// <summary>The games on offer, each with its stakes in rising order.</summary>
    public List<GameMode> LobbyItems { get; } = ModeCatalogue.Create();

    public IEnumerable<GameTable> All => _byId.Value.Values;

    /// <summary>The tables with people at them.</summary>
    public IEnumerable<GameTable> Visited => _whereabouts.Values.Distinct();

    /// <summary>The games on offer, with the players who sit at each stake now.</summary>
    public List<GameMode> CountedLobbyItems()
    {
        _world.Get<GuestGames>().Renew();
        LetTimePass();
        var seated = All.ToLookup(table => (table.Info.Mode, table.Level.GroupId), table => table.Seats.Count);
        foreach (var game in LobbyItems) game.Stakes.ForEach(level => level.Players = seated[(game.Mode, level.GroupId)].Sum());
        return LobbyItems;
    }

    public GameTable? Find(int roomId) => _byId.Value.GetValueOrDefault(roomId);

    public GameTable? TableOf(Account account) => _whereabouts.GetValueOrDefault(account);

    public RoomInfo? RoomOf(Account account) => TableOf(account)?.Info;

    /// <summary>-1 without a seat.</summary>
    public int SeatOf(Account account) => Seat(account)?.SitNo ?? -1;

    public long ReservedChips(Account account) => Seat(account)?.Reserved ?? 0;

    /// <summary>The balance as the client has it now: without what lies in the pot.</summary>
    public long ShownChips(Account account) => Seat(account)?.Balance ?? account.Info.Chip;

    /// <summary>What a balance sent before "JoinOk" must leave out: the chips in the pot, and those on the seat, which come with the table.</summary>
    public long SeatChips(Account account) => Seat(account) is { } seat ? account.Info.Chip - seat.Balance + seat.Chips : 0;

    /// <summary>What the player would own after leaving the present seat now.</summary>
    public long ChipsForNextSeat(Account account) =>
        Seat(account) is { } seat ? seat.Balance - (TableOf(account)!.Tournament is { IsRunning: true } ? seat.BuyIn : 0) : account.Info.Chip;

    /// <param name="isPlaying">When true, only the tables that have the players for a game.</param>
    public List<RoomItemInfo> List(PokerMode mode, bool? isPlaying) =>
    [
        .. All.Where(table => IsOpen(table.Info.Mode))
            .Where(table => mode == PokerMode.Any || (mode == PokerMode.Elite ? table.Level.IsElite : table.Info.Mode == mode))
            .Where(table => isPlaying != true || table.Seats.Count >= table.Info.StartPlayers)
            .Select(table => table.ListEntry()),
    ];

    /// <summary>Sends "JoinOk" to a player who has just connected and still holds a seat.</summary>
    public bool Rejoin(Session session)
    {
        if (TableOf(session.Account) is not { } table) return false;
        table.SetConnected(session.Account, true);
        table.Show(session.Account);
        return true;
    }

    public void Disconnected(Account account) => TableOf(account)?.SetConnected(account, false);

    /// <summary>Frees the player's seat and place at a table, if there is one.</summary>
    public void Leave(Account account)
    {
        if (_whereabouts.Remove(account, out var table)) table.Leave(account);
        _world.Presence.Changed();
    }

    public void SendToLobby(Account account)
    {
        if (account.Session is { } session) _world.Sessions.ToLobby(session);
        else Leave(account);
    }

    /// <summary>Pushes to everyone at the player's table; false at none.</summary>
    public bool PushToTable(Account account, string name, object argument)
    {
        var table = TableOf(account);
        table?.Push(name, argument);
        return table is not null;
    }

    /// <summary>A closed mode takes no new players; those at its tables are told, and may play on.</summary>
    public void SetOpen(GameMode game, bool isOpen)
    {
        game.IsEnable = isOpen;
        _world.Sessions.PushToAll("GameModesChanged", CountedLobbyItems());
        if (isOpen) return;
        foreach (var table in All.Where(table => table.Info.Mode == game.Mode)) table.Push("GameModesClosed");
    }

    public GameTable OpenExtra(PokerMode mode, StakeItem level, int maxPlayers, int bots)
    {
        var table = Add(roomId => new(_world, TableRecord.Of(roomId, mode, level, maxPlayers)) { IsExtra = true });
        table.Bots.Add(bots);
        return table;
    }

    public void Close(GameTable table)
    {
        if (!_byId.Value.Remove(table.Info.RoomId)) return;
        table.Ownership?.Close();
        _world.Database.Delete(TableRecord.Kind, $"{table.Info.RoomId}");
    }

    /// <summary>The townsfolk at the tables that nobody sees come and go, too.</summary>
    void LetTimePass()
    {
        var changes = (_world.Now - _seenAt) / CalmSeconds;
        _seenAt = _world.Now;
        var unseen = All.Where(table => table.Ownership is null && !table.Info.IsTournament)
            .GroupBy(table => (table.Info.Mode, table.Level.GroupId))
            .SelectMany(stake => stake.Skip(BusyTables))
            .Where(table => table.Visitors.Count == 0 && table.Dealer.IsAtRest && Random.Shared.NextDouble() < changes);
        foreach (var table in unseen.ToList())
        {
            if (Random.Shared.Next(2) == 0) table.Bots.Add(1);
            else if (table.Seats is [.., var leaver]) table.StandUp(leaver);
        }
    }

    TableSeat? Seat(Account account) => TableOf(account)?.SeatOf(account);

    bool IsOpen(PokerMode mode) => LobbyItems.Exists(game => game.Mode == mode && game.IsEnable);

    GameTable Add(Func<int, GameTable> withRoomId)
    {
        var tables = _byId.Value;
        while (tables.ContainsKey(_nextRoomId)) _nextRoomId++;
        var table = withRoomId(_nextRoomId++);
        return tables[table.Info.RoomId] = table;
    }

    /// <summary>The house's tables, under the same numbers at every start, and the stored ones of players. Not before somebody asks.</summary>
    SortedDictionary<int, GameTable> OpenStandingTables()
    {
        var stored = _world.Database.Read<TableRecord>(TableRecord.Kind, record => record.IsSound).ToDictionary(record => record.Info.RoomId);
        var tables = new SortedDictionary<int, GameTable>();
        foreach (var (game, level) in LobbyItems.SelectMany(game => game.Stakes.Select(level => (game, level))))
        {
            var isDealer = game.Mode.IsDealerTable();
            for (var index = 0; index < (isDealer ? DealerTablesPerStake : PokerTablesPerStake); index++)
            {
                var size = level.MaxPlayers[index % level.MaxPlayers.Length];
                // Numbered apart, so that a new game never takes the numbers of stored tables.
                var roomId = isDealer ? FirstDealerRoomId + 100 * (int)game.Mode + 10 * level.GroupId + index : _nextRoomId++;
                var record = TableRecord.Of(roomId, game.Mode, level, size);
                // An earlier version may have had other stakes there.
                var known = stored.GetValueOrDefault(roomId) is { } former && former.Info.SmallBlind == record.Info.SmallBlind ? former : null;
                record.Jackpot = known?.Jackpot ?? TableJackpot.Opening(record);
                record.KingsJackpot = known?.KingsJackpot ?? 0;
                var table = tables[record.Info.RoomId] = new(_world, record);
                // The first two are busy and have room; of the others some are empty and some full.
                table.Bots.Add(index < BusyTables ? Random.Shared.Next(size / 2 + 1, size) : Random.Shared.Next(game.Mode.IsTournaments() ? size : size + 1));
            }
        }
        foreach (var record in _world.Get<TownTables>().Records())
        {
            var table = tables[record.Info.RoomId] = new(_world, record);
            table.Bots.Add(record.Info.MaxPlayers / 2 + 1);
        }
        foreach (var record in stored.Values.Where(record => _world.Accounts.Find(record.Info.OwnerUserId) is not null))
        {
            var table = tables[record.Info.RoomId] = new(_world, record);
            table.RestIfEmpty();
        }
        return tables;
    }
}
