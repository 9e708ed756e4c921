namespace Vell.Rules;

/// <summary>The outcome of a draw, by hand: 0 is the main hand, 1 to 4 the extra ones.</summary>
public sealed class VideoPokerGameResult
{
    [JsonPropertyName("c")] public Dictionary<int, string[]> Cards { get; set; } = [];
    [JsonPropertyName("i")] public int[] HandIds { get; set; } = new int[5];
    [JsonPropertyName("w")] public long[] Winning { get; set; } = new long[5];

    /// <summary>True where the card was kept.</summary>
    [JsonPropertyName("d")] public bool[] Draw { get; set; } = new bool[5];
}
