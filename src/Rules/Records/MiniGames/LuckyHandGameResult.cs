/*
 * Returns the modes on offer together with a game, which may be null, while Modes starts as an
 * object.
 */
namespace Vell.Rules;

public sealed class LuckyHandGameResult
{
    [JsonPropertyName("m")] public MiniGameModeResult Modes { get; set; } = new();
    [JsonPropertyName("g")] public LuckyHandGame? Game { get; set; }
}
