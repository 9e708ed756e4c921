/*
 * Identifies a StoreProduct by a general and a store-specific id, with its purchase type; Payouts
 * holds untyped objects.
 */
namespace Vell.Rules;

public sealed class StoreProductDefinition
{
    public string Id { get; set; } = "";
    public string StoreSpecificId { get; set; } = "";
    public StoreProductType Type { get; set; }
    public bool Enabled { get; set; }
    public List<object> Payouts { get; set; } = [];
}
