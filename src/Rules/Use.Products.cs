/*
 * Works out what is granted along with a purchase and which products and pictures a player is
 * shown. For the extras, FindSideProducts filters the rules, GetSideProducts drops album packs
 * while no album is active, and MergeSideProducts folds the rest into one record. That merge
 * passes over event points, so a caller who needs them gives the found rules to EventPointsOf.
 * Nothing here keeps state: the lists come in as arguments.
 */
namespace Vell.Rules;

public static partial class Use
{
    /// <summary>What comes with a product. A purchase count of -1, no offer id and no spending each match every rule.</summary>
    public static IEnumerable<SideProduct> FindSideProducts(
        IEnumerable<SideProduct> rules, string? productId, int purchaseCount = -1, string? offerId = null, double? spending = null) =>
        rules.Where(rule =>
            rule.ProductId == productId
            && (string.IsNullOrEmpty(offerId) || rule.OfferId == offerId)
            && (purchaseCount == -1 || rule.PurchaseCount == purchaseCount)
            && (spending is null || rule.IsSuitableSegment((int)spending)));

    /// <summary>What comes with a product in one record, but for its event points, for which there is <see cref="EventPointsOf"/>.</summary>
    public static SideProductModel GetSideProducts(
        IEnumerable<SideProduct> rules, string? productId, bool isAlbumActive, int purchaseCount = -1, string? offerId = null, double? spending = null) =>
        MergeSideProducts(FindSideProducts(rules, productId, purchaseCount, offerId, spending)
            .Where(extra => isAlbumActive || extra.Type != SideProductType.AlbumPack));

    /// <summary>
    /// The last event rule counts, as a later rule also wins in the merge; without one the result
    /// is 0.
    /// </summary>
    public static long EventPointsOf(IEnumerable<SideProduct> extras) =>
        extras.LastOrDefault(extra => extra.Type == SideProductType.Event) is { } points ? Cast<long>(points.Model) : 0;

    /// <summary>The cheapest products of a type that are not too small for a player who spends this much, or else the dearest.</summary>
    public static List<Product> SegmentProduct(IEnumerable<Product> products, ProductType type, double spending, string? lastMultiPurchase)
    {
        // Filtering comes first, so a disabled product is not offered again even if it was the
        // player's last purchase.
        var onSale = products.Where(product => product.Enable).ToList();
        // A repeated multi purchase skips the price rule below.
        if (type == ProductType.Multi && !string.IsNullOrEmpty(lastMultiPurchase) && onSale.Find(product => product.Id == lastMultiPurchase) is { } last)
            return [last];

        var (multiplier, count) = type switch
        {
            ProductType.Slot => (3, 3),
            ProductType.TrioWheel => (4, 3),
            _ => (5, 1),
        };
        var candidates = onSale.Where(product => product.Type == type).OrderBy(product => product.Price).ToList();
        // A price fits when its multiple exceeds the spending. For slots at a spending of 30, a
        // price of 10 fails, since 30 < 30 is false, while 20 and 50 fit.
        var fitting = candidates.FindAll(product => spending < product.Price * multiplier);
        // Both lists run from cheap to dear. In that example two fit but three are wanted, so the
        // three dearest candidates are taken: 10, 20 and 50. With fewer candidates than the count,
        // all of them come back, possibly none.
        return [.. fitting.Count >= count ? fitting.Take(count) : candidates.TakeLast(count)];
    }

    /// <summary>The number of a chip or gold product's picture.</summary>
    public static string StoreProductImg(ProductType type, string? productId) => type switch
    {
        ProductType.Gold => productId switch
        {
            "gold_5" => "1",
            "gold_10" => "2",
            "gold_20" => "3",
            "gold_40" => "4",
            "gold_80" => "5",
            "gold_150" => "6",
            _ => "0",
        },
        ProductType.Chip => productId?.Replace("chip_d50_", "chip_") switch
        {
            "chip_3" or "chip_5" or "chip_10" or "chip_15" => "1",
            "chip_25" => "2",
            "chip_75" => "5",
            "chip_100" => "6",
            "chip_150" => "7",
            "chip_200" => "8",
            "chip_250" => "9",
            _ => "3",
        },
        _ => "0",
    };

    /// <summary>
    /// Single values are overwritten, so the last rule of a type wins and the order of the rules
    /// matters; boosts add up.
    /// </summary>
    static SideProductModel MergeSideProducts(IEnumerable<SideProduct> extras)
    {
        var merged = new SideProductModel();
        foreach (var extra in extras)
        {
            switch (extra.Type)
            {
                case SideProductType.AlbumPack: merged.AlbumPack = Cast<AlbumPackItem>(extra.Model); break;
                case SideProductType.Gold: merged.Gold = Cast<int>(extra.Model); break;
                case SideProductType.Multiplier: merged.Multiplier = Cast<double>(extra.Model); break;
                case SideProductType.VipPoint: merged.VipPoint = Cast<int>(extra.Model); break;
                case SideProductType.FreeSpin: merged.FreeSpin = Cast<int>(extra.Model); break;
                case SideProductType.ChipBox: merged.ChipBox = Cast<int>(extra.Model); break;
                case SideProductType.Chip: merged.Chip = Cast<long>(extra.Model); break;
                // A boost whose model reads as null matches no case and is skipped.
                case SideProductType.Boost when Cast<Booster>(extra.Model) is { } booster: merged.Boost.Add(booster); break;
            }
        }
        return merged;
    }
}
