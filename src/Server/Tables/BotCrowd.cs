namespace Vell.Server;

/// <summary>The bots of one table: they come when there is room, make room for people, say a word now and then, and go.</summary>
sealed class BotCrowd(World world, GameTable table)
{
    const int BigPotInBigBlinds = 15;

    /// <summary>The last seat of a tournament is kept so long for a friend who is online, and a closed one is left to its guests.</summary>
    const int FriendSeconds = 20, GuestSeconds = 60;

    const double LeaveChance = 0.02;

    IDisposable? _arrival;

    /// <summary>The number of bots ordered from the console, until the table is next empty.</summary>
    int? _ordered;

    List<TableSeat> Seated => table.Seats.FindAll(seat => seat.Account.IsBot);
    bool SomebodyWaits => table.Spectators.Any();

    /// <summary>Only whom its owner asks comes to such a table of a person.</summary>
    bool IsClosed => table.Info.AccessType is RoomAccessType.Private or RoomAccessType.Invite && table.Ownership is { Owner.IsBot: false };

    /// <summary>A seat stays free for whoever is watching.</summary>
    int SeatsToFill =>
        table.Tournament is not null ? table.Info.MaxPlayers - (table.Seats.Count > Seated.Count ? 0 : 1)
        : IsClosed ? 0
        : table.Info.MaxPlayers * 2 / 3 + (SomebodyWaits ? 0 : 1);

    public void Keep(int count)
    {
        _ordered = count;
        foreach (var seat in Seated.Skip(count)) table.StandUp(seat);
        Add(count - Seated.Count);
    }

    /// <summary>The owner, if it is a bot, comes before any other.</summary>
    public void Add(int count)
    {
        for (; count > 0 && table.HasFreeSeat; count--)
            Seat(table.Ownership is { Owner: { IsBot: true } host } && table.SeatOf(host) is null ? host : Pick(table.Info.MaxBuy));
    }

    public void Seat(Account bot)
    {
        var info = table.Info;
        var chips = Random.Shared.NextInt64((2 * info.MinBuy + info.MaxBuy) / 3, info.MaxBuy + 1) / info.SmallBlind * info.SmallBlind;
        table.SeatBot(bot, chips, Temper.All[bot.Id.Sum(letter => letter) % Temper.All.Count]);
        React(table.SeatOf(bot)!, BotChat.Hello);
    }

    /// <summary>Sends for another bot if the table could do with one: quickly while people wait for a game, at leisure otherwise.</summary>
    public void Tend()
    {
        if (_arrival is not null || !NeedsOne()) return;
        _arrival = world.After(TimeSpan.FromSeconds(SecondsToArrival()), () =>
        {
            _arrival = null;
            if (NeedsOne()) Add(1);
        });
    }

    public void Rest()
    {
        _arrival?.Dispose();
        (_arrival, _ordered) = (null, null);
    }

    public void AfterHand()
    {
        if (table.Tournament is not null || _ordered is not null || table.Seats.Count <= 2) return;
        var makesRoom = SomebodyWaits && !table.HasFreeSeat;
        var guests = Seated.Where(seat => seat.Account != table.Ownership?.Owner && seat != table.King?.Wearer);
        if (guests.Shuffle().FirstOrDefault(_ => makesRoom || Random.Shared.NextDouble() < LeaveChance) is not { } leaver) return;
        if (Random.Shared.NextDouble() < leaver.Temper!.Talk) Say(leaver, BotChat.Goodbye);
        table.StandUp(leaver);
    }

    public void Comment(TableSeat seat, long profitInBigBlinds)
    {
        if (Math.Abs(profitInBigBlinds) >= BigPotInBigBlinds) React(seat, profitInBigBlinds > 0 ? BotChat.Won : BotChat.Lost);
    }

    /// <summary>If the seat is a bot's and the bot feels like it, it says one of the lines once it has typed it.</summary>
    public void React(TableSeat seat, string[] lines)
    {
        if (table.Visitors.Count == 0 || seat.Temper is not { } temper || Random.Shared.NextDouble() >= (lines == BotChat.Thanks ? 0.7 : temper.Talk)) return;
        world.After(TimeSpan.FromSeconds(1 + 2 * Random.Shared.NextDouble()), () => Say(seat, lines));
    }

    double SecondsToArrival() =>
        table.Tournament is null && table.Seats.Count >= 3 ? Random.Shared.Next(8, 40)
        : table.Tournament is not null && IsClosed && Seated.Count == 0 ? GuestSeconds
        : table.Tournament is not null && table.Seats.Count == table.Info.MaxPlayers - 1 && MayFriendCome() ? FriendSeconds
        : 1 + 1.5 * Random.Shared.NextDouble();

    bool MayFriendCome() =>
        table.Visitors.Any(player => world.Friends.Of(player).Exists(friend => friend.Session is not null && !table.Visitors.Contains(friend)));

    bool NeedsOne() => table.Visitors.Count > 0 && table.HasFreeSeat && (_ordered is null ? table.Seats.Count < SeatsToFill : Seated.Count < _ordered);

    /// <summary>One who is not here yet and, if there is such a one, looks like nobody at the table and can afford these stakes.</summary>
    Account Pick(long chips)
    {
        var (bots, start) = (world.Accounts.Bots, Random.Shared.Next(world.Accounts.Bots.Count));
        var faces = table.Seats.ConvertAll(seat => seat.Account.Info.PictureUrl);
        return Find(bot => bot.Info.Chip >= chips && IsNewFace(bot)) ?? Find(IsNewFace) ?? Find(_ => true)!;

        bool IsNewFace(Account bot) => !faces.Contains(bot.Info.PictureUrl);

        // A plain loop: the first sign-in waits for thousands of these.
        Account? Find(Predicate<Account> suits)
        {
            for (var step = 0; step < bots.Count; step++)
            {
                if (bots[(start + step) % bots.Count] is var bot && suits(bot) && table.SeatOf(bot) is null && table.Kicks.Refusal(bot) is null) return bot;
            }
            return null;
        }
    }

    void Say(TableSeat seat, string[] lines)
    {
        if (table.SeatAt(seat.SitNo) != seat) return;
        var info = seat.Account.Info;
        var line = BotChat.Pick(lines, info.Flag);
        foreach (var hearer in table.Visitors.Where(hearer => !world.Blocks.Stops(hearer, seat.Account, BlockType.Message)))
            hearer.Push("PublicMessage", new PublicMessage { SitNo = seat.SitNo, UserId = info.UserId, Username = info.Username, Message = line });
    }
}
