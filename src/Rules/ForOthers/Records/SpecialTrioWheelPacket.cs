/*
 * Carries an expiry and rows of ratios, which may differ in length.
 */
namespace Vell.Rules;

public sealed class SpecialTrioWheelPacket
{
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("r")] public List<double[]> Ratio { get; set; } = [];
    /// <summary>
    /// Stays 0.5 when the JSON has no "c".
    /// </summary>
    [JsonPropertyName("c")] public double AlbumCardRate { get; set; } = 0.5;
}
