namespace Vell.Rules;

/// <summary>The golden hand so far and the seeds, of which [0] served the last spin and [1] serves the next.</summary>
public sealed class LastSpinPoker
{
    [JsonPropertyName("s")] public string?[] Server { get; set; } = new string?[2];
    [JsonPropertyName("p")] public string?[] Player { get; set; } = new string?[2];
    [JsonPropertyName("h")] public List<string> Hand { get; set; } = [];
    [JsonPropertyName("w")] public long HandPayOut { get; set; }
    [JsonPropertyName("t")] public long LastTime { get; set; }
    [JsonPropertyName("g")] public long Gold { get; set; }
    [JsonPropertyName("r")] public long Profit { get; set; }
}
