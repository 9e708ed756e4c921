/*
 * Carries the outcome of a spin: what the reels show, the rewards and the player's progress, of
 * which all but the reels may be null.
 */
namespace Vell.Rules;

public sealed class EventSpinResponse
{
    /// <summary>1 on success.</summary>
    [JsonPropertyName("s")] public int Status { get; set; }

    [JsonPropertyName("r")] public SideProductModel? Rewards { get; set; }
    [JsonPropertyName("l")] public SideProductModel? LevelUpReward { get; set; }
    [JsonPropertyName("t")] public List<EventLevelReward> Slot { get; set; } = [];
    [JsonPropertyName("e")] public UserEvent? Event { get; set; }
}
