/*
 * Pairs a strip of tabs with pages that are built on demand. Add registers a page and its tab
 * under the same index. A choice by pointer or through Select ends in OpenPanel, which hides the
 * current page and shows the chosen one, building it if need be. Pages stay in the panel once
 * built, so they keep their state.
 */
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
    /// <param name="icon">An emoji, which gives way under the pointer until its tab is chosen.</param>
    public void Add(string name, string caption, Func<Control> make, CircleType badge = CircleType.Any, string? icon = null)
    {
        // Added before its tab, so that a selection raised while the tab is being added already
        // finds its page.
        _pages.Add(new(() => _place.Add(make())));
        var label = new BadgedLabel { Caption = caption, Badge = badge };
        var tab = new TabStripItem { Name = name, Padding = new(8, 0), Content = label };
        if (icon is not null) label.Children.Insert(0, IconFor(tab, icon));
        _strip.Items.Add(tab);
    }

    public void Select(int index)
    {
        _strip.SelectedIndex = index;
        // Setting an index that is already selected raises no SelectionChanged, so the page is
        // opened here too; a repeated call returns early.
        OpenPanel();
    }

    static Picture IconFor(TabStripItem tab, string emoji)
    {
        var icon = new Picture { Of = emoji, Width = 36, Height = 36, Margin = new(0, 0, 8, 0) };
        tab.PropertyChanged += (_, change) =>
        {
            if (change.Property != IsPointerOverProperty && change.Property != ListBoxItem.IsSelectedProperty) return;
            icon.KillTweens();
            icon.ScaleTo(tab is { IsPointerOver: true, IsSelected: false } ? 0.8 : 1, 0.3);
        };
        return icon;
    }

    void OpenPanel()
    {
        var page = _pages.ElementAtOrDefault(_strip.SelectedIndex);
        // IsValueCreated is tested first, because reading Value would build the page. With no tab
        // selected the index is -1 and the page null.
        if (page is null || page.IsValueCreated && page.Value == Current) return;
        Current?.IsVisible = false;
        Current = page.Value;
        Current.IsVisible = true;
    }
}
