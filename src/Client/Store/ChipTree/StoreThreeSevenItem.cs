namespace Vell.Client;

/// <summary>The seven-day offer's tile. That offer lies behind the store, so a press only closes the store.</summary>
public sealed class StoreThreeSevenItem : Button
{
    public StoreThreeSevenItem()
    {
        Classes.Add("bare");
        Content = new Panel
        {
            Width = ProductTile.Size.Width,
            Height = ProductTile.Size.Height,
            Background = Brushes.Transparent,
            Children = { new SaleGround { HasRays = true, Light = new(0.5, 0.5) }, new Picture { Of = "🌳", Width = 200, Height = 200 } },
        };
        Click += (_, _) => OpenChipTree();
    }

    protected override Type StyleKeyOverride => typeof(Button);

    static void OpenChipTree()
    {
        if (!Viewers.IsNull(ViewerType.ChipStore)) Viewers.ChipStore.Close();
    }
}
