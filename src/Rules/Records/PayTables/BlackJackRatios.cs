/*
 * Presets the blackjack tables; a key in the JSON replaces its whole table.
 */
namespace Vell.Rules;

public sealed class BlackJackRatios
{
    [JsonPropertyName("h")] public int[] Hot3 { get; set; } = [1, 2, 4, 20, 100, 250];
    [JsonPropertyName("f")] public int[] First3 { get; set; } = [5, 10, 30, 40, 100];
    [JsonPropertyName("p")] public int[] Pair { get; set; } = [6, 12, 25];
    /// <summary>
    /// Indexes 0 to 2 hold 0; the first ratio above that is 1, at index 3.
    /// </summary>
    [JsonPropertyName("b")] public int[] BustIt { get; set; } = [0, 0, 0, 1, 2, 9, 50, 100, 250];
}
