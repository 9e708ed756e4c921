namespace Vell.Client;

/// <summary>Named actions that run after a delay of real time. Those of a scene carry its name, so that they end with it.</summary>
public static partial class CoroutineDictionary
{
    static readonly Dictionary<string, Job> Waiting = [];

    /// <summary>Replaces the action that waits under this name. Never runs it within this call.</summary>
    public static void PlayNewCoroutine(string name, Action a, double delay)
    {
        StopAndRemoveCoroutine(name);
        Waiting[name] = Clock.After(delay, () =>
        {
            Waiting.Remove(name);
            Run(name, a);
        }, realTime: true);
    }

    /// <summary>Cannot be replaced or cancelled; the name is only for the report of a failure.</summary>
    public static void PlaySafeCoroutine(string name, Action a, double delay) => Clock.After(delay, () => Run(name, a), realTime: true);

    public static void StopAndRemoveCoroutine(string name)
    {
        if (Waiting.Remove(name, out var wait)) wait.Cancel();
    }

    public static void CancelAllCoroutines(string cancelFilter)
    {
        foreach (var name in Waiting.Keys.Where(name => name.Contains(cancelFilter)).ToArray()) StopAndRemoveCoroutine(name);
    }

    static void Run(string name, Action a) => Logger.Guard("Coroutine Dictionary. " + name, a);
}
