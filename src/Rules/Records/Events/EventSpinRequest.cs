namespace Vell.Rules;

/// <summary>A move in the spin, pop or step event.</summary>
public sealed class EventSpinRequest
{
    [JsonPropertyName("i")] public string? EventId { get; set; }

    /// <summary>The points to spend on a spin.</summary>
    [JsonPropertyName("s")] public int Spin { get; set; }

    [JsonPropertyName("p")] public int PopIndex { get; set; }
}
