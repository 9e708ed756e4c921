namespace Vell.Rules;

/// <summary>The card that the last guess dealt.</summary>
public sealed class HiloResult
{
    [JsonPropertyName("s")] public int Slot { get; set; }
    [JsonPropertyName("c")] public string Card { get; set; } = "";
    [JsonPropertyName("w")] public long Winning { get; set; }
    [JsonPropertyName("p")] public long Point { get; set; }
}
