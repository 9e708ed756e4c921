/*
 * Presets ten ante ratios; a table in the JSON replaces them whole.
 */
namespace Vell.Rules;

public sealed class CaribbeanHoldemRatios
{
    [JsonPropertyName("a")] public int[] Ante { get; set; } = [1, 1, 1, 1, 1, 2, 4, 20, 50, 200];
    [JsonPropertyName("sc")] public int SpecialCall { get; set; } = 6;
}
