/*
 * Gold and VIP points are int while chips are long, so only chips can exceed about 2.1 billion.
 */
namespace Vell.Rules;

/// <summary>What one rewarded video gives.</summary>
public sealed class BonusVideoValue
{
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("v")] public int VipPoint { get; set; }
}
