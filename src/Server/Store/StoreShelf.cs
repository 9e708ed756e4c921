/*
 * Puts the standing products into the catalogues and works out the extras of a pack of chips from
 * its price. Till calls Fill while the game is configured, and WeekendSale uses ExtrasOf for its
 * own packs.
 */
namespace Vell.Server;

/// <summary>The packs of chips and gold that are always on sale.</summary>
static class StoreShelf
{
    const int TurnsPerDollar = 10, EventPointsPerDollar = 20, BingoCardGold = 30;

    public static void Fill(Catalogues catalogues)
    {
        List<Product> chips = [.. Catalogues.Priced(ProductType.Chip, "chip", 3, 5, 10, 25, 50, 75, 100, 150, 200, 250)];
        List<Product> gold = [.. Catalogues.Priced(ProductType.Gold, "gold", 3, 5, 10, 20, 40, 80, 150)];
        catalogues.Products.AddRange([.. chips, .. gold, .. Catalogues.Priced(ProductType.GiftChip, "giftchip", 3, 5, 10, 25)]);
        catalogues.Products.AddRange([.. Catalogues.Priced(ProductType.Bingo, "bingo", 3), .. Catalogues.Priced(ProductType.Emoji, "emoji", 3)]);
        // Side products are entered under a product's id, and Till looks up a purchase's extras by
        // that id. So "bingo_3" has to match the id that the line above gives the bingo product.
        catalogues.SideProducts.AddRange(new Reward { Gold = BingoCardGold }.ToSideProducts("bingo_3"));
        catalogues.SideProducts.AddRange(chips.SelectMany(product => ExtrasOf(product).ToSideProducts(product.Id)));

        foreach (var product in chips.Concat(gold))
        {
            if (product.Id is "chip_10" or "gold_10") product.Ribbon = [Ribbon("addressable_Ribbon_Popular")];
            if (product.Id is "chip_75" or "chip_250" or "gold_150") product.Ribbon = [Ribbon("addressable_Ribbon_Best")];
        }
    }

    public static Reward ExtrasOf(Product chips)
    {
        // Extras go by whole dollars: a price of 9.99 counts as 10 and brings 100 turns, 200 event
        // points and a card pack of size 0. Below 5 dollars there is no card pack.
        var dollars = (int)Math.Round(chips.Price);
        return new()
        {
            ChipBoxTurns = dollars * TurnsPerDollar,
            EventPoints = dollars * EventPointsPerDollar,
            AlbumPacks = dollars < 5 ? [] : [CardPacks.OfSize(dollars switch { < 25 => 0, < 75 => 1, < 150 => 2, _ => 3 }, AlbumPackWinType.Purchase)],
        };
    }

    static StoreRibbon Ribbon(string sprite) => new() { Name = sprite, Size = [68, 68], Position = [-94, 200] };
}
