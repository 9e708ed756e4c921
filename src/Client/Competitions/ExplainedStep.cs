using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A picture with a few words beside it, in a box that explains something.</summary>
public sealed class ExplainedStep : DockPanel
{
    readonly Picture _picture = new() { Width = 76, Height = 76, Margin = new(0, 0, 20, 0) };
    readonly LocalizedText _words = new() { Classes = { "body" }, FontSize = 22, VerticalAlignment = VerticalAlignment.Center };

    public ExplainedStep() => Children.AddRange([_picture, _words]);

    public string? Of { get => _picture.Of; set => _picture.Of = value; }
    public string? TranslationName { get => _words.TranslationName; set => _words.TranslationName = value; }
}
