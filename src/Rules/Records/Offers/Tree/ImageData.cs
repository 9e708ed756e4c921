/*
 * Describes an element's picture, and also a raw image once RawImageData.ToImage has converted it.
 */
namespace Vell.Rules;

public sealed class ImageData
{
    [JsonPropertyName("k")] public string? materialName { get; set; }
    [JsonPropertyName("l")] public Axes colorRgb { get; set; }
    [JsonPropertyName("m")] public bool isMaskable { get; set; }
    [JsonPropertyName("n")] public bool raycastTarget { get; set; }

    /// <summary>The picture's address.</summary>
    [JsonPropertyName("v")] public string? value { get; set; }

    /// <summary>
    /// Stays all zeros on an image made by RawImageData.ToImage.
    /// </summary>
    [JsonPropertyName("b")] public Axes sliceBorders { get; set; }
}
