/*
 * Describes one VIP level; the shares are fractions that start at 0, so a key left out of the JSON
 * gives no extra.
 */
namespace Vell.Rules;

/// <summary>A VIP level, the points it takes and the extra shares it gives: 0.1 is a tenth more.</summary>
public sealed class VipConfig
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("t")] public int Target { get; set; }
    /// <summary>
    /// Product.GetValues hands this to ProductValues as VipRatio, where it is multiplied by the
    /// base chips and cut to whole chips: 0.1 on 1,005 chips adds 100. A buyer without a benefit
    /// gets 0 instead.
    /// </summary>
    [JsonPropertyName("p")] public double Purchase { get; set; }
    [JsonPropertyName("ls")] public double LuckySpin { get; set; }
    [JsonPropertyName("vs")] public double VideoSeries { get; set; }
    [JsonPropertyName("g")] public double Gift { get; set; }
    [JsonPropertyName("d")] public double Daily { get; set; }
    [JsonPropertyName("l")] public double LevelUp { get; set; }
    [JsonPropertyName("a")] public double Album { get; set; }
    [JsonPropertyName("ad")] public double AlbumDupi { get; set; }
    [JsonPropertyName("tc")] public double Ticket { get; set; }
    [JsonPropertyName("x")] public double Xp { get; set; }
    [JsonPropertyName("cs")] public double ChipSend { get; set; }
    [JsonPropertyName("es")] public double EventSpin { get; set; }
    [JsonPropertyName("cb")] public double ChipBox { get; set; }
}
