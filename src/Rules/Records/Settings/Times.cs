/*
 * Carries the waits as whole seconds under short JSON keys; a key left out leaves its wait at 0,
 * which is the same as an explicit 0.
 */
namespace Vell.Rules;

/// <summary>Waiting times, in seconds.</summary>
public sealed class Times
{
    [JsonPropertyName("v")] public int VideoBonusNextEligibleSecond { get; set; }
    [JsonPropertyName("d")] public int DailyBonusNextEligibleSecond { get; set; }
    [JsonPropertyName("l")] public int LuckyBonusNextEligibleSecond { get; set; }
    [JsonPropertyName("c")] public int ComeBackBonusNextEligibleSecond { get; set; }
    [JsonPropertyName("b")] public int BingoFreeCardsNextEligibleSecond { get; set; }
    [JsonPropertyName("s")] public int StreakNextEligibleSecond { get; set; }
    [JsonPropertyName("sr")] public int StreakResetSecond { get; set; }
    [JsonPropertyName("lv")] public int LuckyVideoBonusNextEligibleSecond { get; set; }
    /// <summary>
    /// Several waits by index, where the others are single numbers; empty until the settings fill
    /// it, so check the length before indexing.
    /// </summary>
    [JsonPropertyName("ct")] public int[] ChipTreePacketSeconds { get; set; } = [];
}
