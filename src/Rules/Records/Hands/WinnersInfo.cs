namespace Vell.Rules;

/// <summary>The showdown of one pot.</summary>
public sealed class WinnersInfo
{
    [JsonPropertyName("p")] public long WonPot { get; set; }
    [JsonPropertyName("w")] public List<Winner> Winner { get; set; } = [];
}
