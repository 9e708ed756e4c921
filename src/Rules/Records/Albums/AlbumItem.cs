namespace Vell.Rules;

/// <summary>A card of the album.</summary>
public sealed class AlbumItem
{
    /// <summary>Ten times its set plus its position there.</summary>
    [JsonPropertyName("i")] public int Index { get; set; }

    [JsonPropertyName("t")] public AlbumItemType Type { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("s")] public int Star { get; set; }
    [JsonPropertyName("d")] public string Description { get; set; } = "";
}
