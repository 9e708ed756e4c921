using Avalonia.Controls.Shapes;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The red flag that hangs from the top of a card and tells what comes on top.</summary>
public sealed class BonusFlag : Panel
{
    public BonusFlag()
    {
        Width = 96;
        Height = 76;
        Children.Add(new Polygon { Points = [new(0, 0), new(96, 0), new(96, 76), new(48, 60), new(0, 76)], Fill = Palette.Brush("Danger") });
        Children.Add(Label);
    }

    public RichText Label { get; } = new()
    {
        Classes = { "title" },
        FontSize = 28,
        MinFontSize = 18,
        FontWeight = FontWeight.Bold,
        Margin = new(4, 8),
        TextAlignment = TextAlignment.Center,
        VerticalAlignment = VerticalAlignment.Top,
    };
}
