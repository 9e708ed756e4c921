namespace Vell.Rules;

/// <summary>The wish to join any table of a stake level, or to create one.</summary>
public sealed class HyperRoom
{
    [JsonPropertyName("s")] public long[] Stake { get; set; } = [];
    [JsonPropertyName("p")] public string? Password { get; set; }
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("a")] public RoomAccessType AccessType { get; set; }

    /// <summary>The seat count wanted; -1 for any.</summary>
    [JsonPropertyName("x")] public int MaxPlayer { get; set; } = -1;

    /// <summary>The jackpot share wanted, as a fraction; -1 for any.</summary>
    [JsonPropertyName("jr")] public double JackpotRatio { get; set; } = -1;

    [JsonPropertyName("to")] public bool IsAutoTopOff { get; set; }
    [JsonPropertyName("so")] public bool IsSpectatorOff { get; set; }

    public bool HyperJoinAllowed { get; set; }
}
