/*
 * Describes one draw with its seed, hash, times and players. No field names the winner: it is the
 * entry of Players whose WinAmount is above 0. Sorting Players anew would lose the ticket order.
 */
namespace Vell.Rules;

/// <summary>One lottery draw.</summary>
public sealed class LotteryInfoResponse
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("s")] public string Seed { get; set; } = "";
    [JsonPropertyName("h")] public string Hash { get; set; } = "";
    [JsonPropertyName("c")] public bool IsComplete { get; set; }
    [JsonPropertyName("t")] public long StartTime { get; set; }
    [JsonPropertyName("e")] public long EndTime { get; set; }

    /// <summary>In ticket order.</summary>
    [JsonPropertyName("p")] public List<LotteryPlayerResponse> Players { get; set; } = [];
}
