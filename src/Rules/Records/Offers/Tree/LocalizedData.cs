namespace Vell.Rules;

public sealed class LocalizedData
{
    [JsonPropertyName("a")] public string? translationName { get; set; }
    [JsonPropertyName("b")] public string? fallbackText { get; set; }

    /// <summary>0 as it is written, 1 upper case, 2 lower case.</summary>
    [JsonPropertyName("c")] public int style { get; set; }

    [JsonPropertyName("d")] public bool updateOnToken { get; set; }
}
