namespace Vell.Rules;

/// <summary>A seat was re-bought or topped off automatically.</summary>
public sealed class ReSitInfo
{
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("r")] public bool IsTopOff { get; set; }
}
