/*
 * Carries a bonus result as JSON; Success is a number, so a JSON true does not fit it.
 */
namespace Vell.Rules;

public sealed class LuckyBonusInfo
{
    [JsonPropertyName("s")] public int Success { get; set; }
    [JsonPropertyName("n")] public long NextEligibleTime { get; set; }
    [JsonPropertyName("g")] public long ChipGranted { get; set; }
    [JsonPropertyName("c")] public long TotalChip { get; set; }
}
