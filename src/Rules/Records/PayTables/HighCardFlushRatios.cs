/*
 * Holds two tables without presets, so an index needs a length check.
 */
namespace Vell.Rules;

public sealed class HighCardFlushRatios
{
    [JsonPropertyName("f")] public int[] Flush { get; set; } = [];
    [JsonPropertyName("s")] public int[] Straight { get; set; } = [];
}
