namespace Vell.Client;

/// <summary>Runs the named countdowns. They count by the wall clock, so they catch up after the computer has slept.</summary>
public static class Timer
{
    /// <summary>Longer countdowns wake together, for after each wake the renderer stays up a while; the last seconds are told as they pass.</summary>
    const double Short = 60;
    const double Lag = 0.1;

    static readonly Dictionary<string, TimerType> Running = [];

    public static IReadOnlyDictionary<string, TimerType> Timers => Running;

    /// <summary>Replaces a countdown of the same name. With no time left nothing happens at all.</summary>
    public static void StartNew(TimerType timer)
    {
        if (timer.TimeLeft <= 0) return;
        Running[timer.TimerName] = timer;
        if (timer.StartOnTick) CallAction(timer, timer.OnTick, "OnStart");
        Sleep(timer);
    }

    public static void StopAndRemove(string name) => Running.Remove(name);

    internal static void StopAll() => Running.Clear();

    static void Sleep(TimerType timer)
    {
        var last = Use.GetTime;
        Clock.After(timer.TimeLeft > Short ? UntilBeat(timer.Wait) : timer.Wait, () => Wake(timer, Math.Max(0, Use.GetTime - last)), realTime: true);
    }

    /// <summary>The whole second that follows the wait; a wake that is a little late keeps to the next one.</summary>
    static double UntilBeat(double wait) => Math.Ceiling(Clock.RealNow + wait - Lag) - Clock.RealNow;

    static void Wake(TimerType timer, long passed)
    {
        if (Running.GetValueOrDefault(timer.TimerName) != timer) return;
        if (timer.destroyCheck is not { IsGone: true })
        {
            timer.TimeLeft = Math.Max(0, timer.TimeLeft - passed);
            CallAction(timer, timer.OnTick, "OnChangeTimeLeft");
            if (timer.TimeLeft > 0)
            {
                Sleep(timer);
                return;
            }
            CallAction(timer, timer.OnEnd, "OnEnd");
        }
        if (Running.GetValueOrDefault(timer.TimerName) == timer) Running.Remove(timer.TimerName); // OnEnd may have started the next
    }

    static void CallAction(TimerType timer, Action<float>? callback, string stage)
    {
        try { callback?.Invoke((float)timer.TimeLeft); }
        catch (Exception fault) { Logger.Log("Timer " + stage, fault); }
    }
}
