/*
 * Builds a shuffled list of web and hub calls with made-up arguments and makes them one by one as
 * a single player. SetUp prepares that player and another one; WebCalls and HubCalls read the
 * operations and methods from the server's own code, and HostileValues supplies the arguments.
 * Each call goes through Watch, which compares both players before and after it. A gain must be
 * accounted for: _staked remembers the families that may pay, and _freeClaimsLeft counts down what
 * may be had for nothing. The live accounts are read inside World.Run.
 */
using System.Net;
using System.Reflection;
using System.Text.Json.Nodes;

namespace Vell.Server.Tests;

/// <summary>
/// A signed-in player calls every operation and hub method that the server has, with hostile arguments, in any order, and some twice.
/// A new one is tried without a line here, unless it gives something away or touches another player.
/// </summary>
public sealed class HostileArgumentTests : ServerTest
{
    /// <summary>
    /// NoBody must match the start of the server's reply, since BodyOf reads the rest as a type
    /// name. Without a match BodyOf returns null, and the operation is then called without a body.
    /// </summary>
    const string TablePassword = "open-sesame", NoBody = "The body is no ";

    /// <summary>What pays without a stake, and how often on a newcomer's first day.</summary>
    static readonly Dictionary<string, int> FreeClaims = new()
    {
        ["GET /bonus/Daily"] = 1,
        ["POST /bonus/DailyVideo"] = 1,
        ["POST /bonus/Video"] = 20,
        ["POST /bonus/LuckySpin/*"] = 7,
        ["GET /bonus/TutorialReward"] = 1,
        ["GET /bonus/UsePromoCode/*"] = 1,
        ["GET /bonus/NotificationBonus/*"] = 1,
        ["GET /user/ReferralsClaimCode/*"] = 1,
        ["POST /user/SetNotificationPreference"] = 1,
        ["POST /user/OauthMigrate"] = 1,
        ["GET /luckyhand/Claim"] = 1,
        ["GET /minigame/Scratch/*"] = 1,
        ["POST /event/Box"] = 1,
    };

    /// <summary>They leave a trace with another player, but none in what that player owns or looks like.</summary>
    static readonly string[] Courtesies =
        ["GET /friend/SendInvite/*", "GET /friend/Like/*", "GET /user/ReferralsClaimCode/*", "GET /user/RemoveReferrer/*"];

    /// <summary>They take the stake and pay the win in one call, so a first win hides the stake. The penniless player must get nothing from them.</summary>
    static readonly string[] InstantGames = ["event", "coinflip", "spinpoker"];

    static readonly string[] QueryNames = ["p", "offerId", "offerScheduleId", "toUserId", "handId", "minBuyIn", "isJackpot"];

    /// <summary>VELL_HOSTILE=7 makes a longer search, from that seed.</summary>
    static readonly int? Seed = int.TryParse(Environment.GetEnvironmentVariable("VELL_HOSTILE"), out var seed) ? seed : null;

    static readonly int Tries = Seed is null ? 4 : 30;

    /// <summary>
    /// Shared with HostileValues, so one more draw anywhere alters the calls that follow. The seed
    /// is 0 unless VELL_HOSTILE gives another.
    /// </summary>
    readonly Random _random = new(Seed ?? 0);
    /// <summary>
    /// A copy, because Watch counts it down and the static table serves the other cases of the
    /// theory too.
    /// </summary>
    readonly Dictionary<string, int> _freeClaimsLeft = new(FreeClaims);

    /// <summary>The families of operations, such as "mine", that have taken a stake and so may pay a win.</summary>
    readonly HashSet<string> _staked = [];

    TestClient _client = null!;
    Account _rogue = null!, _other = null!;
    HostileValues _values = null!;
    string _othersToken = "";
    bool _isBroke;

