/*
 * Reports a tip by seat number, with two chip amounts besides the tip itself.
 */
namespace Vell.Rules;

public sealed class DealerTipInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("t")] public long Tip { get; set; }
    [JsonPropertyName("sc")] public long SitInChip { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }
}
