namespace Vell.Rules;

/// <summary>A payout of a table's rake to its owner.</summary>
public sealed class TaxPay
{
    [JsonPropertyName("c")] public long Collected { get; set; }
    [JsonPropertyName("g")] public long GoldAmount { get; set; }
    [JsonPropertyName("d")] public long DecrementGold { get; set; }
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("r")] public int RoomId { get; set; }
    [JsonPropertyName("n")] public string RoomName { get; set; } = "";
    [JsonPropertyName("ws")] public string Server { get; set; } = "";
    [JsonPropertyName("b")] public long SmallBlind { get; set; }
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("t")] public long Tax { get; set; }
    [JsonPropertyName("ct")] public long CreatedTime { get; set; }
}
