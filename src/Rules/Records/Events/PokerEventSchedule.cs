/*
 * Sets the start and end of one run of an event. The run has an id of its own beside the event's,
 * and UserEvent keeps both.
 */
namespace Vell.Rules;

public sealed class PokerEventSchedule
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("t")] public string EventId { get; set; } = "";
    [JsonPropertyName("s")] public long StartTime { get; set; }
    [JsonPropertyName("e")] public long EndTime { get; set; }
}
