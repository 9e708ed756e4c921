/*
 * Show replaces all rows and records each plaque under its id, and Select marks the row with a
 * given id. The selection is kept apart from the rows, so it survives a rebuild. ShowHands is Show
 * for the poker hands from a lowest id up to the royal flush.
 */
namespace Vell.Client;

/// <summary>A pay table with the best row on top. Rows are addressed by their own number, such as a hand id.</summary>
public sealed class PayList : StackPanel
{
    readonly Dictionary<int, Plaque> _rows = [];

    /// <summary>
    /// Read while Show builds the rows, so a later change takes effect at the next Show.
    /// </summary>
    public double RowHeight { get; set; } = 52;
    public double AmountSize { get; set; } = 26;

    public int? Selected { get; private set; }

    public static string HandName(int handId) => HandEvaluate.HandNameLocalization(handId, PokerMode.Holdem);

    /// <summary>
    /// The added one makes the range include both ends: with the royal flush itself as the lowest,
    /// it yields one row.
    /// </summary>
    public void ShowHands(int lowest, Func<int, string> pays) =>
        Show(Enumerable.Range(lowest, HandIds.RoyalFlush + 1 - lowest).Select(id => (id, HandName(id), pays(id))));

    /// <param name="rows">From the lowest up.</param>
    public void Show(IEnumerable<(int Id, string Name, string Pays)> rows)
    {
        this.DestroyChildren();
        _rows.Clear();
        foreach (var (id, name, pays) in rows.Reverse())
        {
            var amount = new RichText
            {
                Classes = { "number", "centred" }, FontSize = AmountSize, Text = pays, [DockPanel.DockProperty] = Dock.Right,
            };
            var label = new RichText
            {
                Classes = { "name" }, Text = name, MinFontSize = 18,
                VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center,
            };
            var line = new DockPanel { HorizontalSpacing = 8, Children = { amount, label } };
            // Ids should be unique, since a repeated one leaves both rows on screen but only the
            // later one can be marked.
            _rows[id] = this.Add(new Plaque { Classes = { "rung" }, Height = RowHeight, Padding = new(16, 0), Child = line });
        }
        Select(Selected);
    }

    /// <summary>
    /// Null marks nothing. An id without a row also marks nothing, but is remembered and marked
    /// once Show brings such a row.
    /// </summary>
    public void Select(int? id)
    {
        Selected = id;
        foreach (var (each, row) in _rows) row.Classes.Set("here", each == id);
    }
}
