/*
 * Holds the lists of VIP ratios, empty until JSON fills them. Nothing here keeps their lengths
 * equal, so check an index against the list it is used on.
 */
namespace Vell.Rules;

public sealed class VipRatios
{
    [JsonPropertyName("c")] public double[] ChipPackets { get; set; } = [];
    [JsonPropertyName("b")] public double[] Bonus { get; set; } = [];
    [JsonPropertyName("s")] public double[] ChipSendCommission { get; set; } = [];
    [JsonPropertyName("x")] public double[] Experience { get; set; } = [];
    [JsonPropertyName("r")] public double[] Ticket { get; set; } = [];
    /// <summary>
    /// Whole numbers, unlike the double lists above; a fraction in the JSON fails to parse.
    /// </summary>
    [JsonPropertyName("tr")] public long[] ReturnTaxRatio { get; set; } = [];
    [JsonPropertyName("cr")] public long[] ReturnCashRatio { get; set; } = [];
}
