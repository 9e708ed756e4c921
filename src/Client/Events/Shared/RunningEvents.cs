namespace Vell.Client;

/// <summary>The events in the player's bonus state, and the way to their screens.</summary>
public static class RunningEvents
{
    public static PokerEventScheduleResponse? HeatWave =>
        Values.BonusState.Events.Find(running => running.Event.Type == PokerEventType.AlbumEvent);

    /// <summary>What an event's points look like. Where none is named they are those of the first.</summary>
    public static string PointPicture(string? eventId) =>
        (Find(eventId) ?? Values.BonusState.Events.FirstOrDefault()) is { } running ? EventTheme.Of(running.Event.Type).Point : "🎪";

    public static PokerEventScheduleResponse? Find(string? eventId) =>
        Values.BonusState.Events.Find(running => running.UserEvent.EventId == eventId);

    public static void Open(PokerEventScheduleResponse running)
    {
        if (!PopupView.Opened.Any(popup => popup is EventPage)) Viewers.ByAddress<EventPage>(running.Event.Path, screen => screen.Show(running));
    }

    /// <summary>For the console: a screen of an event that does not run has nothing to show.</summary>
    public static void Open(PokerEventType type)
    {
        if (Values.BonusState.Events.Find(running => running.Event.Type == type) is { } running) Open(running);
        else Toast.Tell("⏳", "Event/Ended");
    }

    /// <summary>Of a state that was just told, and is about to take the place of the known one.</summary>
    public static void SettlePoints(BonusStateResponse state) =>
        state.Events.ForEach(running => running.UserEvent.Point = Ledger.EventPoints(running.UserEvent));

    public static void Replace(List<PokerEventScheduleResponse> events)
    {
        Values.BonusState.Events = events;
        VellEventHandler.SetPokerEvents();
        VellEventHandler.OnGamesChanged?.Invoke();
        events.ForEach(running => VellEventHandler.OnPokerEventPointUpdate?.Invoke(running, true));
    }

    /// <summary>Takes the events of a state, and the offers that go with them.</summary>
    public static void Take(BonusStateResponse state)
    {
        SettlePoints(state);
        var known = Values.BonusState;
        known.Offers = [.. known.Offers.Where(offer => !IsInGame(offer, known)), .. state.Offers.Where(offer => IsInGame(offer, state))];
        VellEventHandler.SetSpecialOffers();
        Replace(state.Events);
    }

    /// <summary>Asks the server how the events stand. <paramref name="then"/> follows, whether it answers or not.</summary>
    public static void Renew(Action then) => Api.Bonus.State(state =>
    {
        AccountState.Of<HeldPopups>().Rescue(state);
        Take(state);
        then();
    }, then);

    /// <summary>Takes the progress that a reply tells; none keeps the old.</summary>
    public static void Store(PokerEventScheduleResponse running, UserEvent? progress)
    {
        progress?.Point = Ledger.EventPoints(progress);
        running.UserEvent = progress ?? running.UserEvent;
        Announce(running, hasRisen: false);
    }

    public static void SetPoints(string eventId, long points)
    {
        if (Find(eventId) is not { } running) return;
        running.UserEvent.Point = points;
        Announce(running, hasRisen: false);
    }

    public static void AddPoints(PokerEventScheduleResponse running, long points)
    {
        running.UserEvent.Point += points;
        Announce(running, hasRisen: true);
    }

    static bool IsInGame(OfferScheduleResult offer, BonusStateResponse state) =>
        state.Events.Exists(running => running.Event.GameInOfferId == offer.OfferId);

    static void Announce(PokerEventScheduleResponse running, bool hasRisen)
    {
        if (running.Event.Type == PokerEventType.AlbumEvent) VellEventHandler.SetAlbumEvent();
        VellEventHandler.OnPokerEventPointUpdate?.Invoke(running, hasRisen);
    }
}
