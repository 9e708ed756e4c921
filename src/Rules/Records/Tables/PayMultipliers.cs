namespace Vell.Rules;

/// <summary>The pay multiplier of a dealer game, and the seats that enjoy it.</summary>
public sealed class PayMultipliers
{
    /// <summary>The dealer's open cards at the moment of joining, comma-separated: empty while they lie face down, null without any.</summary>
    [JsonPropertyName("c")] public string? DealerCards { get; set; }

    [JsonPropertyName("m")] public int Multiplier { get; set; } = 1;
    [JsonPropertyName("s")] public int[] Sits { get; set; } = [];
}
