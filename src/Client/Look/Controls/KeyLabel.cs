using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The face of a key in a menu: an icon and a few words.</summary>
public sealed class KeyLabel : StackPanel
{
    readonly Icon _icon = new() { Width = 30, Height = 30 };
    readonly LocalizedText _text = new() { VerticalAlignment = VerticalAlignment.Center };

    public KeyLabel()
    {
        (Orientation, Spacing) = (Orientation.Horizontal, 12);
        Children.AddRange([_icon, _text]);
    }

    public string Icon { set => _icon.Of = value; }
    public string TextKey { set => _text.TranslationName = value; }
}
