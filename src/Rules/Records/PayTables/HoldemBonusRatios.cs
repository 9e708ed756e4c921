/*
 * Presets nine bonus ratios, from 0 up to 1000, that JSON can replace.
 */
namespace Vell.Rules;

public sealed class HoldemBonusRatios
{
    [JsonPropertyName("b")] public int[] Bonus { get; set; } = [0, 3, 5, 10, 15, 20, 25, 30, 1000];
    [JsonPropertyName("s")] public int SpecialCards { get; set; } = 3;
}
