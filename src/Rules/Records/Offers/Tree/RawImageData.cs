/*
 * Reads a raw image under its own keys, then ToImage turns it into ImageData so that both can be
 * handled in one form.
 */
namespace Vell.Rules;

/// <summary>The same as <see cref="ImageData"/>, under other keys.</summary>
public sealed class RawImageData
{
    [JsonPropertyName("a")] public string? materialName { get; set; }
    [JsonPropertyName("b")] public Axes colorRgb { get; set; }
    [JsonPropertyName("c")] public bool isMaskable { get; set; }
    [JsonPropertyName("d")] public bool raycastTarget { get; set; }
    [JsonPropertyName("v")] public string? value { get; set; }

    /// <summary>
    /// Copies property by property, so a new one must be added to this list too or its value is
    /// lost.
    /// </summary>
    public ImageData ToImage() =>
        new() { materialName = materialName, colorRgb = colorRgb, isMaskable = isMaskable, raycastTarget = raycastTarget, value = value };
}
