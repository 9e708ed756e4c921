/*
 * Joins the step, the lasting state of the board and what the step revealed; State and Game start
 * as objects, not null.
 */
namespace Vell.Rules;

public sealed class MineGame
{
    [JsonPropertyName("s")] public MineStep Step { get; set; }
    [JsonPropertyName("t")] public MineState State { get; set; } = new();
    [JsonPropertyName("g")] public MineResult Game { get; set; } = new();
}
