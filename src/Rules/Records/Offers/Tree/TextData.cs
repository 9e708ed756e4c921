namespace Vell.Rules;

/// <summary>How a label looks. Its words come from a <see cref="LocalizedData"/> or from the products.</summary>
public sealed class TextData
{
    public const int Left = 1, Centre = 2, Right = 4, Justified = 8, Flush = 16, Top = 256, Middle = 512, Bottom = 1024;

    [JsonPropertyName("b")] public string? fontFamily { get; set; }
    [JsonPropertyName("c")] public Axes colorRgb { get; set; }
    [JsonPropertyName("d")] public float fontSize { get; set; }
    [JsonPropertyName("e")] public float minSize { get; set; }
    [JsonPropertyName("f")] public float maxSize { get; set; }
    [JsonPropertyName("g")] public bool autoSize { get; set; }
    [JsonPropertyName("h")] public float characterSpacing { get; set; }
    [JsonPropertyName("i")] public string? gradientName { get; set; }
    [JsonPropertyName("m")] public string? spriteAssetName { get; set; }

    /// <summary>The name of a font material, followed by " (Instance)".</summary>
    [JsonPropertyName("n")] public string? fontMatName { get; set; }

    [JsonPropertyName("j")] public TextStyles fontStyle { get; set; }
    [JsonPropertyName("k")] public int verticalAlignment { get; set; }
    [JsonPropertyName("l")] public int horizontalAlignment { get; set; }
}
