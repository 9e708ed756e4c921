/*
 * Decides which events run and turns hands into their points. A schedule started from the console
 * goes before the calendar until it ends. Of joins each running schedule with the player's stored
 * progress and is the way in for replies, grants and hands alike; HandFinished asks the event's
 * game for the gain and passes it to Advance. The records that Of returns are the stored ones, so
 * changing them changes the account.
 */
namespace Vell.Server;

/// <summary>The running events, and the points that hands and purchases earn for them.</summary>
sealed class PokerEvents(World world) : Feature
{
    /// <summary>
    /// The badges take the ids 1303 to 1305 by their place in Badges, so reordering that list would
    /// give an id another picture.
    /// </summary>
    const int FirstBadge = 1303;

    /// <summary>An event opens as soon as its card is in the middle of the lobby, so it must not lie between two games.</summary>
    const short BeforeTheGames = -1;

    /// <summary>The profile items for the last level of each game.</summary>
    static readonly string[] Badges = ["Brew", "Rose", "Snowman"];

    /// <summary>The one of the three games that runs now. Points that are bought or won elsewhere go to it.</summary>
    public PokerEventSchedule Running => Unless(world.Peek<StartedEvents>()?.Game) ?? EventCalendar.At(world.Now);

    public override IEnumerable<Offer> Offers => EventCalendar.Games.Select(game => new EventOffer(game));

    PokerEventSchedule? HeatWave => Unless(world.Peek<StartedEvents>()?.HeatWave) ?? EventCalendar.HeatWaveAt(world.Now);

    IEnumerable<EventGame> Games => world.Features.All.OfType<EventGame>();

    public override void Configure(GameSettings settings, Catalogues catalogues) =>
        catalogues.Items.AddRange(Badges.Select((name, index) => new ItemModel { Id = FirstBadge + index, Name = name, File = name, IsEnable = true }));

    public override void AddToState(Account account, BonusStateResponse state) => state.Events = Of(account);

    public override void Grant(Account account, Reward reward)
    {
        // The first entry is the running game, because Running is never null and Of puts it before
        // the heat wave. Granted points therefore never reach the heat wave.
        if (reward.EventPoints > 0) Of(account)[0].UserEvent.Point += reward.EventPoints;
    }

    public override void Purchased(Purchase purchase)
    {
        // Names the same running game that Grant credits, so that the result can tell where the
        // points went.
        if (purchase.Reward.EventPoints > 0) purchase.Result.EventId = Running.EventId;
    }

    public override void HandFinished(FinishedHand hand)
    {
        foreach (var running in Of(hand.Account))
        {
            // The pattern tests the gain and names it at once; a gain of 0 neither advances the
            // player nor sends a message.
            if (Counts(running.Event.Requirement, hand) && GameOf(running.Event.Id).Progress(hand) is > 0 and var gain)
                Advance(hand.Account, running, hand.GroupId, gain);
        }
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Events");
        commands.Add("event", "spin|step|pop|heatwave", "starts that event now", line =>
        {
            var id = line.Word(0).ToLowerInvariant();
            // The event gets its full length from now on, and the calendar takes over again when
            // it is past.
            if (id == EventCalendar.HeatWave) world.State<StartedEvents>().HeatWave = EventCalendar.Of(id, world.Now);
            else if (EventCalendar.Games.Contains(id)) world.State<StartedEvents>().Game = EventCalendar.Of(id, world.Now);
            else throw new CommandException("Choose from spin, step, pop, heatwave.");
            // The started event is shared by the whole world, so every session is told, not just
            // the caller's.
            foreach (var session in world.Sessions.All) Tell(session.Account);
        });
        commands.Add("eventpoints", "AMOUNT", "sets the player's points in the running events", line =>
        {
            Of(line.Account).ForEach(running => running.UserEvent.Point = Math.Min(line.Number(0), int.MaxValue));
            Tell(line.Account);
        });
        // Goes straight to Advance, so neither the table requirement nor the game's own Progress
        // is asked.
        commands.Add("eventpoint", "[PROGRESS]", "makes progress toward the next event points, as a hand does", line =>
            Advance(line.Account, Of(line.Account)[0], group: 0, Math.Clamp(line.Number(0, 10), 1, 10_000)));
    }

