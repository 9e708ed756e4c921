/*
 * Turns event points into rolls of a die that move a marker along a board of cells. Roll takes the
 * cost, adds the die to the marker and either finishes the round or has Land deal with the cell
 * reached. Land follows a jump, keeps a factor for a later prize, pays the cell or hands over to
 * SpinWheel. The emoji is chosen in a separate call, CollectEmoji, which reads the saved progress
 * instead of asking for a running event. Configure lists the emojis under the same ids that
 * CollectEmoji accepts.
 */
using Microsoft.AspNetCore.Http;
using static Vell.Rules.EventRewardType;

namespace Vell.Server;

/// <summary>The step event: a die walks the marker over the <see cref="StepBoard"/>, and each round ends with chips and an emoji to choose.</summary>
sealed class StepGame(World world) : EventGame(world)
{
    const int Faces = 6, FirstEmoji = 1001;

    /// <summary>
    /// The position makes the id: Pumpkin is 1001 and Fir 1003. Accounts own emojis by id, so a new
    /// name belongs at the end.
    /// </summary>
    static readonly string[] Emojis = ["Pumpkin", "Snowman", "Fir", "Cupid", "Bunny", "Fireworks", "Unicorn", "CrystalBall"];

    /// <summary>
    /// The weights add up to 100, so each reads as a percentage: the slice of 50 * M wins 4 spins
    /// in 100.
    /// </summary>
    static readonly (EventRewardType Type, long Value, int Weight)[] Wheel =
        [(Chip1, 3 * M, 30), (EventItem, 15, 20), (Chip2, 8 * M, 25), (Gold, 1, 6), (Chip2, 15 * M, 15), (Chip3, 50 * M, 4)];

    int? _nextDie;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /event/Step", call => Roll(call.Account, call.Body<EventSpinRequest>().EventId), _ => new EventJumpResponse()),
        Operation.Noting("GET /bonus/EmojiCollect/*/*", call =>
        {
            if (!CollectEmoji(call.Account, call[0], call.Value<int>(1))) throw new WebRefusal(StatusCodes.Status409Conflict, "No such choice is open.");
        }),
    ];

    static List<int> EmojiIds => [.. Enumerable.Range(FirstEmoji, Emojis.Length)];

    public override void Configure(GameSettings settings, Catalogues catalogues) =>
        catalogues.Emojis.AddRange(Emojis.Select((name, index) => new Emoji
        {
            Id = FirstEmoji + index,
            Index = index,
            Name = name,
            File = name,
            Type = RoomGiftType.Event,
            IsEnable = true,
            IsAnimate = name is "Snowman" or "Cupid" or "Bunny" or "Unicorn" or "CrystalBall",
        }));

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Events");
        // A number outside the die is pulled in: 9 becomes 6, and 0 becomes 1.
        commands.Add("eventdie", "1-6", "sets the step event's next roll", line => _nextDie = (int)Math.Clamp(line.Number(0), 1, Faces));
    }

    public EventJumpResponse Roll(Account account, string? eventId)
    {
        if (Playing(account, eventId) is not { UserEvent: var mine } running) return new();
        var cost = EventRules.StepCost(running.CurrentLevel!, mine);
        if (mine.Point < cost) return new();
        mine.Point -= cost;

        var reply = new EventJumpResponse { Status = 1, Event = mine, Rewards = new(), Dice = Take(ref _nextDie) ?? Random.Shared.Next(Faces) + 1 };
        mine.Current += reply.Dice;
        // The last cell is still one to land on; only a step beyond it ends the round. Land must
        // not run then, as it would look for a cell past the end.
        if (mine.Current > StepBoard.Last) reply.LevelUpReward = FinishLevel(account, running);
        else Land(account, mine, reply);
        return reply;
    }

    /// <summary>The choice that a finished round has earned. It may be made after the event has ended.</summary>
    public bool CollectEmoji(Account account, string eventId, int emoji)
    {
        var mine = eventId == Definition.Id ? account.State<EventPlayer>().Progress.GetValueOrDefault(eventId) : null;
        // All tests come before the choice is used up, so a player who names an emoji already
        // owned can still pick another.
        if (mine is not { EmojiCollectableCount: > 0 } || !EmojiIds.Contains(emoji) || account.Info.EmojiList.Exists(owned => owned.Id == emoji))
            return false;
        mine.EmojiCollectableCount--;
        World.Cashier.Grant(account, new() { Emojis = [emoji] });
        return true;
    }

    /// <summary>
    /// The pay table leaves out cell 0, so its entry 0 is cell 1 of the board.
    /// </summary>
    protected override PokerEvent Define() => Game(EventCalendar.Step, PokerEventType.Step, point: "1f339", item: "1f496",
    [
        new()
        {
            Target = StepBoard.Last,
            StartCost = 1,
            PayTables = [.. StepBoard.Cells.Skip(1).Select(cell => Prize(cell.Type, cell.Value))],
            Rewards = new() { Chip = StepBoard.RoundChips, Emojis = EmojiIds, EmojiCollectableCount = 1, ProfileItemId = "Rose" },
        },
    ]);

    void Land(Account account, UserEvent mine, EventJumpResponse reply)
    {
        var cell = StepBoard.Cells[(int)mine.Current];
        if (cell.Type is Backward or Forward) mine.Current = cell.Value;
        // A jump cell's value is the cell to go to, not a distance. After Forward the target's
        // prize counts. After Backward the jump cell itself stays in hand, so nothing is paid and
        // a held factor is kept.
        if (cell.IsForward) cell = StepBoard.Cells[(int)cell.Value];

        if (cell.IsSuperSpin) SpinWheel(account, reply);
        else if (cell.Type == Factor) reply.Rewards!.Factor = mine.Factor = Math.Max(mine.Factor, (int)cell.Value);
        else if (cell.Type != Backward)
        {
            // Only chips are raised, but the factor multiplies any kind and is then spent. The
            // wheel neither uses nor spends it.
            var amount = cell.Type.IsChips() ? Raised(account, cell.Value) : cell.Value;
            reply.Rewards = Pay(account, RewardOf(cell.Type, amount * mine.Factor));
            mine.Factor = 1;
        }
    }

    void SpinWheel(Account account, EventJumpResponse reply)
    {
        var slices = Wheel.Shuffle().ToList();
        var won = Lots.Draw(slices, slice => slice.Weight);
        reply.SuperSpinReward = slices.ConvertAll(slice => Prize(slice.Type, slice.Value));
        // The slice is found again by its kind, value and weight. Two equal slices would both give
        // the index of the first.
        reply.SuperSpinRewardIndex = slices.IndexOf(won);
        // The wheel shows every prize with the player's shares, whatever its kind.
        reply.Rewards = Pay(account, RewardOf(won.Type, Raised(account, won.Value)));
    }
}
