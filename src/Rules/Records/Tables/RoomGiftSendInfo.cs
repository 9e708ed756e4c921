namespace Vell.Rules;

/// <summary>A gift from one seat to others.</summary>
public sealed class RoomGiftSendInfo
{
    [JsonPropertyName("f")] public int From { get; set; }
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("t")] public RoomGiftType GiftType { get; set; }
    [JsonPropertyName("i")] public int GiftId { get; set; }

    /// <summary>The receiving seats; -2 is the dealer.</summary>
    [JsonPropertyName("s")] public int[] Sits { get; set; } = [];

    [JsonPropertyName("p")] public long Price { get; set; }
}
