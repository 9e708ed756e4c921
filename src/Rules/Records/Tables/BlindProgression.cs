namespace Vell.Rules;

/// <summary>The next blind level of a tournament.</summary>
public sealed class BlindProgression
{
    [JsonPropertyName("s")] public long SmallBlind { get; set; }
    [JsonPropertyName("b")] public long BigBlind { get; set; }

    /// <summary>Seconds until it begins.</summary>
    [JsonPropertyName("t")] public long Time { get; set; }
}