    /// <summary>The running game, and then the heat wave if it runs, each with the player's own progress record.</summary>
    public List<PokerEventScheduleResponse> Of(Account account) =>
        [.. new[] { Running, HeatWave }.OfType<PokerEventSchedule>().Select(schedule => Of(account, schedule))];

    PokerEventScheduleResponse Of(Account account, PokerEventSchedule schedule)
    {
        var progress = account.State<EventPlayer>().Progress;
        if (!progress.TryGetValue(schedule.EventId, out var mine))
            progress[schedule.EventId] = mine = new() { EventId = schedule.EventId };
        // The record is kept by event id and only marked with the new turn, so points and level
        // from earlier turns carry on.
        mine.ScheduleId = schedule.Id;
        var game = GameOf(schedule.EventId);
        // Must run before the reply is built: the heat wave fills in its run here.
        game.Complete(account, mine);
        return new()
        {
            ScheduleId = schedule.Id,
            TimeLeft = world.SecondsUntil(schedule.EndTime),
            Event = game.Definition,
            UserEvent = mine,
            OrderIndex = BeforeTheGames,
        };
    }

    /// <summary>
    /// Throws if no game feature defines the id, so each id in the calendar needs its EventGame.
    /// </summary>
    EventGame GameOf(string eventId) => Games.First(game => game.Definition.Id == eventId);

    /// <summary>
    /// With nothing started the comparison with null is false, and the calendar decides.
    /// </summary>
    PokerEventSchedule? Unless(PokerEventSchedule? started) => started?.EndTime > world.Now ? started : null;

    /// <summary>
    /// Without a requirement, as with the heat wave, hands at any table count. An empty list of
    /// modes admits every mode within the group range.
    /// </summary>
    static bool Counts(EventRequirement? tables, FinishedHand hand) => tables is null
        || hand.GroupId >= tables.MinGroupId && hand.GroupId <= tables.MaxGroupId && (tables.Modes is [] || tables.Modes.Contains(hand.Mode));

    /// <summary>Each stake group has its own ladder of targets, which begins anew every day.</summary>
    void Advance(Account account, PokerEventScheduleResponse running, int group, long gain)
    {
        var (config, mine) = (running.Event.Config, running.UserEvent);
        // The day is replaced only when the stored one is earlier, so a clock set back does not
        // restart the ladders.
        if (mine.Daily.Time < world.Gifts.Today) mine.Daily = new() { Time = world.Gifts.Today };
        var (levels, progress) = (mine.Daily.Level, mine.Daily.Current);
        group = Math.Clamp(group, 0, levels.Length - 1);

        var points = 0L;
        // One gain can climb several levels, and the rest is carried on. With a target of 30,
        // progress 25 and a gain of 20 leave 15 on the next level.
        for (progress[group] += gain; progress[group] >= config.Target(levels[group]); levels[group]++)
        {
            // Target and reward are both read at the level just reached, before the loop header
            // raises it.
            progress[group] -= config.Target(levels[group]);
            points += config.Reward(levels[group], group);
        }
        mine.Point += points;
        // Sent for each gain, also when it earned no points; the target is that of the level now
        // being climbed.
        account.Push("EventPoint", new EventPointEarned
        {
            EventId = mine.EventId,
            Earned = gain,
            Reward = gain,
            Level = levels[group],
            Current = progress[group],
            Target = config.Target(levels[group]),
            Rewarded = points,
        });
    }

    void Tell(Account account)
    {
        var state = new BonusStateResponse { Events = Of(account) };
        // The offers are sent along, because an event's point packets come and go with its game.
        world.Get<OfferCalendar>().AddToState(account, state);
        account.Push("EventsChanged", state);
    }
}
