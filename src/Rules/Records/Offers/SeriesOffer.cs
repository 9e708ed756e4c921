/*
 * Holds one product's days within the reply to a collection, SeriesCollectResult.
 */
namespace Vell.Rules;

public sealed class SeriesOffer
{
    [JsonPropertyName("productId")] public string ProductId { get; set; } = "";

    /// <summary>The chips of all days together.</summary>
    [JsonPropertyName("chipAmount")] public long ChipAmount { get; set; }

    /// <summary>
    /// The same states as SeriesOfferResult.Days, which uses the key w.
    /// </summary>
    [JsonPropertyName("days")] public List<DayOfferState> Days { get; set; } = [];
    [JsonPropertyName("collectableTime")] public long CollectableTime { get; set; }
}
