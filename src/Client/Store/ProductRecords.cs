namespace Vell.Client;

/// <summary>The store's products as they are for the signed-in player.</summary>
public static class ProductRecords
{
    extension(Product product)
    {
        public long GetValue() => product.GetValue(Values.SettingsOrDefaults.Product);

        /// <param name="isVl">The player's VIP level and league add their shares.</param>
        public ProductValues GetValues(bool isVl, double multiplier = 0) =>
            product.GetValues(Values.SettingsOrDefaults.Product, isVl ? Values.MyInfo.Benefit() : null, multiplier);
    }

    extension(Use)
    {
        /// <param name="isSegment">Only the rules meant for players who spend as much as this one.</param>
        public static SideProductModel GetSideProducts(string? productId, int purchaseCount = -1, string? offerId = null, bool isSegment = false) =>
            Use.GetSideProducts(Values.SideProducts, productId, AlbumRecords.IsAlbumActive, purchaseCount, offerId, isSegment ? Values.MyInfo.Spending : null);

        /// <summary>The event points that come with a product for a player who spends as much as this one.</summary>
        public static long GetEventPoints(string productId) =>
            Use.EventPointsOf(Use.FindSideProducts(Values.SideProducts, productId, spending: Values.MyInfo.Spending));

        public static Product? FindProduct(string? id) => Values.Products?.Find(product => product?.Id == id);

        public static List<Product> SegmentProduct(ProductType type) =>
            Use.SegmentProduct(Values.Products ?? [], type, Values.MyInfo.Spending, Values.BonusState.LastPurchaseMultiSpecial);
    }
}
