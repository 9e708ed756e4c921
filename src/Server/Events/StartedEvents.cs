namespace Vell.Server;

/// <summary>Events that the console has started; until they end they take the calendar's place.</summary>
sealed class StartedEvents
{
    public PokerEventSchedule? Game { get; set; }
    public PokerEventSchedule? HeatWave { get; set; }
}
