/*
 * Records one hand by id, value and cards for VideoPokerGameState.MaxHand, which is null until
 * set.
 */
namespace Vell.Rules;

public sealed class VideoPokerMaxHand
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("v")] public long Value { get; set; }
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
}
