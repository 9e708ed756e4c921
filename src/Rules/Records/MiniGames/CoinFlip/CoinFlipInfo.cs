namespace Vell.Rules;

/// <summary>A game was created or joined.</summary>
public sealed class CoinFlipInfo
{
    [JsonPropertyName("t")] public CoinFlipPubSubType Type { get; set; }
    [JsonPropertyName("d")] public CoinFlipDto Data { get; set; } = new();
}
