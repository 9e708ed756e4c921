namespace Vell.Rules;

public sealed class HiloConfig
{
    [JsonPropertyName("g")] public int[] Golds { get; set; } = [];
    [JsonPropertyName("l")] public int[] Life { get; set; } = [];
    [JsonPropertyName("r")] public int[] Ratio { get; set; } = [];
    [JsonPropertyName("t")] public long[] JackpotTarget { get; set; } = [];
    [JsonPropertyName("nt")] public long[] NextTime { get; set; } = [];
    [JsonPropertyName("p")] public long[] PayOuts { get; set; } = [];
    [JsonPropertyName("j")] public long[] Jackpot { get; set; } = [];
    [JsonPropertyName("m")] public long MinRiskPoint { get; set; } = 1500;
}
