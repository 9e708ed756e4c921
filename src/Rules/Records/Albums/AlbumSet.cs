namespace Vell.Rules;

/// <summary>A set of ten cards. The album book fills in the members without a key.</summary>
public sealed class AlbumSet
{
    [JsonPropertyName("x")] public int Index { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("d")] public string Description { get; set; } = "";
    [JsonPropertyName("i")] public List<AlbumItem> Items { get; set; } = [];

    public int Collected { get; set; }
    public bool IsCompleted { get; set; }
    public bool IsCollected { get; set; }
    public int News { get; set; }
}
