namespace Vell.Rules;

/// <summary>The reply to collecting a day of a series offer.</summary>
public sealed class SeriesCollectResult
{
    [JsonPropertyName("offerId")] public string OfferId { get; set; } = "";

    /// <summary>This day has ended the series.</summary>
    public bool IsLast { get; set; }

    /// <summary>Empty when there was nothing to collect.</summary>
    [JsonPropertyName("seriesOffers")] public List<SeriesOffer> SeriesOffers { get; set; } = [];
}
