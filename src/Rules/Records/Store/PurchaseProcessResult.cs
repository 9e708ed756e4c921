namespace Vell.Rules;

/// <summary>The client's note of an offer purchase under way, which outlives a crash.</summary>
public sealed class PurchaseProcessResult
{
    [JsonPropertyName("p")] public string ProductId { get; set; } = "";
    [JsonPropertyName("s")] public string? ScheduleId { get; set; }
    [JsonPropertyName("o")] public string? OfferId { get; set; }
}
