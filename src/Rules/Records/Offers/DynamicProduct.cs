/*
 * Describes one entry of DynamicOfferResponse.Products, with what comes along with it.
 */
namespace Vell.Rules;

public sealed class DynamicProduct
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("p")] public double Price { get; set; }
    [JsonPropertyName("c")] public long Value { get; set; }
    [JsonPropertyName("t")] public ProductType Type { get; set; }
    [JsonPropertyName("d")] public List<SideProductResponse> SideProducts { get; set; } = [];
    [JsonPropertyName("l")] public bool IsLocked { get; set; }
    /// <summary>
    /// Null for a product without series days, so check it before reading Days or Payout.
    /// </summary>
    [JsonPropertyName("w")] public SeriesOfferResult? SeriesOffer { get; set; }
}
