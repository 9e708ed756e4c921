namespace Vell.Rules;

/// <summary>A withdrawal from the cash bank, with the player's balances afterwards.</summary>
public sealed class CashPayResponse
{
    [JsonPropertyName("s")] public bool Success { get; set; }
    [JsonPropertyName("c")] public long Collected { get; set; }
    [JsonPropertyName("g")] public long GoldAmount { get; set; }
    [JsonPropertyName("d")] public long DecrementGold { get; set; }
    [JsonPropertyName("cc")] public long Collectable { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }
}
