/*
 * Drives one account as a client would, through the routes of the web service and the seats of the
 * tables, and books where its chips came from. SitDown sets a goal of hands, and repeated calls of
 * Follow then join a table, act and get up once the goal is reached; GetUp can also be called to
 * stop early. Collect asks for gifts one after another, and Book measures what each has changed.
 * GetUp books the whole change since SitDown as luck at the tables, from which Hear takes out
 * rewards and rake, so moving them leaves the sum of the chips as it was.
 */
using Microsoft.AspNetCore.Http;

namespace Vell.Server.Tests;

/// <summary>Plays hold'em at the stake that the lobby proposes, or a game against the house for the least bets, and collects whatever waits.</summary>
sealed class CasualPlayer
{
    readonly World _world;
    readonly Temper _temper;
    readonly PokerMode _mode;
    readonly Dictionary<string, Operation> _operations;
    readonly Account _account;
    readonly Session _session;
    /// <summary>
    /// Both are set by SitDown: the count of hands at which to leave, and the chips from which
    /// GetUp reckons the result.
    /// </summary>
    long _lastHand, _chipsBefore;

    /// <param name="known">None for a newcomer.</param>
    public CasualPlayer(World world, Temper temper, Account? known = null, PokerMode mode = PokerMode.Holdem)
    {
        (_world, _temper, _mode) = (world, temper, mode);
        // The keys are route patterns with their stars, so two operations with the same route
        // would throw here.
        _operations = WebService.OperationsOf(world).ToDictionary(operation => operation.Route);
        _account = known ?? world.Run(() => world.Accounts.Create());
        _session = world.Run(() => world.Sessions.Open(_account));
    }

    public CurrentUserInfo Info => _account.Info;

    /// <summary>Chips by where they came from, and gold. What the tables took is negative: the rake, and apart from it the luck at cards.</summary>
    public Dictionary<string, long> Income { get; } = new() { ["gold"] = 0 };

    public bool IsPlaying { get; private set; }

    /// <summary>
    /// The last level in the list whose least buy-in is within what may be risked: if that is 500
    /// and the levels ask 100, 400 and 1000, the second. Who can afford none gets the first, as
    /// does a player against the house.
    /// </summary>
    public StakeItem Stake => _mode.IsDealerTable() ? Levels[0] : Levels.LastOrDefault(level => level.MinBuy <= HouseRules.ChipsToRisk(Info.Chip)) ?? Levels[0];

    /// <summary>
    /// Counts different cards; a second copy of one adds nothing.
    /// </summary>
    public int Cards => Album.Items.Count(count => count > 0);

    List<StakeItem> Levels => _world.Tables.LobbyItems.Find(game => game.Mode == _mode)!.Stakes;

    AlbumUser Album => _world.Run(() => _world.Get<Albums>().Of(_account));

    long HandsPlayed => _account.Played.TimePlayedProfitBigPotBigJackRefBonus[1];

    /// <summary>
    /// Takes no seat yet: the next Follow does. The hands are added to those already played, so 200
    /// played and 50 wanted means leaving at 250.
    /// </summary>
    public void SitDown(long hands) => (IsPlaying, _lastHand, _chipsBefore) = (true, HandsPlayed + hands, Info.Chip);

    /// <summary>Acts in the player's turn, buys in again after a lost stack, and leaves when the hands are played.</summary>
    public void Follow()
    {
        while (_session.Outbox.TryRead(out var push)) Hear(push);
        // Messages are heard before the move, because the move may be to get up, and the rake can
        // be shared out only while the account is still at its table.
        if (IsPlaying) _world.Run(Play);
    }

    /// <summary>
    /// Play calls this from inside World.Run, so Run is entered a second time there. The chips are
    /// read after the return to the lobby, so that whatever this does to the balance is counted.
    /// </summary>
    public void GetUp() => _world.Run(() =>
    {
        IsPlaying = false;
        _world.Tables.SendToLobby(_account);
        Note("tables", Info.Chip - _chipsBefore);
    });

