/*
 * Shows the player's own share first, then a tile for each VIP level from 1 to the top one, all
 * computed by TableNames.HostShare. The contents are built once in the constructor, so a later
 * change of level needs a new popup.
 */
namespace Vell.Client;

/// <summary>Tells what the owner of a table gets back of its rake.</summary>
public sealed partial class RebateInfo : PopupView
{
    public RebateInfo()
    {
        InitializeComponent();
        OwnShare.Text = TableNames.HostShare(Values.MyInfo.VipInfo.VipLevel);
        for (var level = 1; level <= HouseRules.TopVipLevel; level++) VipRatios.Add(Tile(level));
        Ok.Click += (_, _) => Close();
    }

    static Border Tile(int level)
    {
        var (own, gem) = (Values.MyInfo.VipInfo.VipLevel, new SpriteView { Width = 64, Height = 64 });
        // The gems count from zero, so level 1 takes gem 0.
        Use.ToVipCardGem(gem, level - 1);
        var share = TableNames.HostShare(level);
        var tile = new StackPanel
        {
            Children =
            {
                gem,
                new TextBlock { Classes = { "caption", "centred" }, Text = $"VIP {level}" },
                new TextBlock { Classes = { "number", "centred" }, Text = share },
            },
        };
        // Only the tile of the player's present level gets the class "own"; at level 0 none does.
        return new() { Classes = { "stripe", level == own ? "own" : "other" }, Padding = new(0, 12), Child = tile };
    }
}
