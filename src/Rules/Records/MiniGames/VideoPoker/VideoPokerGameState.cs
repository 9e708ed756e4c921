namespace Vell.Rules;

/// <summary>The packet in play.</summary>
public sealed class VideoPokerGameState
{
    [JsonPropertyName("p")] public VideoPokerPacket Packet { get; set; }

    /// <summary>The extra hands of this deal, 1 to 4; 0 stands for none.</summary>
    [JsonPropertyName("e")] public int[] ExtraHands { get; set; } = [];

    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
    [JsonPropertyName("a")] public bool[] AutoHold { get; set; } = new bool[5];

    /// <summary>Deals left.</summary>
    [JsonPropertyName("d")] public int Deals { get; set; }

    /// <summary>Chips won in this packet, by hand id.</summary>
    [JsonPropertyName("w")] public long[] Payout { get; set; } = new long[10];

    /// <summary>Chips won in all packets, by hand id.</summary>
    [JsonPropertyName("t")] public long[] TotalPayout { get; set; } = new long[10];

    [JsonPropertyName("m")] public VideoPokerMaxHand? MaxHand { get; set; }
}
