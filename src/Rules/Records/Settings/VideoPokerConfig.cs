namespace Vell.Rules;

public sealed class VideoPokerConfig
{
    [JsonPropertyName("d")] public int[] Deals { get; set; } = [];
    [JsonPropertyName("g")] public int[] Golds { get; set; } = [];
    [JsonPropertyName("r")] public int[] Ratio { get; set; } = [];
    [JsonPropertyName("t")] public long[] JackpotTarget { get; set; } = [];
    [JsonPropertyName("nt")] public long[] NextTime { get; set; } = [];
    [JsonPropertyName("p")] public long[] PayOuts { get; set; } = [];
    [JsonPropertyName("j")] public long[] Jackpot { get; set; } = [];

    /// <summary>The hand that counts for the jackpot.</summary>
    [JsonPropertyName("m")] public long MinHandId { get; set; } = 4;

    /// <summary>The hand that unlocks the third card option.</summary>
    [JsonPropertyName("h3")] public int Hand3 { get; set; } = 6;

    /// <summary>The number of deals that unlocks the fourth.</summary>
    [JsonPropertyName("h4")] public int Hand4 { get; set; } = 100;

    [JsonPropertyName("l")] public int LevelUpGold { get; set; } = 3;
}
