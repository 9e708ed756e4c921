using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The caption of a tab, with the count of what waits behind it.</summary>
public sealed class BadgedLabel : DockPanel
{
    readonly LocalizedText _caption = new() { VerticalAlignment = VerticalAlignment.Center, MinFontSize = 18 };
    readonly CircleNotification _badge = new() { VerticalAlignment = VerticalAlignment.Center, Margin = new(8, 0, 0, 0), [DockProperty] = Dock.Right };

    public BadgedLabel() => Children.AddRange([_badge, _caption]);

    /// <summary>The key of a text.</summary>
    public string? Caption { get => _caption.TranslationName; set => _caption.TranslationName = value; }

    public CircleType Badge { get => _badge.Type; set => _badge.Type = value; }
}
