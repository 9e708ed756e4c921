/*
 * Returns side products and a point total; x holds plain products here but id and product pairs in
 * OfferRandomModel.
 */
namespace Vell.Rules;

public sealed class OfferFreeResult
{
    [JsonPropertyName("x")] public List<SideProduct> Model { get; set; } = [];
    [JsonPropertyName("p")] public long Point { get; set; }
}
