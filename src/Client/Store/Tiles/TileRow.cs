/*
 * Lays out whatever tiles Show is given in one row and turns the mouse wheel into sideways
 * scrolling. Each Show replaces the earlier tiles.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Tiles side by side: in the middle while they fit, else to be scrolled. Hidden while it has none.</summary>
public sealed class TileRow : ScrollViewer
{
    public const double Gap = 16;

    const double WheelStep = 160;

    readonly StackPanel _tiles = new() { Classes = { "row" }, Margin = new(40, 16), HorizontalAlignment = HorizontalAlignment.Center };

    public TileRow()
    {
        HorizontalScrollBarVisibility = ScrollBarVisibility.Hidden;
        VerticalScrollBarVisibility = ScrollBarVisibility.Disabled;
        Content = _tiles;
    }

    public Controls Tiles => _tiles.Children;

    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    public void Show(Control[] tiles)
    {
        _tiles.DestroyChildren();
        Tiles.AddRange(tiles);
        IsVisible = tiles.Length > 0;
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        // Turning the wheel down gives a negative Y, so one notch of -1 moves the row 160 to the
        // right.
        Offset -= new Vector(e.Delta.Y * WheelStep, 0);
        // Marked as handled so that a scroller around the row does not move as well.
        e.Handled = true;
    }
}
