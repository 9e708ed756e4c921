namespace Vell.Rules;

/// <summary>A ribbon on a store tile.</summary>
public sealed class StoreRibbon
{
    /// <summary>A picture's address or a sprite's name.</summary>
    [JsonPropertyName("n")] public string Name { get; set; } = "";

    /// <summary>Width and height.</summary>
    [JsonPropertyName("s")] public float[] Size { get; set; } = [];

    /// <summary>X and y within the tile.</summary>
    [JsonPropertyName("p")] public float[] Position { get; set; } = [];
}
