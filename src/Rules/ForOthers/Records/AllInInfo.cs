/*
 * Carries a seat number and two chip amounts under one-letter JSON keys.
 */
namespace Vell.Rules;

public sealed class AllInInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("b")] public long Blind { get; set; }
    [JsonPropertyName("c")] public long UserChip { get; set; }
}
