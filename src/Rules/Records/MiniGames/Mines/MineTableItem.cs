/*
 * Describes one cell of MineResult.Choice with separate flags for mine and open, where
 * MineState.Opened folds both into 0, 1 or 2.
 */
namespace Vell.Rules;

public sealed class MineTableItem
{
    [JsonPropertyName("i")] public int Index { get; set; }
    [JsonPropertyName("m")] public bool IsMine { get; set; }
    [JsonPropertyName("o")] public bool IsOpen { get; set; }

    /// <summary>The multiplier reached with this cell.</summary>
    [JsonPropertyName("r")] public double Ratio { get; set; }
}
