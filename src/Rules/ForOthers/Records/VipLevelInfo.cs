/*
 * Carries a player's VIP standing beside the tables of ratios and end points. Nothing here ties
 * the two arrays' lengths together, so check both before sharing an index.
 */
namespace Vell.Rules;

public sealed class VipLevelInfo
{
    [JsonPropertyName("l")] public int VipLevel { get; set; }
    [JsonPropertyName("r")] public double CurrentRatio { get; set; }
    [JsonPropertyName("p")] public long CurrentPoint { get; set; }
    [JsonPropertyName("rs")] public double[] Ratios { get; set; } = [];
    [JsonPropertyName("ep")] public int[] EndPoints { get; set; } = [];
}
