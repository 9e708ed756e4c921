/*
 * Shows the emoji of the chosen category as a grid of keys and raises Clicked with the one
 * pressed.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The emoji keyboard of the chat.</summary>
public sealed partial class MiniEmojiesVAV : DockPanel
{
    /// <summary>
    /// The place of a sign is the index of its category in Emoji_Icons, so both must keep the same
    /// order.
    /// </summary>
    static readonly string[] Signs = ["😀", "🐻", "🍔", "⚽", "🚗", "💡", "💝"];

    readonly TabStrip _categories = new() { Classes = { "pictures" }, Margin = new(0, 0, 0, 12), [DockProperty] = Dock.Top };
    readonly RecycledList _grid = new() { Columns = 7 };

    public MiniEmojiesVAV()
    {
        Children.AddRange([_categories, _grid]);
        foreach (var sign in Signs) _categories.Items.Add(new TabStripItem { Content = new Picture { Of = sign }, Focusable = false });
        _grid.Row<string, Button>(NewKey, (key, emoji) => ((RichText)key.Content!).Text = emoji);
        _categories.SelectionChanged += (_, _) => Select(_categories.SelectedIndex);
        // The handler is attached after the tabs are added, so the first grid is filled by hand.
        Select(0);
    }

    public event Action<string>? Clicked;

    /// <summary>
    /// SelectedIndex is -1 when nothing is selected, which falls back to the first category. Each
    /// code point becomes its own key.
    /// </summary>
    void Select(int category) => _grid.Show(Emoji_Icons[Math.Max(0, category)].EnumerateRunes().Select(emoji => emoji.ToString()), keepPlace: false);

    Button NewKey()
    {
        var key = new Button { Classes = { "bare" }, Height = 68, Focusable = false, Content = new RichText { Classes = { "centred" }, FontSize = 40 } };
        // Keys are recycled, so the emoji is read at the press.
        key.Click += (_, _) => Clicked?.Invoke((string)key.DataContext!);
        return key;
    }
}
