/*
 * Carries an amount of table commission with the user, server, room, small blind and mode it
 * belongs to; TaxPayResult pairs it with the response.
 */
namespace Vell.Rules;

public sealed class TaxPayRequest
{
    [JsonPropertyName("ws")] public string Server { get; set; } = "";
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("r")] public int RoomId { get; set; }
    [JsonPropertyName("n")] public string RoomName { get; set; } = "";
    [JsonPropertyName("b")] public long SmallBlind { get; set; }
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("t")] public long Tax { get; set; }
}
