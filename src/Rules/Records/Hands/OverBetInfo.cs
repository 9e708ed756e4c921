namespace Vell.Rules;

/// <summary>The part of a bet that nobody called goes back to its seat.</summary>
public sealed class OverBetInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("o")] public long OverBet { get; set; }
    [JsonPropertyName("c")] public long SitInChip { get; set; }
}
