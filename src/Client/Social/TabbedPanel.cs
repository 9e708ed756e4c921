using Avalonia.Controls.Primitives;
using Avalonia.Controls.Templates;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Tabs of one width over their pages. A page is made when its tab is first chosen.</summary>
public sealed class TabbedPanel : DockPanel
{
    readonly List<Lazy<Control>> _pages = [];
    readonly Panel _place = new();

    readonly TabStrip _strip = new()
    {
        HorizontalAlignment = HorizontalAlignment.Stretch,
        ItemsPanel = new FuncTemplate<Panel?>(() => new UniformGrid { Rows = 1 }),
        Margin = new(0, 0, 0, 16),
        [DockProperty] = Dock.Top,
    };

    public TabbedPanel()
    {
        Children.AddRange([_strip, _place]);
        _strip.SelectionChanged += (_, _) => OpenPanel();
    }

    public Control? Current { get; private set; }

    /// <param name="caption">The key of a text.</param>
    public void Add(string name, string caption, Func<Control> make, CircleType badge = CircleType.Any)
    {
        _pages.Add(new(() => _place.Add(make())));
        _strip.Items.Add(new TabStripItem { Name = name, Padding = new(8, 0), Content = new BadgedLabel { Caption = caption, Badge = badge } });
    }

    public void Select(int index)
    {
        _strip.SelectedIndex = index;
        OpenPanel();
    }

    void OpenPanel()
    {
        var page = _pages.ElementAtOrDefault(_strip.SelectedIndex);
        if (page is null || page.IsValueCreated && page.Value == Current) return;
        Current?.IsVisible = false;
        Current = page.Value;
        Current.IsVisible = true;
    }
}