    /// <summary>All that is free, and chips for gold from the cash bank.</summary>
    public void Collect()
    {
        Ask("calendar", "GET /bonus/State");
        Ask("calendar", "GET /bonus/Daily");
        Ask("calendar", "POST /bonus/DailyVideo");
        for (var video = 0; video < RewardRules.VideoSeriesLength; video++) Ask("videos", "POST /bonus/Video");
        foreach (var spin in new[] { SpinType.Free, SpinType.Video, SpinType.Video, SpinType.Video, SpinType.Mega })
            Ask("lucky wheel", "POST /bonus/LuckySpin/*", $"{(int)spin}");
        Ask("levels", "GET /bonus/LevelUpReward");
        Ask("levels", "POST /bonus/VideoLevelUp");
        Ask("chip box", "GET /bonus/ChipBoxCollect");
        Ask("rush pass", "GET /challenge/RushClaim");
        for (var id = 0; id < ProfileRules.Achievements; id++) Ask("achievements", "GET /achievement/Claim/*", $"{id}");
        for (var group = 0; group < ProfileRules.AchievementGroups; group++) Ask("achievements", "GET /achievement/ClaimCase/*", $"{group}");
        // From the highest grade down, with the tickets counted anew each time. If 25 tickets are
        // left and a case costs 10, two are asked for, and the 5 that remain go towards the lower
        // grades.
        for (var grade = RewardRules.Grades - 1; grade >= 0; grade--)
        {
            Ask("ticket cases", "GET /bonus/RedeemRewardCase/*/*", $"{grade}", $"{_account.Ticket / _world.Settings.Config.Targets.TicketCase[grade]}");
            Ask("special cards", "GET /bonus/ExchangeSpecialCard/*/*", $"{grade}", $"{_account.SpecialCards[grade]}");
        }
        Ask("ticket cases", "POST /bonus/VideoTicket");
        Ask("special cards", "POST /bonus/VideoExchange");
        TakeFreeOffers();
        PlayFreeGames();
        PlayEvents();
        KeepAlbum();
        // Letters are taken before the cash bank. Its loop ends when less than one payment is
        // banked or the gold is gone, so each call has to lower one of them.
        OpenInbox();
        while (_account.Peek<BankedChips>()?.Chips >= _world.Settings.Config.Rewards.CashPay && Info.Gold > 0) Ask("cash bank", "GET /bonus/CashPay/*", "1");
    }

    void Play()
    {
        if (HandsPlayed >= _lastHand) GetUp();
        else if (_world.Tables.TableOf(_account) is not { } table || table.SeatOf(_account) is not { } seat)
        {
            // Also reached after a lost stack, and then the stake is chosen again from the chips
            // that are left.
            _world.Tables.QuickJoin(_account, new() { Mode = _mode, Stake = Stake.Stake });
        }
        else if (table.House is { } house)
        {
            // Sent at each call, whatever the round is doing: 1 on the first spot, then ready.
            house.Bet(seat, [1]);
            house.Answer(seat, "Ready");
        }
        else if (table.Poker?.Hand?.Rules is { Turn: not null } hand && hand.Turn == seat.InHand)
        {
            // Both the temper and the shared random numbers decide, so no two runs need be alike.
            var (action, amount) = _temper.Decide(BotView.Of(hand, seat.InHand, table.Info.MaxPlayers, raiseRate: 0.3), Random.Shared);
            table.Poker.Act(seat, action, amount);
        }
    }

    void TakeFreeOffers()
    {
        foreach (var run in _world.Run(() => _world.Get<OfferCalendar>().Running()))
        {
            // An offer of another kind has no packets here and is skipped, but the three spins
            // below are tried on it too.
            foreach (var packet in (run.Offer as PacketOffer)?.Packets ?? [])
                Ask("offers", "GET /product/CollectFreeOffer/*/*/*", run.Offer.Id, run.ScheduleId, packet.Product.Id);
            for (var spin = 0; spin < 3; spin++) Ask("offers", "GET /product/CollectBarSlotOffer/*/*", run.Offer.Id, run.ScheduleId);
        }
    }

    void PlayFreeGames()
    {
        Ask("free games", "GET /minigame/Scratch/*/*", "Start", "DailyFree");
        Ask("free games", "GET /minigame/Scratch/*", "State"); // sends the card's prize
        Ask("free games", "GET /luckyhand/Start/*", "DailyFree");
        Ask("free games", "GET /luckyhand/Shuffle");
        for (var slot = 0; slot < LuckyHands.HandSize; slot++) Ask("free games", "GET /luckyhand/Choice/*", $"{slot}");
        Ask("free games", "GET /luckyhand/Claim");
        Book("bingo", () => _world.Get<BingoHall>().Collect(_account));
        // Without a bingo player the state is null, which also differs from InProgress, so a
        // newcomer gets a first card. The old card is collected before a new one is bought.
        if (_account.Peek<BingoPlayer>()?.Card.State != BingoCardState.InProgress)
            Book("bingo", () => _world.Get<BingoHall>().Sell(_account, packet: 0, Use.Sha256(Use.NewGuid)));
    }

