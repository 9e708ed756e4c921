namespace Vell.Rules;

/// <summary>Every seat pays its ante into the king's jackpot.</summary>
public sealed class KingOfTableAnte
{
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("a")] public long Ante { get; set; }

    /// <summary>For each paying seat its number and its chips afterwards.</summary>
    [JsonPropertyName("s")] public List<long[]> Sits { get; set; } = [];
}
