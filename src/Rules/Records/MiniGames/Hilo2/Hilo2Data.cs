/*
 * Pairs a nullable seed with a deck of cards held as strings, for Hilo2Game.Data.
 */
namespace Vell.Rules;

public sealed class Hilo2Data
{
    [JsonPropertyName("s")] public string? Seed { get; set; }
    [JsonPropertyName("d")] public List<string> Deck { get; set; } = [];
}
