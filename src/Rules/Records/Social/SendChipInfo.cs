/*
 * Brings together the limits and ratios for sending chips.
 */
namespace Vell.Rules;

public sealed class SendChipInfo
{
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
    [JsonPropertyName("m")] public long SendChipAmountMin { get; set; }
    [JsonPropertyName("a")] public bool IsAvailable { get; set; }
    [JsonPropertyName("r")] public double[] Ratios { get; set; } = [];
    /// <summary>
    /// Sent on its own; nothing here ties it to an entry of Ratios, which may be empty.
    /// </summary>
    [JsonPropertyName("cr")] public double CurrentRatio { get; set; }
}
