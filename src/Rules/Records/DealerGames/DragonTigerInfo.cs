/*
 * Carries the two hands and the shoe of dragon tiger under the same keys as BaccaratInfo: "p" is
 * the dragon and "b" the tiger.
 */
namespace Vell.Rules;

public sealed class DragonTigerInfo
{
    [JsonPropertyName("p")] public List<Card> Dragon { get; set; } = [];
    [JsonPropertyName("b")] public List<Card> Tiger { get; set; } = [];
    [JsonPropertyName("i")] public BlackJackDeckInfo DeckInfo { get; set; } = new();
}
