namespace Vell.Rules;

/// <summary>The commission account of a player-made table.</summary>
public sealed class PrivateInfo
{
    [JsonPropertyName("a")] public bool IsAutoPay { get; set; }
    [JsonPropertyName("c")] public long Collectable { get; set; }
    [JsonPropertyName("t")] public long NextPayTime { get; set; }

    /// <summary>Seconds until the automatic pay-out.</summary>
    [JsonPropertyName("l")] public long TimeLeft { get; set; }

    /// <summary>The table closes by itself.</summary>
    [JsonPropertyName("d")] public bool IsAutoDispose { get; set; }
}
