/*
 * Puts a square picture and a one-line label on a plaque that fills the button; owners write the
 * name through Label and mark the tab through SetSelected.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A tab in a column of tabs: a picture and a name.</summary>
public class ColumnTab : Button
{
    readonly Plaque _face;

    public ColumnTab(Control picture, double side)
    {
        Classes.AddRange(["bare", "wide"]);
        picture.Width = picture.Height = side;
        Content = _face = new Plaque { Classes = { "tab" }, Child = new DockPanel { HorizontalSpacing = 12, Children = { picture, Label } } };
    }

    public RichText Label { get; } =
        new() { Classes = { "title" }, FontSize = 26, MinFontSize = 18, MaxLines = 1, VerticalAlignment = VerticalAlignment.Center };

    /// <summary>
    /// Styles written for Button match by this key, and would not apply under the subclass's own
    /// type.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public void SetSelected(bool isSelected) => _face.Classes.Set("chosen", isSelected);
}
