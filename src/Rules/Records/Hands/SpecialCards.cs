namespace Vell.Rules;

/// <summary>One special card of the table.</summary>
public sealed class SpecialCards
{
    [JsonPropertyName("t")] public SpecialCard Type { get; set; }
    [JsonPropertyName("v")] public string Value { get; set; } = "";
}
