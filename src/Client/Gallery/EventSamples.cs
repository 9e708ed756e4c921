/*
 * Puts made-up events of each kind on screen. Spin, Step, Pop and HeatWave describe an event and
 * the player's standing in it, and all pass through Running, which ties both together. Playing
 * then registers the result in the shared Values, shows it on a page of the matching type and runs
 * an optional last step, such as opening a pay table.
 */
using static Vell.Rules.EventRewardType;

namespace Vell.Client;

static class EventSamples
{
    const long M = 1_000_000;

    /// <summary>
    /// Builds a new list on each read, so the levels of an event don't share their prizes.
    /// </summary>
    static List<EventLevelReward> Prizes =>
    [
        Prize(Chip1, M / 2), Prize(Chip2, 2 * M), Prize(Chip3, 10 * M), Prize(Gold, 1), Prize(XpBooster, 1800), Prize(LeagueBooster, 1800),
        Prize(GiftBooster, 3600), Prize(VideoBooster, 3600), Prize(EventRewardType.Album, 3),
    ];

    [Sample("event-spin")] static Control Map() => Playing<EventSpinDefault>(Spin());
    [Sample("event-spin-slot")] static Control Slot() => Playing<EventSpinDefault>(Spin(), map => map.ShowMachine());
    /// <summary>
    /// The level is read from the page's Schedule, so this can only run after the page was shown.
    /// </summary>
    [Sample("event-spin-pays")] static Control Pays() => Playing<EventSpinDefault>(Spin(), map => new EventPayTable(map.Schedule.CurrentLevel!, 5).Open());
    [Sample("event-info")] static Control Info() => Playing<EventSpinDefault>(Spin(), map => map.OpenInfo());
    [Sample("event-step")] static Control Board() => Playing<EventStepDefault>(Step());
    [Sample("event-step-numbers")] static Control Numbers() => Playing<EventStepDefault>(Step(), board => board.SwapDie());
    [Sample("event-step-prize")] static Control Gain() => Playing<EventStepDefault>(Step(), board => board.Gain.Play("💰", "$21,000,000", 9, factor: 3));
    [Sample("event-step-pays")] static Control Cells() => Playing<EventStepDefault>(Step(), board => new StepPayTable(board.Schedule.CurrentLevel!).Open());
    [Sample("event-step-emoji")] static Control Emoji() => Playing<EventStepDefault>(Step(emojis: 1));
    [Sample("event-pop")] static Control Boxes() => Playing<PopEvent>(Pop());
    [Sample("event-heat")] internal static Control Machine() => Playing<EventAlbum>(HeatWave(BoxStatus.InProgress));
    [Sample("event-heat-entry")] static Control Entry() => Playing<EventAlbum>(HeatWave(BoxStatus.Ready));
    [Sample("event-heat-shutdown")] static Control Shutdown() => Playing<EventAlbum>(HeatWave(BoxStatus.Shotdown));
    [Sample("event-heat-cards")] static Control Cards() => AlbumSamples.Showing(() => new HeatCollection().Show([]));

    /// <summary>
    /// The board only serves as background; the wheel gets the first four prizes and two more, six
    /// in all.
    /// </summary>
    [Sample("event-step-wheel")]
    static Control Wheel() => Playing<EventStepDefault>(Step(), _ =>
        new SuperSpinPanel().Show(new() { SuperSpinReward = [.. Prizes.Take(4), Prize(EventItem, 15), Prize(Chip3, 50 * M)] }, () => { }));

    /// <summary>
    /// Waits three seconds on the running page. Box 1 is singled out first, and the same index then
    /// goes to Reveal with what the box held.
    /// </summary>
    [Sample("event-heat-reveal")]
    static Control Reveal() => Playing<EventAlbum>(HeatWave(BoxStatus.InProgress), heat => heat.After(3, () =>
    {
        heat.Machine.SingleOut(1);
        heat.Machine.Reveal([Prize(Shotdown, 0), Prize(Chip3, 13_300_000), Prize(Gold, 1), Prize(Collection, 1)], 1, () => { });
    }));

    [Sample("event-card-spin")] static Control SpinCard() => LobbyCard(PokerEventType.Spin);
    [Sample("event-card-step")] static Control StepCard() => LobbyCard(PokerEventType.Step);
    [Sample("event-card-pop")] static Control PopCard() => LobbyCard(PokerEventType.Pop);

    [Sample("event-lobby")]
    static Control InLobby()
    {
        var lobby = LobbySamples.Usual();
        var running = Step();
        running.OrderIndex = 2;
        // This is the text "null", not a null reference.
        running.Event.LobbyButtonIcon = "null";
        // Put in after a delay, once the usual lobby has been set up and returned.
        lobby.After(0.2, () => RunningEvents.Replace([running]));
        return lobby;
    }

    [Sample("event-counter")]
    static Control Counter() => TablePanelSamples.AtTable(_ =>
    {
        // The event must be registered before the update, which refers to it by the EventId
        // "Step". Running takes that id from the name of the type.
        Values.BonusState.Events = [Step()];
        EventCounter.UpdatePoint(new() { EventId = "Step", Current = 10, Target = 40, Reward = 20, Rewarded = 12 });
    });

