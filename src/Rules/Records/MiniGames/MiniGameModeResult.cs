/*
 * Combines the mini game levels on offer with the state of the daily free game.
 */
namespace Vell.Rules;

public sealed class MiniGameModeResult
{
    [JsonPropertyName("m")] public List<MiniGameMode> Mods { get; set; } = [];
    [JsonPropertyName("d")] public DailyFreeResult DailyFree { get; set; } = new();
}
