/*
 * Holds the texts and price to display; LocalizedPrice counts in IsoCurrencyCode, so do not
 * compare it with the dollars of Product.Price.
 */
namespace Vell.Rules;

public sealed class StoreProductMetadata
{
    public string? LocalizedPriceString { get; set; }
    public string? LocalizedTitle { get; set; }
    public string? LocalizedDescription { get; set; }
    public string? IsoCurrencyCode { get; set; }
    public decimal LocalizedPrice { get; set; }
}
