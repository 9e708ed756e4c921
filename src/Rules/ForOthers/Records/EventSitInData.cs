/*
 * Carries the event state for sitting in, under one-letter JSON keys.
 */
namespace Vell.Rules;

public sealed class EventSitInData
{
    [JsonPropertyName("i")] public string EventId { get; set; } = "";
    /// <summary>
    /// Stays null when the JSON has no "c", so check it before use; EventId falls back to empty
    /// instead.
    /// </summary>
    [JsonPropertyName("c")] public EventConfig? Config { get; set; }
    [JsonPropertyName("g")] public int GroupId { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("r")] public long Current { get; set; }
    [JsonPropertyName("t")] public long Target { get; set; }
    [JsonPropertyName("p")] public long Point { get; set; }
}
