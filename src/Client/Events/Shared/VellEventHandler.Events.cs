namespace Vell.Client;

public static partial class VellEventHandler
{
    public static Action<PokerEventScheduleResponse, bool>? OnPokerEventPointUpdate { get; set; }

    /// <summary>Kind, time text, event id, schedule id, ended.</summary>
    public static event Action<PokerEventType, string, string, string, bool>? OnPokerEventTimeTick;
    /// <summary>Schedule id, seconds to the next opening, free, paid, box shut.</summary>
    public static event Action<string, long, bool, bool, bool>? OnAlbumEventTick;

    public static void SetPokerEvents()
    {
        foreach (var scheduled in Values.BonusState.Events ?? [])
        {
            if (scheduled is not { TimeLeft: > 0, Event: { } game }) continue;
            Start($"PokerEventTimer{game.Type}{game.Id}{scheduled.ScheduleId}", scheduled.TimeLeft, left =>
            {
                scheduled.TimeLeft = (int)left;
                OnPokerEventTimeTick?.Invoke(game.Type, TimeText(left), game.Id ?? "", scheduled.ScheduleId ?? "", left == 0);
            }, () => RunningEvents.Renew(() => OnGamesChanged?.Invoke()));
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
