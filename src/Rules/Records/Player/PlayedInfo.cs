namespace Vell.Rules;

/// <summary>A player's statistics in one game.</summary>
public sealed class PlayedInfo
{
    [JsonPropertyName("t")] public long[] TimePlayedProfitBigPotBigJackRefBonus { get; set; } = new long[6];
    [JsonPropertyName("w")] public long[] WinLoseFoldRaised { get; set; } = new long[4];
    [JsonPropertyName("f")] public long[] FoldRatio { get; set; } = new long[5];
    [JsonPropertyName("b")] public long[] Bet { get; set; } = new long[6];
    [JsonPropertyName("p")] public long[] BetPlay { get; set; } = new long[6];
    [JsonPropertyName("wb")] public long[] WinBet { get; set; } = new long[6];
    [JsonPropertyName("l")] public long Level { get; set; }
    [JsonPropertyName("s")] public long[] FavoriteStake { get; set; } = new long[12];
    [JsonPropertyName("i")] public int[] HandId { get; set; } = new int[3];
    [JsonPropertyName("v")] public long[] HandValue { get; set; } = new long[3];

    /// <summary>The three best hands, each as its cards with commas between.</summary>
    [JsonPropertyName("c")] public string[] Cards { get; set; } = ["-", "-", "-"];

    [JsonPropertyName("pr")] public List<Profit> Profit { get; set; } = [];
}
