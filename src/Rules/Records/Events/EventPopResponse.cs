/*
 * Carries the outcome of a move in the pop event: one box, the list of boxes, the rewards and the
 * player's progress. The single objects may be null, while the list starts empty.
 */
namespace Vell.Rules;

public sealed class EventPopResponse
{
    /// <summary>1 on success.</summary>
    [JsonPropertyName("s")] public int Status { get; set; }

    [JsonPropertyName("r")] public SideProductModel? Rewards { get; set; }
    [JsonPropertyName("l")] public SideProductModel? LevelUpReward { get; set; }
    [JsonPropertyName("p")] public EventPopItem? PopItem { get; set; }
    [JsonPropertyName("t")] public List<EventPopItem> PopItems { get; set; } = [];
    [JsonPropertyName("e")] public UserEvent? Event { get; set; }
}
