namespace Vell.Server;

/// <summary>Which event runs when: the three games take turns through the week, and the album's heat wave runs from Thursday to Sunday.</summary>
static class EventCalendar
{
    public const string Spin = "spin", Step = "step", Pop = "pop", HeatWave = "heatwave";

    const long Day = 86_400, Week = 7 * Day, GameSeconds = Week / 3, HeatWaveSeconds = 4 * Day;

    public static readonly string[] Games = [Spin, Step, Pop];

    /// <summary>The game that runs at that moment.</summary>
    public static PokerEventSchedule At(long now)
    {
        var turn = now / GameSeconds;
        return Of(Games[turn % Games.Length], turn * GameSeconds);
    }

    /// <summary>Unix time began on a Thursday.</summary>
    public static PokerEventSchedule? HeatWaveAt(long now) => now % Week < HeatWaveSeconds ? Of(HeatWave, now - now % Week) : null;

    public static PokerEventSchedule Of(string eventId, long start) => new()
    {
        Id = $"{eventId}-{start}",
        EventId = eventId,
        StartTime = start,
        EndTime = start + (eventId == HeatWave ? HeatWaveSeconds : GameSeconds),
    };
}
