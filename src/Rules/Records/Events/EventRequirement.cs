namespace Vell.Rules;

/// <summary>The tables that count for an event.</summary>
public sealed class EventRequirement
{
    [JsonPropertyName("m")] public long MinGroupId { get; set; }
    [JsonPropertyName("g")] public long MaxGroupId { get; set; }
    [JsonPropertyName("s")] public List<PokerMode> Modes { get; set; } = [];
}
