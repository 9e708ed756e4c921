using Avalonia.Metadata;

namespace Vell.Client;

/// <summary>The lit card at the side of a page: a group of three pictures and a title, and its child at the foot.</summary>
public sealed class Poster : Surface
{
    readonly Picture _main = new() { Width = 230, Height = 230 };
    readonly Picture _left = new() { Width = 112, Height = 112, Position = new(-120, -80) };
    readonly Picture _right = new() { Width = 112, Height = 112, Position = new(120, -80) };
    readonly LocalizedText _title = new() { Classes = { "title", "centred" }, FontSize = 44, MinFontSize = 28, Margin = new(0, 0, 0, 8) };
    readonly Decorator _foot = new();

    public Poster()
    {
        Classes.Add("card");
        var group = new Panel { Children = { new Rays { Width = 400, Height = 400, Margin = new(-100), Opacity = 0.7 }, _main, _left, _right } };
        DockPanel.SetDock(_foot, Dock.Bottom);
        DockPanel.SetDock(_title, Dock.Bottom);
        Child = new DockPanel { Children = { _foot, _title, group } };
    }

    [Content]
    public Control? Foot { get => _foot.Child; set => _foot.Child = value; }

    public string? Main { get => _main.Of; set => _main.Of = value; }
    public string? Left { get => _left.Of; set => _left.Of = value; }
    public string? Right { get => _right.Of; set => _right.Of = value; }

    /// <summary>The key of a text.</summary>
    public string? Title { get => _title.TranslationName; set => _title.TranslationName = value; }

    protected override Type StyleKeyOverride => typeof(Surface);
}
