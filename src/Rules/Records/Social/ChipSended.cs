/*
 * Carries one arrival of chips together with the request id, the sender's id and a name and
 * picture to show.
 */
namespace Vell.Rules;

/// <summary>Chips that arrived for the player.</summary>
public sealed class ChipSended
{
    /// <summary>
    /// Gift is 0, so a message without this key reads as a Gift.
    /// </summary>
    [JsonPropertyName("t")] public PlayerRequestType Type { get; set; }
    [JsonPropertyName("i")] public string RequestId { get; set; } = "";
    [JsonPropertyName("s")] public string SenderId { get; set; } = "";
    [JsonPropertyName("u")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("r")] public string ReceiveId { get; set; } = "";
    /// <summary>
    /// A long, because chip amounts pass the int range: stakes in SpinPokerConfig reach
    /// 25,000,000,000.
    /// </summary>
    [JsonPropertyName("c")] public long Chip { get; set; }
}
