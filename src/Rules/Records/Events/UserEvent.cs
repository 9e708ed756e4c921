namespace Vell.Rules;

/// <summary>The player's progress in one event.</summary>
public sealed class UserEvent
{
    [JsonPropertyName("s")] public string ScheduleId { get; set; } = "";
    [JsonPropertyName("i")] public string EventId { get; set; } = "";
    [JsonPropertyName("l")] public long Level { get; set; }

    /// <summary>Points to spend.</summary>
    [JsonPropertyName("p")] public long Point { get; set; }

    [JsonPropertyName("fp")] public long FreePoint { get; set; }

    /// <summary>Progress within the level; in the step event, the cell of the board.</summary>
    [JsonPropertyName("c")] public long Current { get; set; }

    [JsonPropertyName("f")] public int Factor { get; set; } = 1;
    [JsonPropertyName("b")] public int EmojiCollectableCount { get; set; }
    [JsonPropertyName("m")] public List<EventPopItem> PopItems { get; set; } = [];
    [JsonPropertyName("e")] public EventDaily Daily { get; set; } = new();

    /// <summary>In the album event, a <see cref="BoxUserEvent"/>.</summary>
    [JsonPropertyName("d")] public object? Data { get; set; }
}
