/*
 * Turns a Benefit into a control in one of three layouts. Row and Figure hand a card pack to a
 * SideAlbumPack and build a BenefitView for anything else. Small builds a BenefitView for packs
 * too, so only there do stars lie over the picture.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A benefit's picture with its line or its figure beside it, or as a tag with the figure below it. A pack of cards shows its stars.</summary>
public sealed class BenefitView : DockPanel
{
    BenefitView(Benefit benefit, double side)
    {
        var picture = this.Add(new Panel { Width = side, Height = side });
        picture.Add(new SpriteView { Sprite = benefit.Sprite, Source = benefit.Picture });
        if (benefit.Pack is { } pack) picture.Add(StarsOf(pack, side));
    }

    public static Control Row(Benefit benefit, double side = 64)
    {
        if (benefit.Pack is { } pack) return Packed(new() { Height = side * 1.2, HorizontalAlignment = HorizontalAlignment.Left }, pack);
        var row = new BenefitView(benefit, side) { HorizontalSpacing = side / 4 };
        // Added before the line, because a DockPanel gives its last child the room that is left.
        if (benefit.Aside is { } aside) SetDock(row.Add(new TextBlock { Classes = { "number", "centred" }, Text = aside }), Dock.Right);
        // The font starts from half the side, but not below 22: 64 gives 32, while 40 gives 22
        // instead of 20.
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
    public static Control Figure(Benefit benefit, double side = 64) => benefit.Pack is { } pack
        ? Packed(new() { Height = side, IsShort = true, HorizontalAlignment = HorizontalAlignment.Left }, pack)
        : Row(benefit with { Line = benefit.Amount }, side);

    public static BenefitView Small(Benefit benefit, double side = 64)
    {
        // The transparent background takes the pointer, so the tip also opens over the gaps.
        var tag = new BenefitView(benefit, side) { MinWidth = side * 1.25, Background = Brushes.Transparent };
        // Child 0 is the picture, which the constructor adds first.
        SetDock(tag.Children[0], Dock.Top);
        tag.Add(new RichText { Classes = { "number", "centred" }, Text = benefit.Amount, FontSize = Math.Max(20, side * 0.4) });
        ToolTip.SetTip(tag, benefit.Line);
        return tag;
    }

    static SideAlbumPack Packed(SideAlbumPack view, AlbumPackItem pack)
    {
        view.Set(pack);
        return view;
    }

    /// <summary>
    /// The negative margins let the stars reach past the picture, at a side of 64 by 16 to the left
    /// and right.
    /// </summary>
    static RichText StarsOf(AlbumPackItem pack, double side) => new()
    {
        Classes = { "centred" },
        Text = AlbumPacks.StarsOf(PackModel.Of(pack)),
        FontSize = side * 0.24,
        VerticalAlignment = VerticalAlignment.Bottom,
        Margin = new(-side / 4, 0, -side / 4, 0),
    };
}
