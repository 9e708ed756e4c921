/*
 * Carries the outcome of a dice move in an event: the throw, the rewards, any super spin and the
 * player's progress.
 */
namespace Vell.Rules;

public sealed class EventJumpResponse
{
    /// <summary>1 on success.</summary>
    [JsonPropertyName("s")] public int Status { get; set; }

    [JsonPropertyName("p")] public List<EventLevelReward> SuperSpinReward { get; set; } = [];
    /// <summary>
    /// -1 points at no entry of SuperSpinReward, so check it before using it as an index.
    /// </summary>
    [JsonPropertyName("i")] public int SuperSpinRewardIndex { get; set; } = -1;
    [JsonPropertyName("d")] public int Dice { get; set; }
    [JsonPropertyName("l")] public SideProductModel? LevelUpReward { get; set; }
    [JsonPropertyName("r")] public SideProductModel? Rewards { get; set; }
    [JsonPropertyName("e")] public UserEvent? Event { get; set; }
}