    /// <param name="table">The game that the player sits at, again and again.</param>
    [Theory]
    [InlineData(true, "spin", null)]
    [InlineData(false, "step", null)]
    [InlineData(false, "pop", PokerMode.Holdem)]
    [InlineData(false, "pop", PokerMode.BlackJack)]
    public async Task Hostile_arguments_create_nothing_and_reveal_nothing(bool isBroke, string runningEvent, PokerMode? table)
    {
        await SetUp(isBroke, runningEvent);
        // The arguments are made here, but the calls are sent in the loop below. WebCalls already
        // sends a probe for each POST route, so SetUp must have run.
        var calls = table is PokerMode.BlackJack ? HubCalls().ToArray() : [.. await WebCalls(), .. HubCalls()];
        _random.Shuffle(calls);

        foreach (var (number, call) in calls.Index())
        {
            if (number % 10 == 0 && table is { } mode) await KeepPlaying(mode);
            await Watch(call);
            // The same arguments again, at once, show whether a reward can be had twice.
            if (_random.Next(4) == 0) await Watch(call);
        }

        // What the calls have left to the clock must not fail either.
        Time.Advance(TimeSpan.FromMinutes(2));
    }

    async Task SetUp(bool isBroke, string runningEvent)
    {
        var other = await Player("other");
        _othersToken = other.Token;
        await other.Call("CreateTable", Wish(PokerMode.Holdem, RoomAccessType.Private));
        _client = await Player();
        _isBroke = isBroke;
        Server.Command($"event {runningEvent}");
        Server.Command("event heatwave");
        await _client.Ask<BonusStateResponse>("/bonus/State");

        World.Run(() =>
        {
            _rogue = World.Accounts.Find(_client.Me.UserId)!;
            _other = World.Accounts.Find(other.Me.UserId)!;
            World.Cashier.Grant(_rogue, isBroke ? new() : new() { Chips = 1_000_000_000_000, Gold = 5000, Tickets = 500, EventPoints = 5000 });
            var pack = World.Cashier.Grant(_other, new() { AlbumPacks = [CardPacks.Small(AlbumPackWinType.Event)] }).AlbumPacks[0];
            // An entry that is repeated is drawn more often, as the other player's id is here.
            // PlainSegments drops the repeats.
            string[] words =
            [
                _other.Id, _other.Id, _other.Id, _rogue.Id, World.Accounts.Bots[0].Id, pack.Id!,
                World.Inbox.Put(_other, PlayerRequestType.VellGift, 1000), World.Get<CoinFlips>().Create(_other, 5_000_000, "seed", 0)!.Id,
                runningEvent, runningEvent, runningEvent, "heatwave", "heatwave", "Start", "DailyFree", "Bronze", "WELCOME",
            ];
            _values = new(_random, words, [2_000_000, 5_000_000, 10, World.Tables.TableOf(_other)!.Info.RoomId]);
        });

        // The broke player starts with no family staked, so a gain from an instant game has no
        // excuse.
        if (isBroke) World.Run(EmptyPurse);
        else _staked.UnionWith(InstantGames);
    }

    HyperRoom Wish(PokerMode mode, RoomAccessType access = RoomAccessType.Public) => new()
    {
        Mode = mode,
        Stake = World.Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[0].Stake,
        MaxPlayer = -1,
        AccessType = access,
        Password = TablePassword,
    };

    async Task KeepPlaying(PokerMode mode)
    {
        // The calls in between may have made the player leave the table, so the seat is checked
        // and taken again.
        if (World.Run(() => World.Tables.SeatOf(_rogue) < 0)) await _client.Call("HyperJoin", Wish(mode));
        Assert.True(World.Run(() => World.Tables.SeatOf(_rogue) >= 0));
        _staked.UnionWith(["hub", "bonus", "achievement", "challenge"]); // hands win chips, and earn what these pay
        Time.Advance(TimeSpan.FromSeconds(0.3));
    }

