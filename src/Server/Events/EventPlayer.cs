namespace Vell.Server;

/// <summary>A player's progress by event id. It waits for the event's next turn, so no point is ever lost.</summary>
sealed class EventPlayer
{
    public Dictionary<string, UserEvent> Progress { get; set; } = [];

    /// <summary>For each box of the pop level, its entry in the level's pay table. It is in no reply.</summary>
    public List<int> Boxes { get; set; } = [];

    /// <summary>When the heat wave's last free run began; 0 for never.</summary>
    public long LastFreeRun { get; set; }
}
