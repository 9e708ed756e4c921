/*
 * Keeps one running draw and a history of finished ones in LotteryDrum. Readers go through Drum,
 * which first makes up for the time gone by, as long as no person has a ticket. Once a person buys
 * one, the clock no longer decides: Await and GoOn call each other, seating a bot every few
 * seconds until the draw is full, and then Draw finds the winner and opens the next. A person's
 * chips wait in Wins until SendWin moves them to the inbox, and Start picks up both unsent wins
 * and a half-filled draw.
 */
namespace Vell.Server;

/// <summary>Ten tickets, one winner. The townsfolk play among themselves while nobody looks, and hurry to fill a draw that a person has joined.</summary>
sealed class Lottery(World world) : Feature
{
    const int DrawsKept = 20, SeededDraws = 6, JackpotInTickets = 5;
    const long DrawSeconds = 40 * 60;

    /// <summary>By then everybody has seen on whom the marker stopped.</summary>
    static readonly TimeSpan Show = TimeSpan.FromSeconds(11);

    /// <summary>
    /// The order matters: a ticket's place here is its LotteryType, and also the size of its
    /// extras.
    /// </summary>
    static readonly Product[] Tickets = [.. Catalogues.Priced(ProductType.Lottery, "lottery", 3, 5, 10, 20)];

    /// <summary>
    /// The next step of filling a draw; Await replaces it, so there is one at a time.
    /// </summary>
    IDisposable? _nextTicket;

    /// <summary>The console's wish, which need not last.</summary>
    string? _forcedWinner;