    void PlayEvents()
    {
        var running = _world.Run(() => _world.Get<PokerEvents>().Of(_account));
        // Only the first running event is played, and there has to be one, or the index throws.
        var (type, mine) = (running[0].Event.Type, running[0].UserEvent);
        // Spins until one leaves the points as they were: with 30 points and 10 a spin it reads
        // 30, 20, 10, 0 and stops. This works only while mine is the object that the spin itself
        // changes.
        for (var points = 0L; points != mine.Point;)
        {
            points = mine.Point;
            // The lowest number among the boxes that are not open yet.
            var box = Enumerable.Range(0, int.MaxValue).First(box => !mine.PopItems.Exists(open => open.Id == box));
            Post("events", $"POST /event/{type}", new EventSpinRequest { EventId = mine.EventId, Spin = 1, PopIndex = box });
        }

        AlbumEventAction[] run =
        [
            AlbumEventAction.StartGame, AlbumEventAction.OpenBox, AlbumEventAction.OpenBox, AlbumEventAction.OpenBox,
            AlbumEventAction.UseFree, AlbumEventAction.Collect, AlbumEventAction.Discard,
        ];
        foreach (var action in run) Post("events", "POST /event/Box", new AlbumEventRequest { EventId = EventCalendar.HeatWave, ActionType = action });
        Ask("events", "GET /bonus/AlbumEventReward");
    }

    void KeepAlbum()
    {
        while (Album.Packs.FirstOrDefault() is { Id: { } pack }) Ask("album", "GET /bonus/OpenAlbumPack/*", pack);
        // The packs are opened first, as their cards may complete a set. Whole is included in the
        // loop, after the single sets.
        for (var set = 0; set <= AlbumRules.Whole; set++) Ask("album", "GET /bonus/AlbumReward/*", $"{set}");
        Ask("album", "GET /bonus/ExchangeAlbumItem/*", $"{AlbumRules.ExchangeProducts.Length - 1}");
    }

    void OpenInbox()
    {
        // Looped over a copy, since accepting a letter may take it out of the list, and changing a
        // list during the loop throws. Each type of letter becomes a source of its own.
        foreach (var letter in _account.Peek<Mailbox>()?.Letters.ToList() ?? [])
            Ask($"{letter.Type}", letter.Type == PlayerRequestType.Gift ? "GET /bonus/AcceptGift/*" : "GET /bonus/AcceptVellGift/*", letter.Id);
        foreach (var asker in Circle.Of(_account).Requests.ToList()) Ask("friends", "GET /friend/AcceptInvite/*", asker);
    }

    /// <summary>What hands have won besides their pots.</summary>
    void Hear(Pushed push)
    {
        // A level-up counts only if it is the player's own. The rake is split evenly among the
        // seats of the hand, rounded towards zero: 100 from three seats is -33 each. Other
        // messages give no source and 0 chips.
        var (source, chips) = push.Name switch
        {
            "ChallengeUpdate" =>
                ("tasks", push.As<ChallengeUpdateResponse>().Updates.Select(row => new Challenge(row))
                    .Where(task => task.IsDone).Sum(task => task.Reward_Chip)),
            "LevelUp" when push.As<LevelUpInfo>() is var news && news.UserId == _account.Id =>
                ("levels", HouseRules.LevelUpChips(news.Chip, Info.Benefit(_world.Settings))),
            "MakeTax" when _world.Tables.TableOf(_account)?.Poker?.Hand is { } hand => ("rake", -push.As<long>() / hand.Rules.Seats.Count),
            _ => default,
        };
        if (chips == 0) return;
        // GetUp will count these chips as won at the table, so they are taken off there. Of 500
        // more chips with 200 from a task, 300 remain for the tables.
        Note(source!, chips);
        Note("tables", -chips);
    }

    void Ask(string source, string route, params string[] values) => Call(source, route, values, "");

    void Post(string source, string route, object body) => Call(source, route, [], Json.WriteWhole(body));

    /// <summary>
    /// The values fill the stars of the route in order. A route that is not in the dictionary
    /// throws, so a misspelt one can't pass for a gift of nothing.
    /// </summary>
    void Call(string source, string route, string[] values, string body) => Book(source, () =>
    {
        _world.Accounts.Open(_account);
        return _operations[route].Answer(new(_account, values, body, QueryCollection.Empty, FormCollection.Empty));
    });

    /// <summary>
    /// The result of the claim is dropped and only the balance counts, so a refusal books 0 and a
    /// purchase a negative sum. Gold counts only when it rises: from 10 to 7 books 0, not -3.
    /// </summary>
    void Book(string source, Func<object?> claim)
    {
        var (chips, gold) = (Info.Chip, Info.Gold);
        _world.Run(claim);
        Note(source, Info.Chip - chips);
        Note("gold", Math.Max(0, Info.Gold - gold));
    }

    void Note(string source, long amount) => Income[source] = Income.GetValueOrDefault(source) + amount;
}
