namespace Vell.Rules;

/// <summary>What one step revealed.</summary>
public sealed class MineResult
{
    [JsonPropertyName("w")] public long Win { get; set; }
    [JsonPropertyName("c")] public List<MineTableItem> Choice { get; set; } = [];

    /// <summary>The whole board once the game is over; above 0 is a mine.</summary>
    [JsonPropertyName("o")] public int[]? OpenAll { get; set; }
}
