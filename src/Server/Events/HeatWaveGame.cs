/*
 * Runs the heat wave as a small state machine kept in the player's progress record. Act starts a
 * run for free or for a point, lets the player pick a ball per level, and gathers the prizes in a
 * pot. The stop ball holds the run until a free or bought continue resumes it or the player
 * discards it. Collecting pays the pot through PayPot, which also draws the heat cards; a full set
 * of those is exchanged in CollectBigReward.
 */
using static Vell.Rules.EventRewardType;

namespace Vell.Server;

/// <summary>The heat wave: a ladder of picks among four balls, one of which stops the run. The pot is paid only when it is collected.</summary>
sealed class HeatWaveGame(World world) : EventGame(world)
{
    public const string ContinueProduct = "event_3";

    const int FreeContinues = 1, Failed = -1;

    /// <summary>By band, the stars of the cards that it gives.</summary>
    static readonly (int Lowest, int Highest)[] Stars = [(1, 4), (3, 5), (4, 5)];

    /// <summary>
    /// The forced pick is not bound to an account: whichever player picks next uses it up.
    /// </summary>
    EventRewardType? _next;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /event/Box", call => Act(call.Account, call.Body<AlbumEventRequest>()), _ => Refused),
        Operation.Refusable("GET /bonus/AlbumEventReward", call => CollectBigReward(call.Account), _ => new BonusResponse()),
    ];

    static EventBoxResponse Refused => new() { Status = Failed };

    AlbumEvent Collection => World.Catalogues.Album.AlbumEvent!;

    /// <summary>
    /// A hand without profit from the townsfolk gives 0, which PokerEvents.HandFinished skips
    /// altogether.
    /// </summary>
    public override long Progress(FinishedHand hand) => hand.TownProfit > 0 ? 10 : 0;

    /// <summary>
    /// The time of the free run is kept in EventPlayer and copied into the run for the client. The
    /// floor of 0 keeps the converted time from turning negative.
    /// </summary>
    public override void Complete(Account account, UserEvent mine) =>
        RunOf(mine).LastPlayTime = Math.Max(0, World.Gifts.ForClient(account.State<EventPlayer>().LastFreeRun));

    public override void Configure(GameSettings settings, Catalogues catalogues) =>
        catalogues.Products.Add(new() { Id = ContinueProduct, Type = ProductType.Event, Price = 2.99, Enable = true });

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Events");
        // The exception leaves the expression before the assignment, so a refused word keeps the
        // ball that was set earlier.
        commands.Add("eventball", "KIND", "sets the heat wave's next pick: Shotdown, Collection, Album, Gold or Chip1", line =>
            _next = line.Choice<EventRewardType>(0) is (Shotdown or EventRewardType.Collection or EventRewardType.Album or Gold or Chip1) and var kind
                ? kind
                : throw new CommandException("No ball holds that."));
    }

    /// <summary>
    /// A continue can be bought only while the run is stopped. Deliver does not check the state
    /// again and relies on this.
    /// </summary>
    public override bool Refuses(Purchase purchase) =>
        purchase.Product.Type == ProductType.Event && RunOf(ProgressOf(purchase.Buyer)).State != BoxStatus.Shotdown;

    /// <summary>Also when the event has ended meanwhile: the run waits for its next turn.</summary>
    public override void Deliver(Purchase purchase)
    {
        // Purchases of other product types are left alone here.
        if (purchase.Product.Type != ProductType.Event) return;
        var mine = ProgressOf(purchase.Buyer);
        // Level, pot and free continue stay as they were, so the player picks again at the level
        // that stopped the run.
        RunOf(mine).State = BoxStatus.InProgress;
        purchase.Delivered = mine;
    }

    public EventBoxResponse Act(Account account, AlbumEventRequest request)
    {
        if (Playing(account, request.EventId) is not { UserEvent: var mine }) return Refused;
        // The run is the same object that hangs in mine.Data, so the reply shows the state after
        // the action although it is built before.
        var (run, reply) = (RunOf(mine), new EventBoxResponse { Status = 1, Event = mine });
        // Action and state are matched as a pair. A pair that fits no case, or whose condition
        // fails, is refused before anything has changed.
        switch (request.ActionType, run.State)
        {
            case (AlbumEventAction.StartGame, BoxStatus.Ready or BoxStatus.Completed) when IsFree(account) || mine.Point > 0:
                // A free run is used before a point is spent. The test must come before
                // LastFreeRun is set, since that makes IsFree false for the next eight hours.
                if (IsFree(account)) account.State<EventPlayer>().LastFreeRun = World.Gifts.Now;
                else mine.Point--;
                // Playing has already filled in the old time, so it is copied once more for the
                // reply to carry the new one.
                Complete(account, mine);
                // Set, not added: a continue left over from an earlier run does not pile up.
                mine.FreePoint = FreeContinues;
                run.State = BoxStatus.InProgress;
                break;
            // The range check protects the index into the shuffled balls in Pick.
            case (AlbumEventAction.OpenBox, BoxStatus.InProgress) when request.BoxIndex is >= 0 and < EventRules.HeatBalls:
                reply.Items = Pick(mine, run, request.BoxIndex);
                break;
            case (AlbumEventAction.UseFree, BoxStatus.Shotdown) when mine.FreePoint > 0:
                mine.FreePoint--;
                run.State = BoxStatus.InProgress;
                break;
            case (AlbumEventAction.Discard, BoxStatus.Shotdown):
                End(mine, run);
                break;
            // A level above 0 means that at least one pick was won. A stopped run cannot be
            // collected; it must be continued first.
            case (AlbumEventAction.Collect, BoxStatus.InProgress or BoxStatus.Collectable) when mine.Level > 0:
                // The pot is paid before End, which puts an empty one in its place.
                PayPot(account, run.Rewards, reply);
                End(mine, run);
                break;
            default:
                return Refused;
        }
        return reply;
    }

    /// <summary>One of each heat card is handed in; spare ones stay for the next collection.</summary>
    public BonusResponse CollectBigReward(Account account)
    {
        var albums = World.Get<Albums>();
        var mine = albums.Of(account);
        // A count of 0 means that a card is still missing; nothing is changed then.
        if (mine.EventItems.Contains(0)) return new();
        // Counts of 2, 1, 3 become 1, 0, 2, so a second claim is refused until the missing card is
        // drawn again.
        mine.EventItems = Array.ConvertAll(mine.EventItems, count => count - 1);
        mine.EventState = AlbumEventStatus.Rewarded;
        var chips = AlbumRules.HeatReward(Collection.RewardChip, account.Info.Benefit(World.Settings));
        return albums.Pay(account, new() { Chips = chips, AlbumPacks = [Collection.RewardAlbumPack!] });
    }

    protected override PokerEvent Define() => new()
    {
        Id = EventCalendar.HeatWave,
        Type = PokerEventType.AlbumEvent,
        Path = "AlbumEvent",
        CounterIcon = Icon("1f525"),
        ProgressIcon = Icon("1f525"),
        EventIcon = Icon("1f31e"),
        ProductId = ContinueProduct,
        Levels = [.. Enumerable.Range(0, EventRules.HeatLevels).Select(level => new EventLevel { Level = level })],
        Config = new() { TargetStart = 80, TargetRate = 1.5, MaxTargetLevel = HighestTarget, RewardStart = [1], RewardRate = 1, RepeatTime = 8 * 3600 },
    };

    /// <summary>
    /// For a player without a record this returns a new one that is not stored, so changes to it
    /// would be lost.
    /// </summary>
    static UserEvent ProgressOf(Account account) => account.State<EventPlayer>().Progress.GetValueOrDefault(EventCalendar.HeatWave) ?? new();

    /// <summary>The run as a record that can be changed in place.</summary>
    static BoxUserEvent RunOf(UserEvent mine) => (BoxUserEvent)(mine.Data = mine.Data as BoxUserEvent ?? Use.Cast<BoxUserEvent>(mine.Data) ?? new());

    /// <summary>
    /// A player who never had a free run has 0 here and may start at once.
    /// </summary>
    bool IsFree(Account account) => account.State<EventPlayer>().LastFreeRun + Definition.Config.RepeatTime <= World.Gifts.Now;

    static void End(UserEvent mine, BoxUserEvent run)
    {
        mine.Level = 0;
        run.Rewards = new();
        run.State = BoxStatus.Completed;
    }

    /// <summary>
    /// Shuffles the level's four kinds, opens the picked one and returns all four, with the prizes
    /// that the others held.
    /// </summary>
    List<EventLevelReward> Pick(UserEvent mine, BoxUserEvent run, int picked)
    {
        var level = (int)mine.Level;
        var kinds = Kinds(level).Shuffle().ToList();
        if (Take(ref _next) is { } wanted)
        {
            // A wanted kind changes places with the picked ball. If the level lacks it, it
            // replaces a prize, so the stop ball stays: with Shotdown, Chip1, Chip2, Collection,
            // pick 0 and Gold wanted, Shotdown moves to index 1 and Chip1 drops out.
            var holder = kinds.Contains(wanted) ? kinds.IndexOf(wanted) : kinds.FindIndex(kind => kind != Shotdown);
            kinds[holder] = kinds[picked];
            kinds[picked] = wanted;
        }
        var balls = kinds.ConvertAll(kind => Prize(kind, kind == Shotdown ? 0 : kind.IsChips() ? Chips(kind, level) : 1));

        // The pot and the level are kept, so that a continue can resume from them.
        if (kinds[picked] == Shotdown) run.State = BoxStatus.Shotdown;
        else
        {
            // The band is an index into Stars, so the levels must not reach beyond its three
            // bands.
            AddToPot(run.Rewards, balls[picked], level / EventRules.HeatBand);
            // The last level is not counted up; the new state shuts out further picks and leaves
            // only collecting.
            if (level == EventRules.HeatLevels - 1) run.State = BoxStatus.Collectable;
            else mine.Level++;
        }
        return balls;
    }

    /// <summary>The last level of a band holds the best prizes.</summary>
    static EventRewardType[] Kinds(int level) => (level % EventRules.HeatBand) switch
    {
        EventRules.HeatBand - 1 => [Shotdown, Chip3, Gold, EventRewardType.Collection],
        1 or 3 => [Shotdown, Chip2, EventRewardType.Album, EventRewardType.Collection],
        _ => [Shotdown, Chip1, Chip2, EventRewardType.Collection],
    };

    /// <summary>
    /// Grows by 35 percent a level, about 1.82 million at level 2, and doubles with each step in
    /// the enum's number. Renumbering the chip kinds would therefore change the prizes.
    /// </summary>
    static long Chips(EventRewardType size, int level) => Use.Round((long)(M * Math.Pow(1.35, level)) << (int)size, M / 10);

    /// <summary>A card of either kind is a group of the pot's pack until the pot is paid.</summary>
    static void AddToPot(SideProductModel pot, EventLevelReward prize, int band)
    {
        if (prize.Type.IsChips()) pot.Chip += prize.Amount();
        else if (prize.Type == Gold) pot.Gold += (int)prize.Amount();
        else
        {
            // A group is count, lowest stars, highest stars and card type. An album card from band
            // 1 becomes 1, 3, 5, 2.
            var cardType = prize.Type == EventRewardType.Collection ? CardPacks.HeatCardType : band + 1;
            pot.AlbumPack ??= new() { Type = AlbumPackWinType.AlbumEvent };
            pot.AlbumPack.Packs.Add([1, Stars[band].Lowest, Stars[band].Highest, cardType]);
        }
    }

    void PayPot(Account account, SideProductModel pot, EventBoxResponse reply)
    {
        var mine = World.Get<Albums>().Of(account);
        // A lookup gives an empty sequence for a missing key, so a pot without cards of one kind
        // needs no special case.
        var groups = (pot.AlbumPack?.Packs ?? []).ToLookup(group => group[3] == CardPacks.HeatCardType);
        foreach (var group in groups[true])
        {
            // Of two draws one that the player lacks is taken, so that the collection can be finished.
            var card = CardDraw.Of([group, group], Collection.Items).MinBy(drawn => mine.EventItems[drawn.Index])!.Index;
            // Counted up inside the loop, so that the next group's draw already sees this card as
            // owned.
            mine.EventItems[card]++;
            reply.EventItems.Add(card);
        }
        mine.EventState = mine.EventItems.Contains(0) ? AlbumEventStatus.InProgress : AlbumEventStatus.Completed;
        AlbumPackItem[] packs = groups[false].Any() ? [CardPacks.Of(groups[false], AlbumPackWinType.AlbumEvent)] : [];
        reply.Rewards = Pay(account, new() { Chips = pot.Chip, Gold = pot.Gold, AlbumPacks = packs });
        // Here the field carries the number of heat cards drawn, not points to spend.
        reply.Rewards.EventPoint = reply.EventItems.Count;
    }
}
