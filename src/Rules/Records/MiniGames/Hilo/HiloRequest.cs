namespace Vell.Rules;

public sealed class HiloRequest
{
    [JsonPropertyName("s")] public HiloStep Step { get; set; }
    [JsonPropertyName("p")] public HiloPacket Packet { get; set; }

    /// <summary>For each slot +1 higher, -1 lower, 0 no guess.</summary>
    [JsonPropertyName("c")] public int[] Choice { get; set; } = new int[3];
}
