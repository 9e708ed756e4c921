/*
 * Brings a lottery's expiry, seeds, info and jackpot in one message.
 */
namespace Vell.Rules;

public sealed class SpecialLotteryPacket
{
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("s")] public string ServerSeed { get; set; } = "";
    [JsonPropertyName("p")] public string PlayerSeed { get; set; } = "";
    /// <summary>
    /// Null when the JSON leaves it out, so check before use.
    /// </summary>
    [JsonPropertyName("i")] public LotteryInfoResponse? Info { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
}
