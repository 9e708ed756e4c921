/*
 * Draws a tile of the same size as a product's, and destroys the store when pressed. It opens
 * nothing itself: ChipStore adds it only while ThreeSevenMain is among the opened popups, so that
 * screen is there when the store goes. The content has fixed sizes, because the button sets none
 * of its own.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The seven-day offer's tile, in a store that was opened over that offer: a press closes the store, and so leads back.</summary>
public sealed class StoreThreeSevenItem : Button
{
    public StoreThreeSevenItem()
    {
        Name = "ChipTree";
        Classes.Add("bare");
        Content = new Panel
        {
            Width = ProductTile.Size.Width,
            Height = ProductTile.Size.Height,
            Background = Brushes.Transparent,
            Children =
            {
                new SaleGround { HasRays = true, Light = new(0.5, 0.5) },
                new Picture { Of = "🌳", Width = 200, Height = 200 },
                new LocalizedText
                {
                    Classes = { "title", "centred" },
                    TranslationName = "OfferGames/Days/Title",
                    Margin = new(16, 24),
                    VerticalAlignment = VerticalAlignment.Bottom,
                },
            },
        };
        Click += (_, _) => OpenChipTree();
    }

    /// <summary>
    /// Gives the tile the styles of Button, the "bare" class included.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    static void OpenChipTree()
    {
        if (!Viewers.IsNull(ViewerType.ChipStore)) Viewers.ChipStore.Destroy();
    }
}
