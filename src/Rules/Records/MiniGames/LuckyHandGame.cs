namespace Vell.Rules;

/// <summary>Twenty cards lie face down, and the player picks five.</summary>
public sealed class LuckyHandGame
{
    [JsonPropertyName("s")] public LuckyHandState State { get; set; }
    [JsonPropertyName("m")] public PayType Mode { get; set; }

    /// <summary>How many more times the player may pick anew.</summary>
    [JsonPropertyName("l")] public int Life { get; set; }

    [JsonPropertyName("lp")] public long LifePrice { get; set; }
    [JsonPropertyName("d")] public List<LuckyHandCard> Deck { get; set; } = [];
    [JsonPropertyName("sd")] public string[] SecretDeck { get; set; } = [];
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("p")] public long[] Prizes { get; set; } = [];
}
