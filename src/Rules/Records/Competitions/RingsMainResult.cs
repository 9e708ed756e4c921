namespace Vell.Rules;

/// <summary>The leaders of one ring group.</summary>
public sealed class RingsMainResult
{
    public RingPointType GroupId { get; set; }
    public long CurrentPoint { get; set; }
    public List<RingsResult> Players { get; set; } = [];
}
