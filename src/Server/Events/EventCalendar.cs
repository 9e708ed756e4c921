namespace Vell.Server;

/// <summary>Which event runs when: one at a time, all four within a week.</summary>
static class EventCalendar
{
    public const string Spin = "spin", Step = "step", Pop = "pop", HeatWave = "heatwave";

    public static readonly string[] Ids = [Spin, Step, HeatWave, Pop];

    public const long Seconds = 42 * 3600;

    public static PokerEventSchedule At(long now)
    {
        var turn = now / Seconds;
        return Of(Ids[turn % Ids.Length], turn * Seconds);
    }

    public static PokerEventSchedule Of(string eventId, long start) =>
        new() { Id = $"{eventId}-{start}", EventId = eventId, StartTime = start, EndTime = start + Seconds };
}
