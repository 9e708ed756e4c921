namespace Vell.Rules;

public sealed class VideoPokerRequest
{
    [JsonPropertyName("s")] public VideoPokerStep Step { get; set; }
    [JsonPropertyName("p")] public VideoPokerPacket Packet { get; set; }

    /// <summary>True keeps the card at that position.</summary>
    [JsonPropertyName("d")] public bool[] Draw { get; set; } = new bool[5];

    /// <summary>The hand id of the pay-table row to raise.</summary>
    [JsonPropertyName("l")] public int Level { get; set; }
}
