/*
 * Has MultiSpecialPacket's keys, but its ratios are empty unless supplied.
 */
namespace Vell.Rules;

public sealed class SpecialSlotPacket
{
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("r")] public double[] Ratio { get; set; } = [];
}
