namespace Vell.Rules;

public sealed class SpinPokerResponse
{
    /// <summary>1 when the spin was played.</summary>
    [JsonPropertyName("s")] public int Status { get; set; }

    [JsonPropertyName("l")] public int Line { get; set; }

    /// <summary>What each line's pay ratio multiplies.</summary>
    [JsonPropertyName("b")] public long Bet { get; set; }

    /// <summary>The player's balance afterwards.</summary>
    [JsonPropertyName("c")] public long ChipAmount { get; set; }

    [JsonPropertyName("p")] public long Profit { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("r")] public LastSpinPoker LastSpinPoker { get; set; } = new();
    [JsonPropertyName("g")] public SpinPokerGoldenCard? Golden { get; set; }
}
