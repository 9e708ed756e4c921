namespace Vell.Rules;

/// <summary>The experience from a tournament or a reward, and what the levels gained by it give.</summary>
public sealed class XpEarnedInfo
{
    [JsonPropertyName("o")] public XpEarnedObj Old { get; set; } = new();
    [JsonPropertyName("n")] public LevelInfo Now { get; set; } = new();
    [JsonPropertyName("e")] public int XpEarned { get; set; }
    [JsonPropertyName("u")] public int LevelUp { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("t")] public int Ticket { get; set; }
    [JsonPropertyName("a")] public int AlbumPack { get; set; }
}
