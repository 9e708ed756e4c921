using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A benefit's picture with its line or its figure beside it, or as a tag with the figure below it.</summary>
public sealed class BenefitView : DockPanel
{
    BenefitView(Benefit benefit, double side)
    {
        Children.Add(new SpriteView { Sprite = benefit.Sprite, Source = benefit.Picture, Width = side, Height = side });
    }

    public static BenefitView Row(Benefit benefit, double side = 64)
    {
        var row = new BenefitView(benefit, side) { HorizontalSpacing = side / 4 };
        if (benefit.Aside is { } aside) SetDock(row.Add(new TextBlock { Classes = { "number", "centred" }, Text = aside }), Dock.Right);
        row.Add(new RichText
        {
            Classes = { "title" },
            Text = benefit.Line,
            FontSize = Math.Max(22, side / 2),
            MinFontSize = 18,
            TextAlignment = TextAlignment.Left,
            VerticalAlignment = VerticalAlignment.Center,
        });
        return row;
    }

    /// <summary>A row with its figure alone.</summary>
    public static BenefitView Figure(Benefit benefit, double side = 64) => Row(benefit with { Line = benefit.Amount }, side);

    public static BenefitView Small(Benefit benefit, double side = 64)
    {
        var tag = new BenefitView(benefit, side) { MinWidth = side * 1.25, Background = Brushes.Transparent };
        SetDock(tag.Children[0], Dock.Top);
        tag.Add(new RichText { Classes = { "number", "centred" }, Text = benefit.Amount, FontSize = Math.Max(20, side * 0.4) });
        ToolTip.SetTip(tag, benefit.Line);
        return tag;
    }
}