    async Task<List<Call>> WebCalls()
    {
        List<Call> calls = [];
        foreach (var route in WebService.OperationsOf(World).Select(operation => operation.Route))
        {
            var body = route.StartsWith("POST", StringComparison.Ordinal) ? await BodyOf(route) : null;
            // With 4 tries, a POST with a body and one star gets 4 * (1 + 1 + 6) = 32 random
            // calls, and a GET without a star gets 4.
            var tries = Tries * (1 + route.Count('*') + (body is null ? 0 : 6));
            var plain = route.Count('*') == 1 ? _values.PlainSegments : [];
            // The known words come first, then as many nulls as there are tries. A null makes each
            // star draw its own random segment.
            foreach (var value in plain.Concat(new string?[tries]))
            {
                var path = string.Join('/', route.Split('/').Select(part => part == "*" ? Uri.EscapeDataString(value ?? _values.Segment()) : part));
                var request = $"{path}?{QueryNames[_random.Next(QueryNames.Length)]}={Uri.EscapeDataString(_values.Segment())}";
                var json = body is null ? null : _values.Of(body);
                calls.Add(new(route, $"{request} {json?.ToJsonString()}", () => Send(request, json)));
            }
        }
        return calls;
    }

    /// <summary>An operation that cannot read its body names the record that it expects.</summary>
    async Task<Type?> BodyOf(string route)
    {
        // A bare true cannot be read as a record, so an operation with a body answers with the
        // type it expects. That name is looked up in the assembly of Reward first.
        var request = route.Replace("*", "true");
        var reply = await Watch(new(route, request, () => Send(request, body: true)));
        return reply.StartsWith(NoBody, StringComparison.Ordinal)
            ? Type.GetType(reply[NoBody.Length..], null, (_, name, _) => typeof(Reward).Assembly.GetType(name) ?? Type.GetType(name), throwOnError: true)
            : null;
    }

    /// <summary>
    /// Leaving out virtual methods leaves out overrides such as OnConnectedAsync. A method with two
    /// parameters gets 4 * (1 + 3 * 2) = 28 calls, each with new arguments.
    /// </summary>
    IEnumerable<Call> HubCalls() =>
        from method in typeof(GameHub).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        where !method.IsVirtual
        from attempt in Enumerable.Range(0, Tries * (1 + 3 * method.GetParameters().Length))
        let arguments = method.GetParameters().Select(parameter => _values.Of(parameter.ParameterType)).ToArray()
        select new Call($"CALL /hub/{method.Name}", $"{method.Name} {Json.WriteWhole(arguments)}", () => Invoke(method.Name, arguments));

    async Task<string> Send(string request, JsonNode? body)
    {
        // Path and query are escaped, so the one space in the request is that after the method.
        var (method, path) = (request.Split(' ')[0], request.Split(' ')[1]);
        var message = _client.Signed(path, body);
        message.Method = new(method);
        using var reply = await _client.Send(message);
        // A 401 or 501 would mean that the call never reached its operation and so tested nothing.
        // Other refusals are proper answers to bad arguments.
        Assert.False(reply.StatusCode is HttpStatusCode.Unauthorized or HttpStatusCode.NotImplemented, $"{request} did not get through.");
        Assert.False(reply.StatusCode is HttpStatusCode.InternalServerError, $"{request} {body?.ToJsonString()}\n{Log.LastOrDefault()}");
        return await reply.Content.ReadAsStringAsync(TestContext.Current.CancellationToken);
    }

    async Task<string> Invoke(string method, JsonNode?[] arguments)
    {
        try
        {
            // What was pushed to the client is joined to the result, so that Watch looks for
            // secrets there too.
            return Json.WriteWhole(await _client.Call<object>(method, arguments)) + string.Concat(_client.Arrived().Select(push => push.Argument));
        }
        catch (InvalidOperationException unread) when (unread.Message.StartsWith("Failed to invoke", StringComparison.Ordinal))
        {
            return "";
        }
    }

