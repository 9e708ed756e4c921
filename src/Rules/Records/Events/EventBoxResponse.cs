/*
 * Carries the outcome of a box move with the rewards and the player's progress. Both of these may
 * be null and need a check, while the two lists start empty.
 */
namespace Vell.Rules;

public sealed class EventBoxResponse
{
    /// <summary>-1 on failure.</summary>
    [JsonPropertyName("s")] public int Status { get; set; }

    [JsonPropertyName("r")] public SideProductModel? Rewards { get; set; }
    [JsonPropertyName("t")] public List<EventLevelReward> Items { get; set; } = [];
    [JsonPropertyName("e")] public UserEvent? Event { get; set; }
    [JsonPropertyName("ei")] public List<int> EventItems { get; set; } = [];
}
