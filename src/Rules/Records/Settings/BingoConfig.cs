namespace Vell.Rules;

public sealed class BingoConfig
{
    [JsonPropertyName("e")] public long Expire { get; set; }

    /// <summary>The price of each packet; the first is the free card.</summary>
    [JsonPropertyName("g")] public int[] Golds { get; set; } = [2, 5, 10, 25, 50, 100, 250, 500, 750, 1000, 1500, 2000, 2500, 3000];

    /// <summary>The hands that a card of each packet lasts.</summary>
    [JsonPropertyName("l")] public int[] Life { get; set; } = [.. Enumerable.Repeat(25, 14)];

    [JsonPropertyName("c")] public double CardRatio { get; set; } = 0.2;
    [JsonPropertyName("r")] public long GoldReward { get; set; } = 1_000_000;

    public long CardReward(int packet) => (long)(CardRatio * GoldReward * Golds[packet]);
}
