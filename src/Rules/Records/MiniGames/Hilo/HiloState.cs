namespace Vell.Rules;

public sealed class HiloState
{
    [JsonPropertyName("p")] public HiloPacket Packet { get; set; }
    [JsonPropertyName("e")] public int[] ExtraSlots { get; set; } = [];

    /// <summary>The cards dealt on each slot; the last is its current one.</summary>
    [JsonPropertyName("c")] public Dictionary<int, List<string>> DeadCard { get; set; } = [];

    /// <summary>Right guesses so far.</summary>
    [JsonPropertyName("l")] public int Level { get; set; }

    /// <summary>Lives that may still be bought.</summary>
    [JsonPropertyName("f")] public int Life { get; set; } = 5;

    [JsonPropertyName("r")] public int FreeLife { get; set; } = 1;
    [JsonPropertyName("w")] public long Payout { get; set; }
    [JsonPropertyName("t")] public long TotalPayout { get; set; }
    [JsonPropertyName("i")] public long TotalPoint { get; set; }
}
