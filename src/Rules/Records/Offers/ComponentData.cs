namespace Vell.Rules;

/// <summary>One aspect of an offer screen's element; the form of the data depends on the type.</summary>
public sealed class ComponentData
{
    [JsonPropertyName("t")] public ComponentType Type { get; set; }
    [JsonPropertyName("d")] public object? Data { get; set; }
}
