/*
 * Carries the dealer's cards as one string, but the seats as an array.
 */
namespace Vell.Rules;

public sealed class UltimateInfo
{
    [JsonPropertyName("c")] public string DealerCards { get; set; } = "";
    [JsonPropertyName("m")] public int Multiplier { get; set; }
    [JsonPropertyName("s")] public int[] Sits { get; set; } = [];
}
