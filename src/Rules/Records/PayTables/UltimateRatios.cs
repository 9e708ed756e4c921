/*
 * Holds two tables that have no presets and start empty.
 */
namespace Vell.Rules;

public sealed class UltimateRatios
{
    [JsonPropertyName("t")] public int[] Trips { get; set; } = [];
    [JsonPropertyName("b")] public int[] Blind { get; set; } = [];
}
