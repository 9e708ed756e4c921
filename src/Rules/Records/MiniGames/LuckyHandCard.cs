/*
 * Ties a card's value to its index, so an entry of LuckyHandGame.Deck does not depend on list
 * order.
 */
namespace Vell.Rules;

public sealed class LuckyHandCard
{
    [JsonPropertyName("i")] public int Index { get; set; }
    [JsonPropertyName("v")] public string Value { get; set; } = "";
}
