/*
 * Asks for one step of a run, with payment and guess in the same object; unset fields read as
 * Start, Chip, 0 and High.
 */
namespace Vell.Rules;

public sealed class Hilo2Request
{
    [JsonPropertyName("s")] public Hilo2Step Step { get; set; }
    [JsonPropertyName("t")] public MiniGamePayType PayType { get; set; }
    [JsonPropertyName("a")] public long PayAmount { get; set; }
    [JsonPropertyName("c")] public Hilo2Choice Choice { get; set; }
}
