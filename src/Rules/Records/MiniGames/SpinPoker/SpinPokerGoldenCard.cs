namespace Vell.Rules;

/// <summary>A spin's golden card and the golden hand that it joins.</summary>
public sealed class SpinPokerGoldenCard
{
    [JsonPropertyName("h")] public List<string> Hand { get; set; } = [];
    [JsonPropertyName("c")] public string? Card { get; set; }
    [JsonPropertyName("p")] public long Payout { get; set; }
}
