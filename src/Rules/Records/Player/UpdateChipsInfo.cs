namespace Vell.Rules;

/// <summary>One seat after a hand.</summary>
public sealed class UpdateChipsInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("c")] public long SitInChip { get; set; }

    /// <summary>The player's whole balance, the seat's chips included.</summary>
    [JsonPropertyName("a")] public long ChipAmount { get; set; }

    [JsonPropertyName("p")] public long Profit { get; set; }

    /// <summary>What counts for the league, where it is above 0.</summary>
    [JsonPropertyName("r")] public long RoundProfit { get; set; }

    [JsonPropertyName("b")] public ChipBox? ChipBox { get; set; }
}
