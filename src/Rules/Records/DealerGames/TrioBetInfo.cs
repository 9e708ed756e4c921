namespace Vell.Rules;

/// <summary>A seat's bets, decision or result in a dealer game.</summary>
public sealed class TrioBetInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }

    /// <summary>Chips by bet spot. In a result: the chips paid (0 lost, -1 returned), then their total.</summary>
    [JsonPropertyName("b")] public long[] Bet { get; set; } = [];

    [JsonPropertyName("r")] public int[] Ratio { get; set; } = [];
    [JsonPropertyName("c")] public long SitInChip { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }
    [JsonPropertyName("t")] public int Step { get; set; }

    /// <summary>The slot of the hand history that a decision's bet counts under.</summary>
    public LogT LogT { get; set; }
}
