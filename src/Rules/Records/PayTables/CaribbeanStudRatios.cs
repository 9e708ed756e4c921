/*
 * Holds two tables that stay empty until JSON fills them.
 */
namespace Vell.Rules;

public sealed class CaribbeanStudRatios
{
    [JsonPropertyName("c")] public int[] Call { get; set; } = [];
    [JsonPropertyName("b")] public int[] Bonus { get; set; } = [];
}
