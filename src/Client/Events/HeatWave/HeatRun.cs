namespace Vell.Client;

/// <summary>The player's run in the heat wave as the server last told it.</summary>
static class HeatRun
{
    public static BoxUserEvent Of(PokerEventScheduleResponse running) => Use.Cast<BoxUserEvent>(running.UserEvent.Data) ?? new();

    /// <summary>Seconds until a run is free again; 0 also for one that is ready.</summary>
    public static long Wait(PokerEventScheduleResponse running) => Of(running) is { State: not BoxStatus.Ready, LastPlayTime: > 0 and var last }
        ? Math.Max(0, last + running.Event.Config.RepeatTime - Use.GetTime)
        : 0;

    /// <summary>A bought continue. A result without progress changes nothing.</summary>
    public static void UpdateEventData(PurchaseSuccess result)
    {
        if (RunningEvents.HeatWave is { } running) RunningEvents.Store(running, Use.Cast<UserEvent>(result.O));
    }
}
