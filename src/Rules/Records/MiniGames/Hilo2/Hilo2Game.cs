/*
 * Bundles the step, the run and its seed and deck; unlike in HiloGame, g holds the whole run, not
 * just the last card.
 */
namespace Vell.Rules;

public sealed class Hilo2Game
{
    [JsonPropertyName("s")] public Hilo2Step Step { get; set; }
    [JsonPropertyName("g")] public Hilo2Result Game { get; set; } = new();
    [JsonPropertyName("d")] public Hilo2Data Data { get; set; } = new();
}
