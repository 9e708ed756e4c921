/*
 * Names the network, campaign and creative behind an installation, along with its cost. Every
 * member may be null, so a partial report can be held as it came.
 */
namespace Vell.Rules;

/// <summary>Where an installation came from.</summary>
public sealed class Attribution
{
    public string? Adid { get; set; }
    public string? Network { get; set; }
    public string? Adgroup { get; set; }
    public string? Campaign { get; set; }
    public string? Creative { get; set; }
    public string? ClickLabel { get; set; }
    public string? TrackerName { get; set; }
    public string? TrackerToken { get; set; }
    public string? CostType { get; set; }
    /// <summary>
    /// Nullable so that an unknown cost stays distinct from a cost of 0; read it together with
    /// CostCurrency.
    /// </summary>
    public double? CostAmount { get; set; }
    public string? CostCurrency { get; set; }
    public string? FbInstallReferrer { get; set; }
}
