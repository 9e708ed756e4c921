namespace Vell.Rules;

/// <summary>The last player in a hand that all others folded.</summary>
public sealed class DefaultWinnerInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("w")] public long ChipWon { get; set; }
    [JsonPropertyName("c")] public long SitInChip { get; set; }
    [JsonPropertyName("p")] public long Profit { get; set; }
}
