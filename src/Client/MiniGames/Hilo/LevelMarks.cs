/*
 * Draws the hi-lo levels as one row of numbered marks. Build replaces the marks and has SetLevel
 * paint them as unreached; later calls to SetLevel only recolour them.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>A row of numbered marks, of which those that are reached light up.</summary>
public sealed class LevelMarks : UniformGrid
{
    public LevelMarks()
    {
        Rows = 1;
        ColumnSpacing = 6;
        Build(HiloRules.Levels);
    }

    /// <summary>
    /// Exempts the row from Avalonia's right-to-left mirroring.
    /// </summary>
    protected override bool BypassFlowDirectionPolicies => true;

    public void Build(int count)
    {
        this.DestroyChildren();
        for (var level = 1; level <= count; level++)
            Children.Add(new Border
            {
                Height = 46, CornerRadius = new(12),
                Child = new TextBlock { Classes = { "number", "centred" }, FontSize = 22, Text = $"{level}" },
            });
        SetLevel(0);
    }

    /// <param name="brush">The key of the colour of those that are reached.</param>
    public void SetLevel(int reached, string brush = "Gold", string rest = "Well")
    {
        // The index starts at 0, so a reached of 3 lights the marks numbered 1 to 3.
        foreach (var (index, mark) in Children.Cast<Border>().Index())
        {
            mark.Background = Palette.Brush(index < reached ? brush : rest);
            ((TextBlock)mark.Child!).Foreground =
                Palette.Brush(index >= reached ? "InkFaint" : brush == "Gold" ? "InkOnGold" : "Ink");
        }
        // Bumps the highest mark reached, if it is on screen. A reached of 0 looks up index -1,
        // finds nothing and bumps none.
        if (Children.ElementAtOrDefault(reached - 1) is { IsShown: true } last) Use.BumpAnim(last, 1.3, 1, 0.3);
    }
}
