/*
 * Moves each flip in the world's FlipBook along by timers. Open fills one side; Decide fills the
 * other, settles the winner and appoints the payment, and Pay sends the prize when that time
 * comes. Due ties this together: above zero it is the second at which a game is to be taken up or
 * paid, and zero means that nothing is pending. Town games wait with Due at zero and are driven by
 * StockTown on each listing and by KeepBustling while somebody watches.
 */
using static Vell.Server.MiniStakes;

namespace Vell.Server;

/// <summary>
/// The coin flip between two players. The townsfolk take up every game that a person opens, and play among themselves
/// while somebody watches.
/// </summary>
sealed class CoinFlips(World world) : Feature
{
    /// <summary>
    /// History must not be below TownGames: Decide would trim the finished games that StockTown is
    /// counting, and its loop would not end.
    /// </summary>
    const int MostOpenEach = 5, TownGames = 7, History = 40;
    /// <summary>By then the ring has run out and the coin has landed.</summary>
    const int PaidAfter = 14;

    /// <summary>Another person who looks on gets the first chance at a game.</summary>
    const int KeptFor = 20;

    IDisposable? _bustle;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /coinflip/GetAll/*", call => List(call.Value<bool>(0))),
        Operation.Query(
            "GET /coinflip/Leaders/*",
            call => FlipLeaders.Of(world, Enum.TryParse<CoinFlipGetType>(call[0], out var board) ? board : default)),
        Operation.Refusable(
            "GET /coinflip/Create/*/*/*",
            call => Create(call.Account, call.Value<long>(0), call[1], call.Value<int>(2)), _ => null),
        Operation.Refusable("GET /coinflip/Join/*/*", call => Join(call.Account, call[0], call[1]), _ => null),
    ];

    CoinFlipConfig Config => world.Settings.Mini.CoinFlip;
    List<Flip> Games => world.State<FlipBook>().Games;
    List<Session> Watchers => [.. world.Sessions.All.Where(session => session.OpenScreens.Contains(ClientActiveScreen.CoinFlip))];

    /// <summary>
    /// Create accepts only these amounts. Their order matters too, since OpenInTown favours the
    /// front of the array.
    /// </summary>
    public override void Configure(GameSettings settings, Catalogues catalogues) =>
        settings.Mini.CoinFlip.ChipAmounts = [.. Chips.Skip(1), 10 * B, 25 * B, 100 * B, 250 * B, 1000 * B];

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("coinflip", "win|lose", "decides the player's next coin flip; its seed is then not the one announced",
            line => line.Account.State<FlipPlayer>().ForcedWin = line.Word(0) switch
            {
                "win" => true,
                "lose" => false,
                _ => throw new CommandException("Choose from win, lose."),
            });
    }

    public override void Start()
    {
        // Timers live only in memory, so each pending game gets a new one here. A Due 500 seconds
        // ahead is cut to 20.
        foreach (var game in world.Peek<FlipBook>()?.Games.FindAll(game => game.Due > 0) ?? [])
            Appoint(game, Math.Min(KeptFor, world.SecondsUntil(game.Due))); // the clock may have been ahead
    }

    public override void ScreenToggled(Session session, ClientActiveScreen screen, bool isOpen)
    {
        if (screen != ClientActiveScreen.CoinFlip) return;
        KeepBustling();
        if (!isOpen) return;
        var others = Games.FindAll(game => game is { IsComplete: false, Due: > 0 } && !game.Has(session.Account.Id));
        // Gives the newcomer at least 20 seconds: a game due in 5 is put off to 20, one due in 25
        // stays. The earlier timer then finds a changed Due and does nothing.
        others.ForEach(game => Appoint(game, Math.Max(KeptFor, game.Due - world.Now)));
    }

    /// <summary>
    /// A decided game that awaits payment stays, because its timer must still find it to pay the
    /// opponent.
    /// </summary>
    public override void Forget(Account account) =>
        Games.RemoveAll(game => game.Has(account.Id) && (game.Due == 0 || !game.IsComplete));

    public CoinFlipDto? Create(Account account, long amount, string seed, int side)
    {
        if (side is not (0 or 1) || !Config.ChipAmounts.Contains(amount)) return null;
        // The charge comes last, so a player who already has five open games pays nothing for the
        // refusal.
        if (Games.Count(game => !game.IsComplete && game.Has(account.Id)) >= MostOpenEach || world.Cashier.Charge(account, amount) is not null)
            return null;
        var game = Open(account, amount, seed, side, world.Now);
        // The townsfolk wait 4 to 9 seconds, or 24 to 29 if another person is watching.
        Appoint(game, Random.Shared.Next(4, 10) + (Watchers.Exists(session => session.Account != account) ? KeptFor : 0));
        return Announce(game, CoinFlipPubSubType.Create);
    }

    public CoinFlipDto? Join(Account account, string id, string seed)
    {
        if (Games.Find(game => game.Id == id) is not { IsComplete: false } game || game.Has(account.Id)) return null;
        if (world.Cashier.Charge(account, game.Amount) is not null) return null;
        Decide(game, account, seed, world.Now);
        return Announce(game, CoinFlipPubSubType.Join);
    }

    static CoinFlipPlayer SideOf(Account account, string? seed) => new()
    {
        UserId = account.Id, Username = account.Info.Username, Picture = account.Info.PictureUrl,
        Flag = account.Info.Flag, Seed = FairSeeds.Clean(seed),
    };

    List<CoinFlipDto> List(bool isComplete)
    {
        StockTown();
        var games = Games.Select(game => game.Tell(world.Now));
        return isComplete
            ? [.. games.Where(game => game.IsComplete).OrderByDescending(game => game.EndTime)]
            : [.. games.Where(game => !game.IsComplete || game.TimeLeft > 0)];
    }

    Flip Open(Account account, long amount, string? seed, int side, long time)
    {
        var game = new Flip { Amount = amount, StartTime = time };
        game.Hash = Use.Sha256(game.Seed);
        game.Sides[side] = SideOf(account, seed);
        Games.Add(game);
        return game;
    }

    void Decide(Flip game, Account joiner, string? seed, long time)
    {
        // Needs a game with one side still empty; with both taken the index would be -1.
        game.Sides[Array.IndexOf(game.Sides, null)] = SideOf(joiner, seed);
        game.EndTime = time;
        foreach (var (side, person) in People(game))
        {
            if (person.Peek<FlipPlayer>()?.ForcedWin is not { } wins) continue;
            // Looks for a seed with which this side wins, or loses if wins is false. If both
            // players have a forced result, side 1 is handled last and its seed stands. The hash
            // from Open is left as it was.
            game.Seed = FairSeeds.Search(secret => WinnerBy(secret) == side == wins);
            person.State<FlipPlayer>().ForcedWin = null;
        }
        WinnerBy(game.Seed).Win = Config.Prize(game.Amount);
        // Between townsfolk there is nothing to pay: Due stays 0 and the game may be trimmed at
        // once.
        if (People(game).Any()) Appoint(game, PaidAfter);

        // Only games that are finished and paid are counted. Of 43 such games, the three that
        // ended first go.
        var forgotten = Games.Where(each => each is { IsComplete: true, Due: 0 })
            .OrderByDescending(each => each.EndTime).Skip(History).ToHashSet();
        Games.RemoveAll(forgotten.Contains);

        CoinFlipPlayer WinnerBy(string secret) =>
            game.Sides[CoinFlipProof.Of(secret, game.Sides[0]!.Seed, game.Sides[1]!.Seed).WinnerIndex]!;
    }

    /// <summary>
    /// Leaves out bots and ids without an account, so only persons are forced, counted or paid.
    /// </summary>
    IEnumerable<(CoinFlipPlayer Side, Account Person)> People(Flip game) =>
        from side in game.Sides
        let account = world.Accounts.Find(side?.UserId)
        where account is { IsBot: false }
        select (side, account);

    void Appoint(Flip game, long seconds)
    {
        var (id, due) = (game.Id, game.Due = world.Now + seconds);
        var wasComplete = game.IsComplete;
        world.After(TimeSpan.FromSeconds(seconds), () =>
        {
            // Due alone would not do: a game due at 120 and joined at 106 is to be paid at 120 as
            // well. The old timer sees that the game has since been completed and leaves the
            // payment to the new one.
            if (Games.Find(each => each.Id == id) is not { } same || same.Due != due || same.IsComplete != wasComplete) return;
            // Cleared first, so that a second timer for the same moment falls through and nobody
            // is paid twice.
            same.Due = 0;
            if (wasComplete) Pay(same);
            else Announce(TakeUp(same, world.Now), CoinFlipPubSubType.Join);
        });
    }

    void Pay(Flip game)
    {
        foreach (var (side, person) in People(game))
        {
            // The loser is counted too, with a win of 0; only the winner gets a message in his
            // inbox.
            FlipLeaders.Count(person, world.Now, side.Win);
            var opponent = world.Accounts.Find(game.Sides.First(other => other != side)!.UserId);
            if (side.Win > 0) world.Inbox.Send(person, PlayerRequestType.CoinFlip, side.Win, from: opponent);
        }
    }

    CoinFlipDto Announce(Flip game, CoinFlipPubSubType type)
    {
        var news = new CoinFlipInfo { Type = type, Data = game.Tell(world.Now) };
        Watchers.ForEach(session => session.Push("CoinFlipInfo", news));
        return news.Data;
    }

    /// <summary>
    /// Somebody who can afford the stake, if anybody can. The house stands behind the townsfolk, so their own chips
    /// stay as they are.
    /// </summary>
    Account Townsman(long amount, Flip? against = null)
    {
        // Shuffled, so the first with twice the stake is a random one; if none has that much, the
        // richest plays. A bot already in the game is left out, lest it play itself.
        var free = world.Accounts.Bots.Where(bot => against?.Has(bot.Id) != true).Shuffle().ToList();
        return free.Find(bot => bot.Info.Chip >= 2 * amount) ?? free.MaxBy(bot => bot.Info.Chip)!;
    }

    Flip TakeUp(Flip game, long time)
    {
        Decide(game, Townsman(game.Amount, game), null, time);
        return game;
    }

    Flip OpenInTown(long time)
    {
        // The power favours small stakes: with ten amounts, a draw of 0.5 gives index 1 and 0.9
        // gives index 7. The draw stays below 1, so the index stays in range.
        var amount = Config.ChipAmounts[(int)(Math.Pow(Random.Shared.NextDouble(), 2.5) * Config.ChipAmounts.Length)];
        return Open(Townsman(amount), amount, null, Random.Shared.Next(2), time);
    }

    /// <summary>
    /// A person's open game has a Due above zero, which tells the two kinds apart.
    /// </summary>
    List<Flip> OpenTownGames() => Games.FindAll(game => game is { IsComplete: false, Due: 0 });

    /// <summary>What the townsfolk did while nobody looked.</summary>
    void StockTown()
    {
        const int longAgo = 900;
        // The list is a copy, so Decide may trim Games meanwhile. These games began over 900
        // seconds ago and end at most 599 ago, so no end precedes its start.
        foreach (var stale in OpenTownGames().Where(game => game.StartTime < world.Now - longAgo))
            TakeUp(stale, world.Now - Random.Shared.Next(90, 600));
        while (Games.Count(game => game.IsComplete) < TownGames)
            TakeUp(OpenInTown(world.Now - longAgo), world.Now - Random.Shared.Next(90, 600));
        while (OpenTownGames().Count < TownGames - 2) OpenInTown(world.Now - Random.Shared.Next(5, 240));
    }

    void KeepBustling()
    {
        // Drops the pending timer, so that toggling screens never leaves two running.
        _bustle?.Dispose();
        _bustle = Watchers.Count == 0 ? null : world.After(TimeSpan.FromSeconds(Random.Shared.Next(8, 18)), () =>
        {
            // StockTown leaves at least five open, so two rounds may open a sixth and a seventh
            // before the next takes up the first in the list.
            if (OpenTownGames() is { Count: >= TownGames } open) Announce(TakeUp(open[0], world.Now), CoinFlipPubSubType.Join);
            else Announce(OpenInTown(world.Now), CoinFlipPubSubType.Create);
            KeepBustling();
        });
    }
}
