namespace Vell.Rules;

/// <summary>A pay-out of a table owner's commission.</summary>
public sealed class TaxPayResult
{
    [JsonPropertyName("req")] public TaxPayRequest Request { get; set; } = new();
    [JsonPropertyName("res")] public TaxPayResponse Response { get; set; } = new();
}
