/*
 * Asks for one step of a mines game, with payment, mine count and cells in the same object. Only
 * Choice is nullable, so a request can leave out the cells.
 */
namespace Vell.Rules;

public sealed class MineRequest
{
    [JsonPropertyName("s")] public MineStep Step { get; set; }
    [JsonPropertyName("t")] public MiniGamePayType PayType { get; set; }
    [JsonPropertyName("a")] public long PayAmount { get; set; }

    /// <summary>The number of mines.</summary>
    [JsonPropertyName("m")] public int Mine { get; set; }

    /// <summary>The cells to open.</summary>
    [JsonPropertyName("c")] public int[]? Choice { get; set; }
}
