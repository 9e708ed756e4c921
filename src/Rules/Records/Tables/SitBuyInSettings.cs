namespace Vell.Rules;

/// <summary>The request for a seat.</summary>
public sealed class SitBuyInSettings
{
    [JsonPropertyName("s")] public int SitNo { get; set; } = -1;
    [JsonPropertyName("c")] public long Chip { get; set; }
}
