namespace Vell.Client;

// The offers and events that the server has scheduled.
public static partial class VellEventHandler
{
    /// <summary>Kind, time text, offer id, schedule id, ended.</summary>
    public static event Action<ProductType, string, string, string, bool>? OnSpecialOfferTimeTick;
    /// <summary>Kind, time text, event id, schedule id, ended.</summary>
    public static event Action<PokerEventType, string, string, string, bool>? OnPokerEventTimeTick;
    /// <summary>Schedule id, seconds to the next opening, free, paid, box shut.</summary>
    public static event Action<string, long, bool, bool, bool>? OnAlbumEventTick;

    public static void SetSpecialOffers()
    {
        var now = Use.GetTime;
        var live = Values.BonusState.Offers?.Where(offer => offer.TimeLeft > 0).ToList() ?? [];
        // An offer may run again under its id; what is known of the last run is then outdated.
        var known = StoredList.Read<OfferShowSequence>(Values.OfferShowSequenceKey)
            .FindAll(entry => live.Exists(offer => offer.OfferId == entry.Id && (entry.ExpireTime > now || offer.ExpireTime > 0)));
        var fresh = live.Where(offer => !known.Exists(entry => entry.Id == offer.OfferId)).Select(offer => new OfferShowSequence
        {
            Id = offer.OfferId,
            AutoShow = offer.AutoShow,
            ExpireTime = now + (offer.ExpireTime < 1 ? offer.TimeLeft : offer.ExpireTime),
        });
        Values.OfferShowSequence = [.. known, .. fresh];
        StoredList.Write(Values.OfferShowSequenceKey, Values.OfferShowSequence);

        foreach (var entry in Values.OfferShowSequence.Where(entry => entry.ExpireTime > now)) StartOffer(live.First(offer => offer.OfferId == entry.Id));
    }

    static void StartOffer(OfferScheduleResult offer)
    {
        var hasTile = offer.Type is >= ProductType.Offer1 and <= ProductType.Offer3;
        var (id, schedule) = hasTile ? (offer.OfferId ?? "", offer.ScheduleId ?? "") : ("", "");
        Start($"EndSpecialOffer{offer.Type}{id}{schedule}", offer.TimeLeft, left =>
        {
            offer.TimeLeft = (int)left;
            OnSpecialOfferTimeTick?.Invoke(offer.Type, TimeText(left), id, schedule, left == 0);
        }, hasTile ? RebuildGameList : null);
    }

    static void RebuildGameList() => Values.Scripts.Lobby?.modernLobbyGroupsVAV.AddItems();

    public static void SetPokerEvents()
    {
        foreach (var scheduled in Values.BonusState.Events ?? [])
        {
            if (scheduled is not { TimeLeft: > 0, Event: { } game }) continue;
            Start($"PokerEventTimer{game.Type}{game.Id}{scheduled.ScheduleId}", scheduled.TimeLeft, left =>
            {
                scheduled.TimeLeft = (int)left;
                OnPokerEventTimeTick?.Invoke(game.Type, TimeText(left), game.Id ?? "", scheduled.ScheduleId ?? "", left == 0);
            }, () => RunningEvents.Renew(RebuildGameList));
        }
        SetAlbumEvent();
    }

    /// <summary>Counts down to the heat wave's next free run. With nothing to wait for, or no heat wave, it ticks once.</summary>
    public static void SetAlbumEvent()
    {
        Timer.StopAndRemove("AlbumEvent");
        if (RunningEvents.HeatWave is not { UserEvent.Data: not null } running) OnAlbumEventTick?.Invoke("", 0, false, false, false);
        else if (HeatRun.Wait(running) is > 0 and var wait) Start("AlbumEvent", wait, Tick);
        else Tick(0);

        void Tick(long left)
        {
            var (mine, state) = (running.UserEvent, HeatRun.Of(running).State);
            var free = left == 0 || state is BoxStatus.Ready or BoxStatus.InProgress or BoxStatus.Collectable;
            OnAlbumEventTick?.Invoke(mine.ScheduleId, left, free, mine.Point > 0, state == BoxStatus.Shotdown);
        }
    }
}
