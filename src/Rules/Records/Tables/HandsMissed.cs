namespace Vell.Rules;

/// <summary>A warning: <see cref="Missed"/> of the <see cref="Hands"/> that cost the seat are gone.</summary>
public sealed class HandsMissed
{
    [JsonPropertyName("h")] public int Hands { get; set; }
    [JsonPropertyName("m")] public int Missed { get; set; }
}
