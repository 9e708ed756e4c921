/*
 * Holds ante and bonus tables, with no entries to index until filled.
 */
namespace Vell.Rules;

public sealed class CasinoHoldemRatios
{
    [JsonPropertyName("a")] public int[] Ante { get; set; } = [];
    [JsonPropertyName("b")] public int[] Bonus { get; set; } = [];
}
