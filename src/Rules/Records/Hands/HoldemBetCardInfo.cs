namespace Vell.Rules;

/// <summary>The left hand, the right hand and the board of the hold'em betting game.</summary>
public sealed class HoldemBetCardInfo
{
    [JsonPropertyName("l")] public string[] P1 { get; set; } = [];
    [JsonPropertyName("r")] public string[] P2 { get; set; } = [];

    /// <summary>The spot of the better hand or the tie, and the id of that hand.</summary>
    [JsonPropertyName("w")] public int[] Win { get; set; } = new int[2];

    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
    [JsonPropertyName("s")] public string[] Seed { get; set; } = [];
}
