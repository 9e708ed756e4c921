namespace Vell.Rules;

public sealed class BlackJackInsuranceInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("sc")] public long SitInChip { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }

    /// <summary>The stake or, among the winners, the payout.</summary>
    [JsonPropertyName("b")] public long Bet { get; set; }
}
