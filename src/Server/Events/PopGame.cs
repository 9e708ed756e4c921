/*
 * Sells the boxes of a level one at a time for event points. Pop checks the call, takes the cost,
 * has Laid say what lies in each box, pays the chosen one and records it as open. The layout stays
 * in the account's EventPlayer state between pops. When the level's number of pops is reached, Pop
 * also shows the boxes still closed, finishes the level and clears the open boxes and the layout.
 * The reply holds the player's own UserEvent object, so it shows the state after all these steps.
 */
using static Vell.Rules.EventRewardType;

namespace Vell.Server;

/// <summary>The pop event: some of a level's boxes are opened, each dearer than the last, and then the others are shown.</summary>
sealed class PopGame(World world) : EventGame(world)
{
    static readonly (int Boxes, int Pops, int Cost, long Chips)[] Levels =
        [(8, 3, 2, 10 * M), (10, 4, 3, 20 * M), (12, 5, 4, 40 * M), (15, 6, 5, 80 * M)];

    /// <summary>A level has as many of these as it has boxes; the chips are for each point of its first pop.</summary>
    static readonly (EventRewardType Type, long Value)[] Contents =
    [
        (Chip1, M / 2), (Chip1, M), (Chip2, 3 * M / 2), (Chip3, 3 * M), (Factor, 3), (EventItem, 8), (EventRewardType.Album, 3), (XpBooster, 15 * Minute),
        (Chip1, M), (LeagueBooster, 15 * Minute), (Chip2, 2 * M), (GiftBooster, 30 * Minute), (Gold, 1), (Factor, 5), (VideoBooster, 30 * Minute),
    ];

    /// <summary>
    /// One field for all players: whoever next gets past the checks in Pop has the wish.
    /// </summary>
    EventRewardType? _next;

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("POST /event/Pop", call => Pop(call.Account, call.Body<EventSpinRequest>()), _ => new EventPopResponse())];

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Events");
        commands.Add("eventbox", "KIND", "puts that prize, such as Factor or Album, into the next box popped, if a closed box holds one",
            line => _next = line.Choice<EventRewardType>(0));
    }

    public EventPopResponse Pop(Account account, EventSpinRequest request)
    {
        if (Playing(account, request.EventId) is not { UserEvent: var mine, CurrentLevel: { } level } running) return new();
        var (box, cost) = (request.PopIndex, EventRules.PopCost(level, mine));
        // A box that is already open or out of range is missing here, so the one test below
        // refuses both before any points are taken.
        var closed = Enumerable.Range(0, level.PayTables.Count).Except(mine.PopItems.Select(open => open.Id)).ToList();
        if (!closed.Contains(box) || mine.Point < cost) return new();
        mine.Point -= cost;

        // Laid uses the console's wish, so it is called only once the pop is sure to count.
        var prizes = Laid(account, level, closed, box);
        var opened = Box(account, box, prizes[box], prizes[box].Type.TakesPopFactor() ? mine.Factor : 1);
        opened.IsOpen = true;
        mine.PopItems.Add(opened);
        // A factor waits for the next prize that takes it and is then spent. A smaller one does
        // not lower it: 5 followed by 3 stays 5.
        if (opened.Type == Factor) mine.Factor = Math.Max(mine.Factor, (int)opened.Amount());
        else if (opened.Type.TakesPopFactor()) mine.Factor = 1;

        var paid = Pay(account, RewardOf(opened.Type, opened.Amount()));
        // The list is copied because the missed boxes are later added to the reply's list alone.
        var reply = new EventPopResponse { Status = 1, Event = mine, PopItem = opened, PopItems = [.. mine.PopItems], Rewards = paid };
        if (mine.PopItems.Count < level.RewardLimitCount) return reply;

        // The closed boxes were listed before this pop, so the one just opened must be left out.
        // The others are shown at factor 1 and not paid.
        reply.PopItems.AddRange(closed.Except([box]).Select(missed => Box(account, missed, prizes[missed], factor: 1)));
        AddAmounts(paid, reply.LevelUpReward = FinishLevel(account, running));
        mine.PopItems = [];
        account.State<EventPlayer>().Boxes = [];
        return reply;
    }

    /// <summary>
    /// A chip prize is its value in Contents times the level's cost: 3 * M at cost 2 becomes 6 * M.
    /// Other kinds keep their value.
    /// </summary>
    protected override PokerEvent Define() =>
        Game(EventCalendar.Pop, PokerEventType.Pop, point: "2744-fe0f", item: "26c4", Levels.Select((level, number) => new EventLevel
        {
            Level = number,
            StartCost = level.Cost,
            RewardTotalCount = level.Boxes,
            RewardLimitCount = level.Pops,
            PayTables = [.. Contents.Take(level.Boxes).Select(box => Prize(box.Type, box.Type.IsChips() ? box.Value * level.Cost : box.Value))],
            Rewards = new()
            {
                Chip = level.Chips,
                Gold = number == Levels.Length - 1 ? 1 : 0,
                AlbumPack = number == 0 ? null : CardPacks.OfSize(number - 1, AlbumPackWinType.Event),
                ProfileItemId = number == Levels.Length - 1 ? "Snowman" : null,
            },
        }));

    /// <summary>What each box holds. The level's prizes are shuffled into the boxes when its first one is popped.</summary>
    List<EventLevelReward> Laid(Account account, EventLevel level, List<int> closed, int picked)
    {
        var player = account.State<EventPlayer>();
        // An empty layout never has the right count, so clearing it at a level's end brings a new
        // shuffle.
        if (player.Boxes.Count != level.PayTables.Count) player.Boxes = [.. Enumerable.Range(0, level.PayTables.Count).Shuffle()];
        var boxes = player.Boxes;
        if (Take(ref _next) is { } wanted)
        {
            // A swap gives the picked box the wanted prize without losing or doubling any. With
            // boxes 3, 0, 4, box 0 picked and Factor (entry 4) wanted, the result is 4, 0, 3. If
            // no closed box holds the kind, the picked box is swapped with itself.
            var holder = closed.FirstOrDefault(box => level.PayTables[boxes[box]].Type == wanted, picked);
            (boxes[picked], boxes[holder]) = (boxes[holder], boxes[picked]);
        }
        return boxes.ConvertAll(entry => level.PayTables[entry]);
    }

    EventPopItem Box(Account account, int id, EventLevelReward prize, int factor) =>
        new() { Id = id, Type = prize.Type, Value = factor * (prize.Type.IsChips() ? Raised(account, prize.Amount()) : prize.Amount()) };
}
