/*
 * Shares the keys "s", "b" and "c" with AllInInfo and adds a type as free text.
 */
namespace Vell.Rules;

public sealed class PostBlindInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("b")] public long Blind { get; set; }
    [JsonPropertyName("c")] public long SitInChip { get; set; }
    [JsonPropertyName("t")] public string Type { get; set; } = "";
}
