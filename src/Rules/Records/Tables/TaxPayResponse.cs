namespace Vell.Rules;

public sealed class TaxPayResponse
{
    [JsonPropertyName("s")] public bool Success { get; set; }
    [JsonPropertyName("c")] public long Collected { get; set; }
    [JsonPropertyName("cc")] public long Collectable { get; set; }

    /// <summary>The owner's gold after the pay-out.</summary>
    [JsonPropertyName("g")] public long GoldAmount { get; set; }

    [JsonPropertyName("d")] public long DecrementGold { get; set; }

    /// <summary>Seconds until the next automatic pay-out; 0 or less for none.</summary>
    [JsonPropertyName("l")] public long TimeLeft { get; set; }
}
