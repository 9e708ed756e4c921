/*
 * Builds an index of the samples from their names and swaps between it and one opened sample. List
 * refills the index when the search text changes, and Area draws one group with a button per name.
 * Show opens a name and hides the index, or brings the index back on null.
 */
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Lists the samples by area and shows the one that is chosen.</summary>
public sealed partial class GalleryScreen : UserControl
{
    public GalleryScreen() : this(null) { }

    public GalleryScreen(string? name)
    {
        InitializeComponent();
        Search.Text = name;
        // Hooked up after the text is set, so the explicit call below does the first fill.
        Search.TextChanged += (_, _) => List();
        List();
        // A name that matches exactly one sample opens it once the screen has loaded; otherwise
        // the filtered index stays.
        if (name is not null && Samples.Matching(name).ToArray() is [var only]) Loaded += (_, _) => Show(only);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        TopLevel.GetTopLevel(this)!.KeyDown += (_, press) =>
        {
            if (press.Key == Key.F1) Show(null);
        };
    }

    void Show(string? name)
    {
        Shown.Child?.Destroy();
        // Clearing the search also lifts the filter, so F1 leads back to the full index.
        if (name is null) Search.Clear();
        else Shown.Child = Samples.Open(name);
        Index.IsVisible = name is null;
    }

    void List()
    {
        var found = Samples.Names.Where(name => name.Contains(Search.Text ?? "", StringComparison.OrdinalIgnoreCase));
        Areas.Children.Clear();
        Areas.Children.AddRange(found.GroupBy(name => name.Split('-')[0]).Select(Area));
    }

    Control Area(IGrouping<string, string> area)
    {
        var keys = new WrapPanel { ItemSpacing = 12, LineSpacing = 12 };
        foreach (var name in area)
        {
            // "media-text" stands under "media" as "text"; a name without a dash, such as "lobby",
            // is both title and label.
            var key = new Button { Classes = { "small" }, Content = name.Split('-', 2)[^1] };
            key.Click += (_, _) => Show(name);
            keys.Children.Add(key);
        }
        var title = new TextBlock { Classes = { "number" }, Text = area.Key, Width = 200, VerticalAlignment = VerticalAlignment.Center };
        return new Surface { Classes = { "well" }, Padding = new Thickness(24, 16), Child = new DockPanel { Children = { title, keys } } };
    }
}
