namespace Vell.Rules;

public sealed class SeriesOfferResult
{
    [JsonPropertyName("w")] public List<DayOfferState> Days { get; set; } = [];

    /// <summary>Seconds until the next day can be collected.</summary>
    [JsonPropertyName("c")] public long CollectableTime { get; set; }
}
