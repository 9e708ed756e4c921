/*
 * Reports whether the daily free game is available and the time left, as part of
 * MiniGameModeResult.
 */
namespace Vell.Rules;

public sealed class DailyFreeResult
{
    [JsonPropertyName("t")] public long TimeLeft { get; set; }
    [JsonPropertyName("a")] public bool Available { get; set; }
}
