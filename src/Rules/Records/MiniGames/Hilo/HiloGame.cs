/*
 * Joins the step, the running state and the last dealt card; State and Game start as objects, not
 * null.
 */
namespace Vell.Rules;

public sealed class HiloGame
{
    [JsonPropertyName("s")] public HiloStep Step { get; set; }
    [JsonPropertyName("t")] public HiloState State { get; set; } = new();
    [JsonPropertyName("g")] public HiloResult Game { get; set; } = new();
}
