/*
 * Wraps the leader entries with a single time left that applies to the whole list.
 */
namespace Vell.Rules;

public sealed class CoinFlipLeaderResponse
{
    [JsonPropertyName("t")] public int TimeLeft { get; set; }
    [JsonPropertyName("d")] public List<CoinFlipLeader> Data { get; set; } = [];
}
