namespace Vell.Rules;

public sealed class OpenAlbumResponse
{
    [JsonPropertyName("s")] public int Success { get; set; }

    /// <summary>The cards drawn, in the order they are shown.</summary>
    [JsonPropertyName("i")] public List<int> Items { get; set; } = [];

    [JsonPropertyName("a")] public AlbumUser? Album { get; set; }
}