    public override IEnumerable<Offer> Offers => [new("lottery", ProductType.Lottery)];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /bonus/GetLottery", call => Describe(call.Account)),
        Operation.Query("GET /bonus/GetLotteryWinners", _ => Drum().Drawn),
        Operation.Query("GET /bonus/SetSeedLottery/*", call => call.Account.State<LotteryPlayer>().Seed = FairSeeds.Clean(call[0])),
    ];

    long Jackpot => JackpotInTickets * Tickets[^1].GetValue(world.Settings.Product);

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        // Size runs from 0, so the cheapest ticket adds no turns and the third adds 50.
        foreach (var (size, ticket) in Tickets.Index())
            catalogues.Sell(ticket, new Reward { ChipBoxTurns = 25 * size, AlbumPacks = [CardPacks.OfSize(size, AlbumPackWinType.Purchase)] });
        // Stored under LotteryWin, where Pay looks the winner's extras up again.
        var extras = new Reward { AlbumPacks = [CardPacks.Large(AlbumPackWinType.Purchase)], Boosters = [new() { Type = BoostType.Xp, Second = 6 * 3600 }] };
        catalogues.SideProducts.AddRange(extras.ToSideProducts(OfferRules.LotteryWin));
    }

    public override void AddCommands(Commands commands)
    {
        commands.Add("lottery", "[win]", "fills the lottery and draws it now; with \"win\" the player gets a ticket, and it wins", line =>
        {
            var drum = Drum();
            if (line.Words is ["win"])
            {
                _forcedWinner = line.Account.Id;
                Seat(drum.Running!, line.Account, LotteryType.Full);
            }
            // With all seats filled, GoOn draws at once instead of waiting.
            FillUpTo(drum.Running!, OfferRules.LotterySeats);
            GoOn(drum);
        });
    }

    public override void Start()
    {
        if (world.Peek<LotteryDrum>() is not { } drum) return;
        // The keys are copied because SendWin removes entries while this loop runs.
        foreach (var draw in drum.Wins.Keys.ToList()) SendWin(draw);
        // A draw without a person needs no timer; the next call of Drum catches it up.
        if (drum.Running is { } running && HasPerson(running)) GoOn(Drum());
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.LotteryPacket = Describe(account);

    public override void Deliver(Purchase purchase)
    {
        var (buyer, product) = purchase;
        if (product.Type != ProductType.Lottery) return;
        var drum = Drum();
        // The ticket is seated before Describe builds the answer, so the buyer sees it there.
        Seat(drum.Running!, buyer, (LotteryType)Array.FindIndex(Tickets, ticket => ticket.Id == product.Id));
        purchase.Reward = new() { Chips = world.Get<Till>().ValuesOf(buyer, product).FinalValue };
        purchase.Delivered = Describe(buyer);

        // Not in this step: the buyer is to see the ticket take its place.
        Await(seconds: 5);
    }

    public override void Forget(Account account)
    {
        var drum = world.State<LotteryDrum>();
        drum.Running?.Players.RemoveAll(player => player.UserId == account.Id);
        // A finished draw goes whole, since taking out one player would change the count from
        // which its winner is worked out.
        drum.Drawn.RemoveAll(draw => draw.Players.Exists(player => player.UserId == account.Id));
    }

    /// <summary>As it stands now: what the townsfolk did meanwhile is made up for here.</summary>
    LotteryDrum Drum()
    {
        var drum = world.State<LotteryDrum>();
        // The first draw opens six lengths, or four hours, back, so the loop below leaves six
        // finished draws.
        drum.Running ??= Open(world.Now - SeededDraws * DrawSeconds);
        while (!HasPerson(drum.Running) && world.Now >= drum.Running.StartTime + DrawSeconds)
        {
            // After a long absence the start is moved up: following a week without a look, the
            // first draw ends 3 hours 20 minutes ago and five more follow, rather than hundreds.
            var end = Math.Max(drum.Running.StartTime, world.Now - SeededDraws * DrawSeconds) + DrawSeconds;
            FillUpTo(drum.Running, OfferRules.LotterySeats);
            Draw(drum, end);
        }
        // Seats grow with time: after 20 of the 40 minutes, 3 + 2 = 5 are taken. The most is 7, so
        // the clock alone does not fill a draw before its end.
        if (!HasPerson(drum.Running)) FillUpTo(drum.Running, 3 + (int)(5 * (world.Now - drum.Running.StartTime) / DrawSeconds));
        return drum;
    }

    void GoOn(LotteryDrum drum)
    {
        // The upper bound is exclusive, so the wait is 3 to 7 seconds.
        if (drum.Running!.Players.Count < OfferRules.LotterySeats) Await(Random.Shared.Next(3, 8));
        else world.Sessions.PushToAll("LotteryWinnerNotif", Draw(drum, world.Now));
    }

    void Await(int seconds)
    {
        _nextTicket?.Dispose();
        _nextTicket = world.After(TimeSpan.FromSeconds(seconds), () =>
        {
            var drum = Drum();
            // By now the draw may be over or its person forgotten, and then the clock takes charge
            // again.
            if (!HasPerson(drum.Running!)) return;
            FillUpTo(drum.Running!, drum.Running!.Players.Count + 1);
            GoOn(drum);
        });
    }

    /// <summary>
    /// The draw must have all its seats taken, so callers fill it first.
    /// </summary>
    LotteryInfoResponse Draw(LotteryDrum drum, long end)
    {
        var draw = drum.Running!;
        // Seat does not look for room, so tickets bought late can exceed the seats. They move to
        // the next draw in their order.
        var late = draw.Players.Skip(OfferRules.LotterySeats).ToList();
        draw.Players.RemoveRange(OfferRules.LotterySeats, late.Count);
        // Tries new seeds until the wished account wins. It has to be among the players, or no
        // seed could end the loop.
        while (_forcedWinner is not null && draw.Players.Exists(player => player.UserId == _forcedWinner) && WinnerOf(draw).UserId != _forcedWinner)
            draw.Seed = FairSeeds.NewSecret();
        _forcedWinner = null;

        draw.IsComplete = true;
        draw.EndTime = end;
        Pay(drum, draw);
        drum.Drawn = [draw, .. drum.Drawn.Take(DrawsKept - 1)];
        drum.Running = Open(end);
        drum.Running.Players.AddRange(late);
        // The late buyers' draw needs a timer of its own; this one is longer than Show.
        if (late.Count > 0) Await(seconds: 20);
        return draw;
    }

    void Pay(LotteryDrum drum, LotteryInfoResponse draw)
    {
        var winner = WinnerOf(draw);
        var account = world.Accounts.Find(winner.UserId)!;
        var jackpot = OfferRules.LotteryJackpot(account.Info.Benefit(world.Settings), Jackpot);
        winner.WinAmount = OfferRules.LotteryPrize(world.Settings.Config.Ratios, winner.Type, jackpot);
        var prize = world.Catalogues.RewardOf(OfferRules.LotteryWin);
        // A bot's win is only shown. A person gets the extras now, and the chips are noted in Wins
        // before the timer is set, so that Start can still send them after a restart.
        if (!account.IsBot)
        {
            prize = world.Cashier.Grant(account, prize);
            drum.Wins[draw.Id] = new(winner.UserId, winner.WinAmount);
            world.After(Show, () => SendWin(draw.Id));
        }
        winner.SideProductModel = prize.ToModel();
    }

    /// <summary>The chips come by the inbox, where they wait for one who is away.</summary>
    void SendWin(string draw)
    {
        // Removing the entry first means a second call for the same draw finds nothing, and a win
        // is sent once.
        if (world.State<LotteryDrum>().Wins.Remove(draw, out var win) && world.Accounts.Find(win.UserId) is { } winner)
            world.Inbox.Send(winner, PlayerRequestType.Lottery, win.Chips);
    }

    void FillUpTo(LotteryInfoResponse draw, int seats)
    {
        while (draw.Players.Count < Math.Min(seats, OfferRules.LotterySeats))
        {
            // Picks again when the bot already has a seat, so there must be enough different bots
            // to fill a draw.
            var bot = world.Accounts.Bots[Random.Shared.Next(world.Accounts.Bots.Count)];
            if (!draw.Players.Exists(player => player.UserId == bot.Id)) Seat(draw, bot, (LotteryType)Random.Shared.Next(Tickets.Length));
        }
    }

    /// <summary>
    /// The seed is taken as it is now; one set later counts for later tickets.
    /// </summary>
    void Seat(LotteryInfoResponse draw, Account account, LotteryType ticket) => draw.Players.Add(new()
    {
        UserId = account.Id,
        UserName = account.Info.Username,
        Picture = account.Info.PictureUrl,
        Flag = account.Info.Flag,
        Level = account.Info.LevelInfo.Level,
        VipLevel = account.Info.VipInfo.VipLevel,
        Seed = account.IsBot ? FairSeeds.Clean(null) : account.State<LotteryPlayer>().Seed,
        Type = ticket,
        Time = world.Now,
    });

    SpecialLotteryPacket Describe(Account account)
    {
        var running = Drum().Running!;
        // Only the hash of the running draw is told, not its seed.
        return new()
        {
            ServerSeed = running.Hash,
            PlayerSeed = account.State<LotteryPlayer>().Seed,
            Jackpot = Jackpot,
            Info = new() { Id = running.Id, Hash = running.Hash, StartTime = running.StartTime, Players = [.. running.Players] },
        };
    }

    bool HasPerson(LotteryInfoResponse draw) => draw.Players.Exists(player => world.Accounts.Find(player.UserId) is { IsBot: false });

    /// <summary>
    /// Depends on the draw alone, so Draw and Pay arrive at the same winner.
    /// </summary>
    static LotteryPlayerResponse WinnerOf(LotteryInfoResponse draw) => draw.Players[FairDraw.Outcomes(OfferRules.LotteryHash(draw), draw.Players.Count)[0]];

    static LotteryInfoResponse Open(long start)
    {
        var seed = FairSeeds.NewSecret();
        return new() { Id = Use.NewGuid, Seed = seed, Hash = Use.Sha256(seed), StartTime = start };
    }
}
