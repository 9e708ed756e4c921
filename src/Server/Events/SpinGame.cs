/*
 * Runs a game of three reels that is paid for with event points. Spin checks the stake, takes the
 * points, has Draw settle the symbols, pays what Won makes of them and then counts the potions,
 * which may finish the level. Draw decides the win first and fills the reels to match, so the
 * chances in Pays do not depend on how losing symbols fall. A spin without a win still pays a
 * consolation in chips.
 */
using static Vell.Rules.EventRewardType;

namespace Vell.Server;

/// <summary>The spin event: three alike pay, and the potions that turn up fill the level.</summary>
sealed class SpinGame(World world) : EventGame(world)
{
    const int Reels = 3;
    const double PotionChance = 0.28;
    const long Consolation = 25_000;

    /// <summary>The chance of three alike. That of a prize that no multiplier raises grows with the multiplier instead.</summary>
    static readonly (EventLevelReward Prize, double Chance)[] Pays =
    [
        (Prize(Chip1, M / 2), 0.14), (Prize(Chip2, 2 * M), 0.05), (Prize(Chip3, 10 * M), 0.01), (Prize(Gold, 1), 0.001),
        (Prize(XpBooster, 30 * Minute), 0.002), (Prize(LeagueBooster, 30 * Minute), 0.002),
        (Prize(GiftBooster, 60 * Minute), 0.001), (Prize(VideoBooster, 60 * Minute), 0.001),
        (new() { Type = EventRewardType.Album, Value = CardPacks.Small(AlbumPackWinType.Event).Packs }, 0.008),
    ];

    static readonly (int Potions, long Chips, int Pack)[] Levels =
        [(10, 12 * M, 0), (20, 25 * M, 0), (35, 40 * M, 1), (55, 65 * M, 1), (80, 100 * M, 2), (120, 160 * M, 3)];

    EventRewardType? _next;

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("POST /event/Spin", call => Spin(call.Account, call.Body<EventSpinRequest>()), _ => new EventSpinResponse())];

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Events");
        commands.Add("eventspin", "KIND", "has the spin event's next spin show three of a kind, such as Chip3, Album or EventItem", line =>
        {
            var kind = line.Choice<EventRewardType>(0);
            // The potion has no entry in Pays and is let through by its kind. An unknown kind
            // throws before the assignment, so an earlier wish stays.
            _next = kind == EventItem || Pays.Any(pay => pay.Prize.Type == kind) ? kind : throw new CommandException("The reels have no such symbol.");
        });
    }

    public EventSpinResponse Spin(Account account, EventSpinRequest request)
    {
        if (Playing(account, request.EventId) is not { UserEvent: var mine } running) return new();
        // Only a listed stake passes. Zero or a negative number, which would add points, does not
        // reach the subtraction.
        if (!Definition.Config.Spins.Contains(request.Spin) || mine.Point < request.Spin) return new();
        mine.Point -= request.Spin;

        var multiplier = EventRules.SpinMultiplier(Definition.Config, request.Spin);
        var slot = Draw(multiplier);
        var reply = new EventSpinResponse { Status = 1, Slot = slot, Event = mine, Rewards = Pay(account, Won(account, slot, multiplier)) };
        // Two potions at a multiplier of 5 count as 10, enough to fill the first level from
        // nothing.
        mine.Current += multiplier * slot.Count(symbol => symbol.Type == EventItem);
        if (mine.Current >= running.CurrentLevel!.Target) AddAmounts(reply.Rewards, reply.LevelUpReward = FinishLevel(account, running));
        return reply;
    }

    protected override PokerEvent Define()
    {
        var game = Game(EventCalendar.Spin, PokerEventType.Spin, point: "1f383", item: "1f9ea", Levels.Select((level, number) => new EventLevel
        {
            Level = number,
            Target = level.Potions,
            PayTables = [.. Pays.Select(pay => pay.Prize)],
            Rewards = new()
            {
                Chip = level.Chips,
                AlbumPack = CardPacks.OfSize(level.Pack, AlbumPackWinType.Event),
                ProfileItemId = number == Levels.Length - 1 ? "Brew" : null,
            },
        }));
        game.Config.Spins = [1, 2, 5, 10];
        return game;
    }

    static bool IsMultiplied(EventRewardType type) => type.IsChips() || type == Gold;

    static bool AreAlike(List<EventLevelReward> slot) => slot.TrueForAll(symbol => symbol.Type == slot[0].Type);

    /// <summary>
    /// Returns the very object that Pays and the levels' pay tables hold, so a drawn symbol must
    /// not be changed. A kind that is not in Pays comes back as a potion.
    /// </summary>
    static EventLevelReward Symbol(EventRewardType type) => Array.Find(Pays, pay => pay.Prize.Type == type).Prize ?? Prize(EventItem, 1);

    List<EventLevelReward> Draw(int multiplier)
    {
        var left = Random.Shared.NextDouble();
        // Each chance is taken off the roll until it falls below zero. At multiplier 1 a roll of
        // 0.15 leaves 0.01 after Chip1 and -0.04 after Chip2, so Chip2 wins; from 0.215 up nothing
        // does. The sum must stay below 1 at the largest multiplier: at 10 it is 0.201 + 0.14 =
        // 0.341.
        var won = Array.Find(Pays, pay => (left -= pay.Chance * (IsMultiplied(pay.Prize.Type) ? 1 : multiplier)) < 0).Prize?.Type;
        if ((Take(ref _next) ?? won) is { } kind) return [.. Enumerable.Repeat(Symbol(kind), Reels)];
        while (true)
        {
            List<EventLevelReward> slot = [.. Enumerable.Range(0, Reels).Select(_ => AnySymbol())];
            // Won would pay three alike that came up by accident, on top of the chances in Pays,
            // so they are drawn again. Three potions may stand, as they bring only the
            // consolation.
            if (!AreAlike(slot) || slot[0].Type == EventItem) return slot;
        }
    }

    /// <summary>
    /// The square root shows rare symbols more often than they win: Chip1 has 14 times the chance
    /// of Chip3, but only about 3.7 times its weight here.
    /// </summary>
    static EventLevelReward AnySymbol() =>
        Random.Shared.NextDouble() < PotionChance ? Symbol(EventItem) : Lots.Draw(Pays, pay => Math.Sqrt(pay.Chance)).Prize;

    Reward Won(Account account, List<EventLevelReward> slot, int multiplier)
    {
        var prize = AreAlike(slot) && slot[0].Type != EventItem ? slot[0] : Prize(Chip1, Consolation);
        if (prize.Type == EventRewardType.Album) return new() { AlbumPacks = [CardPacks.Of(prize.Groups(), AlbumPackWinType.Event)] };
        // The consolation is a Chip1 prize and grows like one: 25,000 at a multiplier of 5 is
        // 125,000 before Raised. Boosters stay as they are, because Draw has already multiplied
        // their chance.
        var amount = prize.Amount() * (IsMultiplied(prize.Type) ? multiplier : 1);
        return RewardOf(prize.Type, prize.Type.IsChips() ? Raised(account, amount) : amount);
    }
}