    async Task<string> Watch(Call call)
    {
        var isCourtesy = Courtesies.Contains(call.Route);
        // A courtesy may change the account outside Info, so for those routes Info alone is
        // compared.
        string OthersAccount() => World.Run(() => Json.WriteWhole(isCourtesy ? _other.Info : _other));
        World.Run(() => World.Get<Leagues>().Of(_other)); // its countdowns are brought up to date by whoever looks
        var (others, before) = (OthersAccount(), World.Run(Wealth));

        var reply = await call.Send();

        Assert.False(Log.Find(line => line.StartsWith("Fault", StringComparison.Ordinal)) is not null, $"{call.Text}\n{Log.LastOrDefault()}");
        Assert.True(others == OthersAccount(), $"{call.Text} changed another's account.");
        // Secrets are listed after the call, so the seed of a mine field that this call has ended
        // may be told.
        Assert.False(World.Run(Secrets).Any(secret => reply.Contains(secret, StringComparison.Ordinal)), $"{call.Text} told a secret: {reply}");

        var after = World.Run(Wealth);
        var changes = after.Zip(before, (now, earlier) => now - earlier).ToList();
        Assert.True(after.Min() >= 0, $"{call.Text} made a debt.");
        // A family that has taken anything may pay for the rest of the test. This does not hold
        // for the broke player, whose gains must all be free claims.
        if (changes.Min() < 0 && !_isBroke) _staked.Add(call.Family);
        if (changes.Max() <= 0 || _staked.Contains(call.Family)) return reply;

        // A route that is not in FreeClaims starts at 0, so its first gain makes -1 and fails.
        // /bonus/Video starts at 20 and may gain 20 times.
        _freeClaimsLeft[call.Route] = _freeClaimsLeft.GetValueOrDefault(call.Route) - 1;
        Assert.True(_freeClaimsLeft[call.Route] >= 0, $"{call.Text} made {string.Join(", ", changes)} out of nothing.");
        // The gain is removed, or it could serve as the stake of a later call.
        if (_isBroke) World.Run(EmptyPurse);
        return reply;
    }

    /// <summary>
    /// Chips in letters count with those in the purse, so moving them from one to the other is no
    /// gain. State that the player does not have yet counts as 0.
    /// </summary>
    long[] Wealth() =>
    [
        _rogue.Info.Chip + (_rogue.Peek<Mailbox>()?.Letters.Sum(letter => letter.Chips) ?? 0),
        _rogue.Info.Gold,
        _rogue.Ticket,
        _rogue.Info.VipInfo.CurrentPoint,
        _rogue.Peek<AlbumOwner>()?.Album.Packs.Count ?? 0,
        _rogue.Peek<EventPlayer>()?.Progress.Values.Sum(progress => progress.Point) ?? 0,
    ];

    void EmptyPurse()
    {
        World.Accounts.Save(_rogue);
        _rogue.Info.Chip = _rogue.Info.Gold = _rogue.Ticket = 0;
    }

    /// <summary>
    /// Seeds of mine fields, ladders and coin flips are secret until the game is over. The FlipBook
    /// must exist, which SetUp ensures by creating a flip.
    /// </summary>
    List<string> Secrets() =>
    [
        .. new[]
        {
            _othersToken,
            TablePassword,
            _rogue.Peek<SpinPokerPlayer>()?.Seeds.Secret,
            _rogue.Peek<TrioPlayer>()?.Seeds.Secret,
            _rogue.Peek<MiniSlotPlayer>()?.Seeds.Secret,
            _rogue.Peek<MineField>() is { IsRunning: true } field ? field.Seed : null,
            _rogue.Peek<Hilo2Run>() is { IsRunning: true } run ? run.Seed : null,
            World.Peek<LotteryDrum>()?.Running?.Seed,
        }.OfType<string>(),
        .. _other.Logins.Values,
        .. World.Peek<FlipBook>()!.Games.Where(flip => !flip.IsComplete).Select(flip => flip.Seed),
    ];

    sealed record Call(string Route, string Text, Func<Task<string>> Send)
    {
        /// <summary>
        /// "POST /event/Box" gives "event". Hub methods all give "hub", so a stake taken by one
        /// lets the others pay.
        /// </summary>
        public string Family => Route.Split('/')[1];
    }
}
