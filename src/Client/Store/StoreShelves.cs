namespace Vell.Client;

/// <summary>What each tab of the store has for this player.</summary>
static class StoreShelves
{
    const int ChipPacks = 6;

    public static List<OfferScheduleResult> OffersOn(StoreType tab)
    {
        var area = tab switch
        {
            StoreType.Chip => OfferShowArea.ChipStore,
            StoreType.Gold => OfferShowArea.GoldStore,
            _ => OfferShowArea.OfferStore,
        };
        return [.. Values.BonusState.Offers.Where(offer => offer.IsShownIn(area) && offer.HasTile).OrderBy(offer => offer.OrderIndex)];
    }

    /// <summary>The dearest first. Of the chips, six in a row from the cheapest that is not too small for what the player has spent.</summary>
    public static List<Product> ProductsOn(StoreType tab)
    {
        var type = tab == StoreType.Gold ? ProductType.Gold : ProductType.Chip;
        var all = (Values.Products ?? []).Where(product => product.Enable && product.Type == type).OrderBy(product => product.Price).ToList();
        if (type == ProductType.Chip)
        {
            var tooSmall = all.Count(product => Values.MyInfo.Spending >= product.Price * 5);
            all = [.. all.Skip(Math.Min(tooSmall, all.Count - ChipPacks)).Take(ChipPacks)];
        }

        return [.. all.OrderByDescending(product => product.Price)];
    }
}
