namespace Vell.Rules;

public sealed class SeriesOfferResult
{
    [JsonPropertyName("w")] public List<DayOfferState> Days { get; set; } = [];

    /// <summary>Seconds until the next day can be collected.</summary>
    [JsonPropertyName("c")] public long CollectableTime { get; set; }

    /// <summary>What the pack was worth when it was bought. Where a server does not tell, its worth follows from the product.</summary>
    [JsonPropertyName("p")] public long Payout { get; set; }
}
