namespace Vell.Server;

/// <summary>The game of one event. <see cref="PokerEvents"/> says when it runs and hands out its points.</summary>
abstract class EventGame(World world) : Feature
{
    protected const long M = 1_000_000, Minute = 60;

    /// <summary>Out of reach: each of a day's points takes longer than the last, so that no day brings them without end.</summary>
    protected const int HighestTarget = 30;

    public PokerEvent Definition => field ??= Define();

    protected World World => world;

    /// <summary>What a hand adds on the way to this event's next points.</summary>
    public virtual long Progress(FinishedHand hand) => hand.TownProfit > 0 ? 20 : 10;

    /// <summary>Adds to the player's progress what only this game keeps, before anyone sees it.</summary>
    public virtual void Complete(Account account, UserEvent mine) { }

    protected abstract PokerEvent Define();

    /// <summary>An event of the lobby. Its pictures are named by their files on the picture host.</summary>
    protected static PokerEvent Game(string id, PokerEventType type, string point, string item, IEnumerable<EventLevel> levels) => new()
    {
        Id = id,
        Type = type,
        Path = $"{type}Event",
        LobbyButtonIcon = Icon($"card-{id}"),
        CounterIcon = Icon(point),
        ProgressIcon = Icon(point),
        EventIcon = Icon(item),
        GameInOfferId = EventOffer.IdOf(id),
        IsVipAndLeagueMultiplier = true,
        Requirement = new() { MaxGroupId = HouseRules.GroupNames.Count - 1 },
        Levels = [.. levels],
        Config = new()
        {
            TargetStart = 30,
            TargetRate = 1.25,
            MaxTargetLevel = HighestTarget,
            RewardStart = [3, 3, 4, 4, 5, 5, 6, 6, 7, 8],
            RewardRate = 1.12,
            MaxRewardLevel = 8,
        },
    };

    protected static string Icon(string file) => $"/events/{file}.webp";

    protected static EventLevelReward Prize(EventRewardType type, long value) => new() { Type = type, Value = value };

    /// <summary>The player's place in this event, if it runs and is the one that was asked for.</summary>
    protected PokerEventScheduleResponse? Playing(Account account, string? eventId) =>
        eventId == Definition.Id ? world.Get<PokerEvents>().Of(account).Find(running => running.Event == Definition) : null;

    protected long Raised(Account account, long chips) => EventRules.RaisedChips(chips, account.Info.Benefit(world.Settings));

    /// <summary>What a prize of this amount consists of; for a pack the amount is its cards.</summary>
    protected static Reward RewardOf(EventRewardType type, long amount) => type switch
    {
        _ when type.IsChips() => new() { Chips = amount },
        _ when type.Boost() is { } boost => new() { Boosters = [new() { Type = boost, Second = amount }] },
        EventRewardType.Gold => new() { Gold = amount },
        EventRewardType.EventItem => new() { EventPoints = amount },
        EventRewardType.Album => new() { AlbumPacks = [CardPacks.Of([[(int)amount, 1, 4, amount < 5 ? 0 : 1]], AlbumPackWinType.Event)] },
        _ => new(),
    };

    protected SideProductModel Pay(Account account, Reward reward) => world.Cashier.Grant(account, reward).ToModel();

    /// <summary>Pays the level's reward and goes on to the next. Its emojis are only to choose from.</summary>
    protected SideProductModel FinishLevel(Account account, PokerEventScheduleResponse running)
    {
        var rewards = running.CurrentLevel!.Rewards!;
        var paid = Pay(account, Reward.Of(rewards) with { Chips = Raised(account, rewards.Chip), Emojis = [] });
        paid.Emojis = rewards.Emojis;
        running.UserEvent.EmojiCollectableCount += rewards.EmojiCollectableCount;
        running.UserEvent.Level++;
        running.UserEvent.Current = 0;
        return paid;
    }

    /// <summary>For the games whose screen credits only what a move paid.</summary>
    protected static void AddAmounts(SideProductModel paid, SideProductModel levelReward)
    {
        paid.Chip += levelReward.Chip;
        paid.Gold += levelReward.Gold;
    }

    /// <summary>What the console has asked for, once.</summary>
    protected static T? Take<T>(ref T? forced) where T : struct
    {
        var taken = forced;
        forced = null;
        return taken;
    }
}
