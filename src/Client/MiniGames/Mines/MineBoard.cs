/*
 * Turns pointer strokes over the grid into one request for cells. A press captures the pointer and
 * marks the cell under it, each move to another cell toggles that one, and the release raises
 * Asked with the marked indices in the order they were marked. Follow keeps _under at the cell
 * below the pointer, and Toggle works on it, so Follow has to run first.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The 25 cells. A tap asks for one of them, a drag for all that it has gathered.</summary>
public sealed class MineBoard : UniformGrid
{
    readonly List<int> _selecteds = [];
    MineItem? _under;
    bool _isPressed;

    public MineBoard() : this(148) { }

    public MineBoard(double cellSize)
    {
        Columns = 5;
        RowSpacing = ColumnSpacing = Math.Round(cellSize / 15);
        HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center;
        Background = Brushes.Transparent;
        // Built in index order, so Btns[i].Index is i; Drop relies on that.
        Btns = [.. Enumerable.Range(0, MineRules.Cells).Select(index => this.Add(new MineItem(index, cellSize)))];
    }

    public event Action<int[]>? Asked;

    public MineItem[] Btns { get; }

    /// <summary>
    /// Keeps the board from being mirrored in right-to-left languages.
    /// </summary>
    protected override bool BypassFlowDirectionPolicies => true;

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        if (!e.Properties.IsLeftButtonPressed) return;
        e.Pointer.Capture(this);
        Follow(e);
        _isPressed = true;
        Toggle(isHeard: false);
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        // Follow comes first so that hovering works without a press. It is true just on a change
        // of cell, so resting on one doesn't toggle it again.
        if (Follow(e) && _isPressed) Toggle(isHeard: true);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        // Copied before Drop, which empties the list.
        int[] cells = [.. _selecteds];
        Drop();
        if (cells.Length > 0) Asked?.Invoke(cells);
    }

    /// <summary>
    /// A stroke that loses the pointer before its release is given up without asking.
    /// </summary>
    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e) => Drop();

    protected override void OnPointerExited(PointerEventArgs e)
    {
        _under?.Hover(false);
        _under = null;
    }

    /// <summary>Whether the pointer has come to another cell.</summary>
    bool Follow(PointerEventArgs e)
    {
        var cell = Array.Find(Btns, cell => cell.Bounds.Contains(e.GetPosition(this)));
        if (cell == _under) return false;
        _under?.Hover(false);
        (_under = cell)?.Hover(true);
        return true;
    }

    void Toggle(bool isHeard)
    {
        if (_under is not { IsOpen: false } cell) return;
        // Remove tells whether the cell was marked already, so a second visit unmarks it.
        cell.IsSelected = !_selecteds.Remove(cell.Index);
        if (!cell.IsSelected) return;
        _selecteds.Add(cell.Index);
        if (isHeard) Audio.PlayOneShot(Audio.Clip("pop_up"));
    }

    void Drop()
    {
        _isPressed = false;
        foreach (var index in _selecteds) Btns[index].IsSelected = false;
        _selecteds.Clear();
    }
}
