namespace Vell.Rules;

/// <summary>Always empty: what a key does follows from its element's name.</summary>
public sealed class ButtonData
{
    [JsonPropertyName("a")] public string[] targetNames { get; set; } = [];
    [JsonPropertyName("b")] public string[] methodNames { get; set; } = [];
}
