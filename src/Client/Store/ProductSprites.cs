/*
 * Picks the sprite string for a product from its type: a store picture's name or an emoji, with
 * the gift box for types not listed.
 */
namespace Vell.Client;

/// <summary>The picture that stands for a product wherever it is named in small.</summary>
public static class ProductSprites
{
    /// <summary>
    /// Only chips and gold look at the id, so a null id matters to no other type.
    /// </summary>
    public static string Of(ProductType type, string? productId) => type switch
    {
        ProductType.Chip or ProductType.Gold => $"Product_{type}_{Use.StoreProductImg(type, productId)}",
        ProductType.Multi => "Store_Panel_Multix",
        ProductType.Slot => "Store_Item_MiniSlot",
        ProductType.Lottery => "Store_Item_Lottery",
        ProductType.TrioWheel or ProductType.LuckySpin => "Store_Item_TrioWheel",
        ProductType.Noel => "🎄",
        ProductType.Easter => "🐰",
        ProductType.RushPass => "🎫",
        ProductType.Bingo => "🎱",
        ProductType.Event => "🎪",
        ProductType.Emoji => "😎",
        ProductType.Subscription => "👑",
        ProductType.GiftChip => "💝",
        _ => "🎁",
    };
}
