namespace Vell.Rules;

/// <summary>Progress that a hand made toward an event's next points.</summary>
public sealed class EventPointEarned
{
    [JsonPropertyName("i")] public string EventId { get; set; } = "";
    [JsonPropertyName("e")] public long Earned { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("c")] public long Current { get; set; }
    [JsonPropertyName("t")] public long Target { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }

    /// <summary>1 or more when it completed a level.</summary>
    [JsonPropertyName("d")] public long Rewarded { get; set; }
}
