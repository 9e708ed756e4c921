namespace Vell.Rules;

/// <summary>An offer that is running for the player.</summary>
public sealed class OfferScheduleResult
{
    [JsonPropertyName("t")] public ProductType Type { get; set; }
    [JsonPropertyName("s")] public long StartTime { get; set; }
    [JsonPropertyName("e")] public long EndTime { get; set; }
    [JsonPropertyName("i")] public string ScheduleId { get; set; } = "";
    [JsonPropertyName("f")] public string OfferId { get; set; } = "";
    [JsonPropertyName("v")] public string? EventId { get; set; }

    /// <summary>For a dynamic offer, its <see cref="DynamicOfferBonusResponse"/>.</summary>
    [JsonPropertyName("o")] public object? O { get; set; }

    [JsonPropertyName("oi")] public short OrderIndex { get; set; }
    [JsonPropertyName("l")] public long TimeLeft { get; set; }
    [JsonPropertyName("a")] public bool AutoShow { get; set; }

    /// <summary>Seconds between two automatic showings.</summary>
    [JsonPropertyName("w")] public long RepeatTime { get; set; }

    /// <summary>Seconds until automatic showings end; 0 or less when they last as long as the offer.</summary>
    [JsonPropertyName("et")] public long ExpireTime { get; set; }
}
