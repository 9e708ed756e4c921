/*
 * Builds one button per packet metal and reports clicks, but does not keep the choice itself. A
 * click only raises Chosen with the packet's index; the owner decides and calls Select to move the
 * mark. Describe fills the line under each title and can be called again whenever the texts
 * change.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The four packets of a game side by side, of which one is chosen.</summary>
public sealed class PacketPicker : UniformGrid
{
    /// <summary>
    /// In the order of Metal.Packets, so a position here is the index that Chosen, Describe and
    /// Select use.
    /// </summary>
    readonly List<(Surface Frame, RichText Line, Control Check)> _packets = [];

    public PacketPicker()
    {
        // With the column count left unset, the grid makes as many columns as it has children.
        Rows = 1;
        ColumnSpacing = 16;
        foreach (var (index, metal) in Metal.Packets.Index())
        {
            var line = new RichText { Classes = { "number", "centred" }, FontSize = 24, MinFontSize = 18 };
            // Visible from the start, so the owner must call Select once before the picker is
            // shown.
            var check = new Picture
            {
                Of = "✅", Width = 40, Height = 40, Margin = new(10), HorizontalAlignment = HorizontalAlignment.Right,
                VerticalAlignment = VerticalAlignment.Top,
            };
            var title = new LocalizedText { Classes = { "title", "centred" }, FontSize = 30, TranslationName = metal.NameKey };
            var words = new StackPanel
            {
                Margin = new(8, 12),
                Children = { new Picture { Of = metal.Picture, Width = 84, Height = 84 }, title, line },
            };
            var frame = new Surface { Classes = { "card" }, Padding = new(0), Child = new Panel { Children = { words, check } } };
            var key = new Button
            {
                Name = $"Packet{index}", Classes = { "bare" }, Content = frame,
                HorizontalAlignment = HorizontalAlignment.Stretch,
                HorizontalContentAlignment = HorizontalAlignment.Stretch,
            };
            key.Click += (_, _) => Chosen?.Invoke(index);
            _packets.Add((frame, line, check));
            Children.Add(key);
        }
    }

    public event Action<int>? Chosen;

    public void Describe(Func<int, string> line)
    {
        foreach (var (index, packet) in _packets.Index()) packet.Line.Text = line(index);
    }

    /// <summary>
    /// An index outside the packets, such as -1, clears all marks.
    /// </summary>
    public void Select(int selected)
    {
        foreach (var (index, (frame, _, check)) in _packets.Index())
        {
            frame.Classes.Set("best", index == selected);
            check.IsVisible = index == selected;
        }
    }
}
