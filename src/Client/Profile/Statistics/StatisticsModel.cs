namespace Vell.Client;

/// <summary>A row of a comparison. Each of its arrays holds the viewer's cell, then the other player's.</summary>
/// <param name="Key">The label, as markup.</param>
public sealed record StatisticsModel(StatisticsItemType ItemType, string Key)
{
    /// <summary>Markup, the name of a sprite, or cards with commas between, as the kind of row has it.</summary>
    public string[] Value { get; init; } = ["", ""];

    public double[] Ratio { get; init; } = [0, 0];
    public IBrush[] Color { get; init; } = [];
    public PlayedInfo[] Folds { get; init; } = [];
    public PokerMode Mode { get; init; }
}
