namespace Vell.Rules;

/// <summary>A running event with the player's progress in it.</summary>
public sealed class PokerEventScheduleResponse
{
    [JsonPropertyName("i")] public string ScheduleId { get; set; } = "";
    [JsonPropertyName("m")] public long TimeLeft { get; set; }
    [JsonPropertyName("u")] public UserEvent UserEvent { get; set; } = new();
    [JsonPropertyName("e")] public PokerEvent Event { get; set; } = new();
    [JsonPropertyName("oi")] public short OrderIndex { get; set; }

    /// <summary>The player's level within the event's list, which starts over after its last.</summary>
    public int Level => Event.Levels.Count == 0 ? (int)UserEvent.Level : (int)UserEvent.Level % Event.Levels.Count;

    public EventLevel? CurrentLevel => Event.Levels.Find(level => level.Level == Level);
}
