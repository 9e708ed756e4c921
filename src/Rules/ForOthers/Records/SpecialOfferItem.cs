/*
 * Carries one offer as JSON; without a "t", Type is SpecialOfferType.Default, which is 0.
 */
namespace Vell.Rules;

public sealed class SpecialOfferItem
{
    [JsonPropertyName("t")] public SpecialOfferType Type { get; set; }
    [JsonPropertyName("l")] public long TimeLeft { get; set; }
    [JsonPropertyName("o")] public object? O { get; set; }
}
