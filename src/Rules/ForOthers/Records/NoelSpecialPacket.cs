/*
 * Carries an expiry, gold and chips; a key absent from the JSON leaves 0.
 */
namespace Vell.Rules;

public sealed class NoelSpecialPacket
{
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
}
