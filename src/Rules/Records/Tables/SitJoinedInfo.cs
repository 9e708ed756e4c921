/*
 * Pairs a player with the seat taken, the chips there and the filled-seat count.
 */
namespace Vell.Rules;

public sealed class SitJoinedInfo
{
    [JsonPropertyName("i")] public PlayerInfo PlayerInfo { get; set; } = new();
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("f")] public int SitsFilled { get; set; }
}
