namespace Vell.Rules;

/// <summary>The progress in one ring group.</summary>
public sealed class RingPoint
{
    [JsonPropertyName("r")] public int Ring { get; set; }
    [JsonPropertyName("ro")] public int Round { get; set; }
    [JsonPropertyName("p")] public long CurrentPoint { get; set; }
    [JsonPropertyName("t")] public long TargetPoint { get; set; } = 5000;
    [JsonPropertyName("tc")] public long TotalWinChip { get; set; }
    [JsonPropertyName("tp")] public long TotalWinPoint { get; set; }
    [JsonPropertyName("g")] public RingPointType GroupId { get; set; }
}
