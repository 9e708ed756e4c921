namespace Vell.Stage;

/// <summary>Where failures in callbacks and background work go, so that one broken callback never stops the game.</summary>
public static class Faults
{
    public static Action<string, Exception> Report { get; set; } = (place, fault) => Console.Error.WriteLine($"{place}: {fault}");

    public static void Guard(string place, Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception fault) { Report(place, fault); }
    }
}
