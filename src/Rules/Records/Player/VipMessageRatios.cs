namespace Vell.Rules;

public sealed class VipMessageRatios
{
    [JsonPropertyName("c")] public double[] ChipPackets { get; set; } = [];
    [JsonPropertyName("l")] public double[] LuckyBonus { get; set; } = [];
    [JsonPropertyName("d")] public double[] DailyBonus { get; set; } = [];
    [JsonPropertyName("g")] public double[] GiftBonus { get; set; } = [];
    [JsonPropertyName("t")] public bool[] VipTable { get; set; } = [];
}
