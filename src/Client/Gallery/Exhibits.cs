using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

static class Exhibits
{
    /// <summary>Exhibits side by side, each in a well with its name below.</summary>
    public static Pane Sheet(int columns, double height, params (string Name, Control Thing)[] exhibits)
    {
        var grid = new UniformGrid { Columns = columns, RowSpacing = 16, ColumnSpacing = 16 };
        foreach (var (name, thing) in exhibits)
        {
            var label = new RichText
            {
                Classes = { "caption" }, Text = name, HorizontalAlignment = HorizontalAlignment.Center, [DockPanel.DockProperty] = Dock.Bottom,
            };
            var place = new Panel { Height = height, Children = { thing } };
            grid.Children.Add(new Surface { Classes = { "well" }, Padding = new(24), Child = new DockPanel { Children = { label, place } } });
        }
        return new() { Margin = new(40), Padding = new(24), Child = grid };
    }

    /// <summary>A new screen that is put into its state once it stands in the window.</summary>
    public static T Shown<T>(Action<T> show) where T : Control, new()
    {
        var screen = new T();
        screen.After(0.1, () => show(screen));
        return screen;
    }
}
