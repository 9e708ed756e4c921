using System.Collections;
using Avalonia.Layout;
using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>
/// A list or grid of any length that has rows only for the items in sight. Each row is as long as it asks to be.
/// <code>
/// list.Row&lt;Friend, FriendRow&gt;((row, friend) => row.Show(friend));
/// list.Show(friends);
/// </code>
/// A row is used again for other items: filling sets all that can differ, and handlers are added where the row is made. Its DataContext is its item.
/// </summary>
public partial class RecycledList : Panel
{
    readonly List<RowKind> _kinds = [];
    Dictionary<int, (Control Row, RowKind Kind)> _rows = [];
    object[] _items = [];

    public Orientation Orientation { get; set; } = Orientation.Vertical;
    /// <summary>Items side by side; above 1 the list is a grid. Set it before <see cref="Show"/>.</summary>
    public int Columns { get; set; } = 1;
    public double Spacing { get; set; }
    /// <summary>Room around the rows that scrolls with them.</summary>
    public Thickness Padding { get; set; }
    /// <summary>Begins at the end, and stays there when items are added unless the player has scrolled away: a chat.</summary>
    public bool SticksToEnd { get; set; }
    /// <summary>Tells an item again in a list that was fetched anew; unless set, items are compared themselves.</summary>
    public Func<object, object?> Key { get; set; } = item => item;

    public IReadOnlyList<object> Items => _items;
    /// <summary>The rows in sight, in order.</summary>
    public IEnumerable<Control> Rows => _rows.OrderBy(entry => entry.Key).Select(entry => entry.Value.Row);

    /// <summary>Adds a sort of row; an item gets the first sort that takes it.</summary>
    /// <param name="header">Has a line of a grid to itself.</param>
    public RecycledList Row<TItem, TRow>(Func<TRow> make, Action<TRow, TItem>? fill = null, Func<TItem, bool>? when = null, bool header = false)
        where TRow : Control
    {
        _kinds.Add(new RowKind(item => item is TItem typed && when?.Invoke(typed) != false, make, (row, item) => fill?.Invoke((TRow)row, (TItem)item), header));
        return this;
    }

    public RecycledList Row<TItem, TRow>(Action<TRow, TItem>? fill = null, Func<TItem, bool>? when = null, bool header = false) where TRow : Control, new() =>
        Row(() => new TRow(), fill, when, header);

    /// <summary>Shows a copy of the items; call it again when they have changed. What the player looks at stays where it is.</summary>
    public void Show(IEnumerable items, bool keepPlace = true)
    {
        var (oldItems, oldRows) = (_items, _rows);
        var staysAtEdge = SticksToEnd ? IsAtEnd : IsAtStart;
        (int Index, double Start)? kept = null;
        (_items, _rows) = ([.. items.Cast<object>()], []);
        foreach (var (oldIndex, entry) in oldRows.OrderBy(entry => entry.Key))
        {
            var index = Find(Key(oldItems[oldIndex]), oldIndex);
            if (index >= 0 && KindOf(index) == entry.Kind && _rows.TryAdd(index, entry)) kept ??= (index, StartOf(LineOf(oldIndex)));
            else PutAway(entry);
        }
        BreakIntoLines();
        if (!keepPlace) StopScrolling();
        if (!keepPlace || staysAtEdge && _goal is null) _goal = SticksToEnd ? (int.MaxValue, 1, 0) : (0, 0, 0);
        else if (kept is var (keptIndex, start)) (_line, _within) = (LineOf(keptIndex), -start);
        Refresh();
    }

    /// <summary>Fills the rows in sight again.</summary>
    public void Refresh()
    {
        foreach (var (index, entry) in _rows) Fill(entry, index);
        InvalidateMeasure();
    }

    /// <summary>None while the item is out of sight.</summary>
    public Control? RowOf(int index) => _rows.GetValueOrDefault(index).Row;

    /// <summary>The item with this key that is nearest to where it was.</summary>
    int Find(object? key, int near)
    {
        for (var away = 0; near - away >= 0 || near + away < _items.Length; away++)
        {
            if (Has(near - away)) return near - away;
            if (Has(near + away)) return near + away;
        }
        return -1;

        bool Has(int index) => index >= 0 && index < _items.Length && !_rows.ContainsKey(index) && Equals(Key(_items[index]), key);
    }

    RowKind KindOf(int index)
    {
        foreach (var kind in _kinds)
        {
            if (kind.Takes(_items[index])) return kind;
        }
        throw new InvalidOperationException($"The list has no row for a {_items[index]?.GetType().Name ?? "null"}.");
    }

    Control Realize(int index)
    {
        if (RowOf(index) is { } shown) return shown;
        var kind = KindOf(index);
        var row = kind.Spare.TryPop(out var spare) ? spare : kind.Make();
        row.DataContext = _items[index];
        if (row.Parent is null) Children.Add(row);
        Scaled.SetAsBitmap(row, _rest is { IsActive: true });
        _rows[index] = (row, kind);
        Fill((row, kind), index);
        row.IsVisible = true;
        return row;
    }

    void Fill((Control Row, RowKind Kind) entry, int index)
    {
        entry.Row.DataContext = _items[index];
        Faults.Guard(entry.Row.GetType().Name, () => entry.Kind.Fill(entry.Row, _items[index]));
        // A row finds out only later in the layout that something deep inside it has changed, and it is about to be measured.
        foreach (var part in entry.Row.GetSelfAndVisualDescendants().OfType<Layoutable>()) part.InvalidateMeasure();
    }

    void KeepOnly(int firstIndex, int endIndex)
    {
        foreach (var (index, entry) in _rows)
        {
            if ((index < firstIndex || index >= endIndex) && _rows.Remove(index)) PutAway(entry);
        }
    }

    static void PutAway((Control Row, RowKind Kind) entry)
    {
        entry.Row.IsVisible = false;
        entry.Kind.Spare.Push(entry.Row);
    }
}
