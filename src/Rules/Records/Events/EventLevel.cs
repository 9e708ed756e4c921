/*
 * Describes one level of an event: its target, rewards and pay table, and the box counts of a pop
 * level.
 */
namespace Vell.Rules;

public sealed class EventLevel
{
    /// <summary>
    /// PokerEventScheduleResponse finds the level by this number, not by its place in the list.
    /// With 5 levels a player at level 7 gets number 2, so the numbers have to run from 0 to 4; a
    /// missing one gives no current level.
    /// </summary>
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("t")] public long Target { get; set; }
    [JsonPropertyName("m")] public SideProductModel? Rewards { get; set; }
    [JsonPropertyName("p")] public List<EventLevelReward> PayTables { get; set; } = [];
    [JsonPropertyName("f")] public long FailRewardChip { get; set; }

    /// <summary>The boxes of a pop level.</summary>
    [JsonPropertyName("r")] public long RewardTotalCount { get; set; }

    /// <summary>How many of them may be opened.</summary>
    [JsonPropertyName("x")] public long RewardLimitCount { get; set; }

    [JsonPropertyName("s")] public long StartCost { get; set; }
}
