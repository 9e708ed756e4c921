/*
 * Holds three tables, empty until filled, so an earlier lookup by index throws.
 */
namespace Vell.Rules;

public sealed class TrioRatios
{
    [JsonPropertyName("p")] public int[] Play { get; set; } = [];
    [JsonPropertyName("pp")] public int[] PairPlus { get; set; } = [];
    [JsonPropertyName("s")] public int[] SixCard { get; set; } = [];
}
