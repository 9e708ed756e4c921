namespace Vell.Rules;

/// <summary>One level of a mini game on offer; its prices are in gold.</summary>
public sealed class MiniGameMode
{
    [JsonPropertyName("t")] public GameType GameType { get; set; }
    [JsonPropertyName("m")] public PayType PayType { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("p")] public long Price { get; set; }
    [JsonPropertyName("lp")] public long LifePrice { get; set; }
    [JsonPropertyName("l")] public int Life { get; set; }
    [JsonPropertyName("v")] public long[] Values { get; set; } = [];
}
