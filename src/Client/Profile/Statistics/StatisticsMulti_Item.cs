/*
 * Lays out one comparison row in a grid, with a label of fixed width and an equal share of the
 * remaining space for each player's cell. The cells are supplied from outside and kept in Cells,
 * so that the list can refill them when the row is reused.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A label and the cells of the two players.</summary>
sealed class StatisticsMulti_Item : Border
{
    public StatisticsMulti_Item(Control[] cells)
    {
        Cells = cells;
        var columns = new Grid { ColumnDefinitions = new("240,*,*"), Children = { Title } };
        // Column 0 belongs to the title, so side 0 goes to column 1 and side 1 to column 2.
        foreach (var (side, cell) in cells.Index()) Grid.SetColumn(columns.Add(cell), side + 1);
        Classes.Add("stripe");
        Padding = new(20, 2);
        Child = columns;
    }

    public RichText Title { get; } = new()
    {
        Classes = { "name" },
        HorizontalAlignment = HorizontalAlignment.Left,
        VerticalAlignment = VerticalAlignment.Center,
    };

    public Control[] Cells { get; }

    /// <summary>
    /// Without this, styles written for Border would not match the derived type.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Border);
}