    /// <summary>
    /// A box that is Ready has no rewards yet; in any other state it holds chips, gold and a pack
    /// of cards.
    /// </summary>
    internal static PokerEventScheduleResponse HeatWave(BoxStatus state)
    {
        var pack = CardPacks.Of([[1, 1, 4, 1], [1, 1, 4, CardPacks.HeatCardType], [1, 3, 5, CardPacks.HeatCardType]], AlbumPackWinType.AlbumEvent);
        var run = new BoxUserEvent { State = state, Rewards = state == BoxStatus.Ready ? new() : new() { Chip = 48_600_000, Gold = 1, AlbumPack = pack } };
        return Running(PokerEventType.AlbumEvent, EventRules.HeatLevels, new() { Level = 9, Point = 2, FreePoint = 1, Data = run }, _ => new());
    }

    /// <summary>The picture of an event's card in the lobby, half as large again, as scripts/record-event-cards.sh records it.</summary>
    static Control LobbyCard(PokerEventType type)
    {
        // The size is one and a half times 462 by 630, and all the positions and the scale below
        // are chosen for it.
        var theme = EventTheme.Of(type);
        var card = new Anchored { Width = 693, Height = 945, ClipToBounds = true };
        // The last sky colour fills the card, because the backdrop is only 60 percent opaque.
        card.Add(new Border { Width = 693, Height = 945, Background = new SolidColorBrush(theme.Sky[^1]) });
        card.Add(new EventBackdrop(theme) { Width = 693, Height = 945, Opacity = 0.6 });
        var prizes = card.Add(EventInfo.Group(theme.Item, theme.Point, "💰"), new Point(0, 170));
        prizes.Scale = 1.45;
        card.Add(new Surface { Classes = { "ground" }, Width = 693, Height = 420 }, new Point(0, -262));
        return card;
    }

    static EventLevelReward Prize(EventRewardType type, long value) => new() { Type = type, Value = value };

    /// <summary>
    /// Chips double with each level: 10 million at level 0, 80 million at level 3, 320 million at
    /// level 5.
    /// </summary>
    static SideProductModel LevelReward(int level) => new() { Chip = (10 * M) << level, AlbumPack = CardPacks.Medium(AlbumPackWinType.Event) };

    static PokerEventScheduleResponse Spin() => Running(PokerEventType.Spin, 6, new() { Level = 2, Point = 1250, Current = 21 },
        level => new() { Target = 35, PayTables = Prizes, Rewards = LevelReward(level) });

    /// <summary>
    /// Also writes to the shared Values: it defines the emojis 1001 to 1008 and lets the player own
    /// just 1001, while each level offers all eight as its reward.
    /// </summary>
    static PokerEventScheduleResponse Step(int emojis = 0)
    {
        List<int> offered = [.. Enumerable.Range(1001, 8)];
        Values.Emojis = offered.ConvertAll(id => new Emoji { Id = id, Type = RoomGiftType.Event, IsAnimate = id is 1002 or 1004 or 1005 });
        Values.MyInfo.EmojiList = [new() { Id = 1001 }];
        return Running(PokerEventType.Step, 1, new() { Current = 3, Point = 148, Factor = 3, EmojiCollectableCount = emojis }, _ => new()
        {
            StartCost = 1,
            PayTables = [.. StepBoard.Cells.Skip(1).Select(cell => Prize(cell.Type, cell.Value))],
            Rewards = new() { Emojis = offered },
        });
    }

    /// <summary>
    /// Three boxes are open from the start. The Factor box holds 3, which agrees with the Factor of
    /// the player's event.
    /// </summary>
    static PokerEventScheduleResponse Pop()
    {
        List<EventPopItem> opened =
        [
            new() { Id = 2, Type = Chip3, Value = 15 * M },
            new() { Id = 6, Type = Factor, Value = 3 },
            new() { Id = 13, Type = XpBooster, Value = 900 },
        ];
        opened.ForEach(box => box.IsOpen = true);
        return Running(PokerEventType.Pop, 4, new() { Level = 3, Point = 86, Factor = 3, PopItems = opened },
            level => new() { StartCost = 5, RewardTotalCount = 15, RewardLimitCount = 6, Rewards = LevelReward(level) });
    }

    /// <summary>
    /// Joins an event and the player's part in it. One assignment gives both the same id, such as
    /// "Pop", so they can't differ.
    /// </summary>
    static PokerEventScheduleResponse Running(PokerEventType type, int levels, UserEvent mine, Func<int, EventLevel> level)
    {
        var game = new PokerEvent { Id = mine.EventId = $"{type}", Type = type, Config = { Spins = [1, 2, 5, 10] } };
        game.IsVipAndLeagueMultiplier = type != PokerEventType.AlbumEvent;
        game.Levels = [.. Enumerable.Range(0, levels).Select(level)];
        // Levels get their number from their place in the list, so the level function needn't set
        // it.
        game.Levels.ForEachWithIndex((made, number) => made.Level = number);
        return new() { TimeLeft = 120_000, UserEvent = mine, Event = game };
    }

    /// <summary>
    /// The event is built before Showing is called, so what Step writes to Values comes before
    /// anything Showing does. Registering the event and creating the page wait for the callback.
    /// </summary>
    static Control Playing<T>(PokerEventScheduleResponse running, Action<T>? then = null) where T : EventPage, new() => AlbumSamples.Showing(() =>
    {
        Values.BonusState.Events = [running];
        var screen = new T();
        // Has to precede the last step, which may use the page's Schedule or machine.
        screen.Show(running);
        then?.Invoke(screen);
    });
}
