namespace Vell.Rules;

/// <summary>One day's play.</summary>
public sealed class Profit
{
    [JsonPropertyName("d")] public string Date { get; set; } = "";
    [JsonPropertyName("a")] public long Amount { get; set; }
    [JsonPropertyName("h")] public long Hands { get; set; }
    [JsonPropertyName("t")] public long Time { get; set; }
}
