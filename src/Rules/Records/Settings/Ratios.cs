namespace Vell.Rules;

public sealed class Ratios
{
    [JsonPropertyName("p")] public double TaxPayRatio { get; set; }
    [JsonPropertyName("s")] public double[] Streak { get; set; } = [];
    [JsonPropertyName("r")] public double[] Reference { get; set; } = [];

    /// <summary>The lucky wheel's extra share by daily streak, 0 to 6.</summary>
    [JsonPropertyName("l")] public double[] Lucky { get; set; } = [];

    [JsonPropertyName("som")] public double[] SOMulti { get; set; } = [];
    [JsonPropertyName("sos")] public double[] SOSlot { get; set; } = [];
    [JsonPropertyName("sot")] public List<double[]> SOTrioWheel { get; set; } = [];
    [JsonPropertyName("sota")] public double SOTrioWheelAlbumCardRate { get; set; }
    [JsonPropertyName("cb")] public double ChipBox { get; set; }
    [JsonPropertyName("sb")] public double SuperBox { get; set; }
    [JsonPropertyName("lj")] public double[] LotteryJackpot { get; set; } = [0.125, 0.25, 0.5, 1];

    /// <summary>What the owner of a table gets of its rake: a little more for each VIP level above the first.</summary>
    public double RakeShare(int vipLevel) => TaxPayRatio * (1 + 0.08 * Math.Max(0, vipLevel - 1));
}
