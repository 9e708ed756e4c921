namespace Vell.Rules;

public sealed class SpecialEventItem
{
    [JsonPropertyName("t")] public SpecialEventType Type { get; set; }
    [JsonPropertyName("l")] public long TimeLeft { get; set; }

    /// <summary>For the slots event, a <see cref="SlotsEvent"/>.</summary>
    [JsonPropertyName("o")] public object? O { get; set; }
}
