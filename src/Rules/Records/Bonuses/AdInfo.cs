/*
 * Holds the details of one ad view: the unit, network, placement, revenue and latency. Texts may
 * be null, whereas Revenue and LatencyMillis are 0 when nothing was reported.
 */
namespace Vell.Rules;

/// <summary>What the ad service reports about a watched video.</summary>
public sealed class AdInfo
{
    public string? AdUnitIdentifier { get; set; }
    public string? AdFormat { get; set; }
    public string? NetworkName { get; set; }
    public string? NetworkPlacement { get; set; }
    public string? Placement { get; set; }
    public string? CreativeIdentifier { get; set; }
    public double Revenue { get; set; }
    public string? RevenuePrecision { get; set; }
    /// <summary>
    /// Typed as object, so nothing here fixes its shape; check the runtime type before use.
    /// </summary>
    public object? WaterfallInfo { get; set; }
    public long LatencyMillis { get; set; }
    public string? DspName { get; set; }
}
