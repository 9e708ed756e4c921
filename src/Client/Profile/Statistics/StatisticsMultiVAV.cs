/*
 * Draws the comparison by registering one row template per kind of item, chosen by a test on
 * ItemType. Headings have a template of their own; the other kinds go through Pairs, which builds
 * a label with two like cells and fills them by side, 0 for the viewer and 1 for the other player.
 * Rows are recycled, so each fill step has to overwrite whatever the last item left in the cell. A
 * new kind of item needs a template here.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The rows of a comparison. Each kind has rows of its own, so that a row holds nothing but what it shows.</summary>
public sealed class StatisticsMultiVAV : RecycledList
{
    public StatisticsMultiVAV()
    {
        Spacing = 4;
        Row<StatisticsModel, StackPanel>(Heading, FillHeading, when: item => item.ItemType == StatisticsItemType.Mode);
        // Reads a colour for each side, so a Text item must bring two; the model's default is an
        // empty array, and indexing that would throw.
        Pairs(StatisticsItemType.Text, height: 56, () => new RichText { Classes = { "number", "centred" }, FontSize = 26 }, (cell, item, side) =>
        {
            cell.Text = item.Value[side];
            cell.Foreground = item.Color[side];
        });
        Pairs(StatisticsItemType.League, height: 80, () => new SpriteView { Height = 70 }, (cell, item, side) => cell.Sprite = item.Value[side]);
        Pairs(StatisticsItemType.Vip, height: 80, () => new SpriteView { Height = 64 }, (cell, item, side) => cell.Sprite = item.Value[side]);
        // Undoes the joining with commas that was done when the row was built.
        Pairs(StatisticsItemType.Card, height: 84, () => new CardRow { Height = 68, HorizontalAlignment = HorizontalAlignment.Center },
            (cell, item, side) => cell.Show(Card.Split(item.Value[side])));
        Pairs(StatisticsItemType.Ratio, height: 56, () => new RatioBar { Margin = new(28, 0) },
            (cell, item, side) => cell.Show(item.Value[side], item.Ratio[side], item.Color[side]));
        Pairs(StatisticsItemType.FoldRatios, height: 180, () => new FoldBars { Margin = new(16, 8), ColumnSpacing = 4 },
            (cell, item, side) => cell.Show(item.Folds[side]));
    }

    static StackPanel Heading() => new()
    {
        Classes = { "row" },
        Margin = new(8, 24, 0, 8),
        Children = { new SpriteView { Width = 72, Height = 72 }, new RichText { Classes = { "title", "centred" } } },
    };

    /// <summary>
    /// Finds its controls by position and casts them, so the order of the children in Heading must
    /// stay sprite first, text second.
    /// </summary>
    static void FillHeading(StackPanel row, StatisticsModel item)
    {
        Use.ToModeMiniButton((SpriteView)row.Children[0], item.Mode);
        ((RichText)row.Children[1]).Text = item.Key;
    }

    /// <summary>
    /// Calls make twice because a control can have only one parent. MinHeight lets a row grow if
    /// its label needs more room.
    /// </summary>
    void Pairs<TCell>(StatisticsItemType kind, double height, Func<TCell> make, Action<TCell, StatisticsModel, int> fill) where TCell : Control =>
        Row<StatisticsModel, StatisticsMulti_Item>(() => new([make(), make()]) { MinHeight = height }, (row, item) =>
        {
            row.Title.Text = item.Key;
            // The cast holds because the cells of this template came from make, which returns
            // TCell.
            foreach (var (side, cell) in row.Cells.Index()) fill((TCell)cell, item, side);
        }, when: item => item.ItemType == kind);
}
