/*
 * Delivers two kinds of packets through one method. A ladder purchase advances the count in the
 * account's MultiBuyer, and that count selects both the chip ratio and the extras. A season packet
 * pays the till's final value and leaves the count alone. The state and the purchase result only
 * peek at the same record.
 */
namespace Vell.Server;

/// <summary>The ladder of five packets, each better than the last, and the season's two packets with twice the chips.</summary>
sealed class SpecialOffers(World world) : Feature
{
    public override IEnumerable<Offer> Offers => [new("multi", ProductType.Multi), new("season", ProductType.Easter)];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Ratios.SOMulti = [1.2, 1.5, 2, 2.5, 4];
        // The extras are listed by ladder packet, the index with which Deliver fetches them.
        foreach (var product in Catalogues.Priced(ProductType.Multi, "multi", 3, 5, 10, 25, 50))
            catalogues.Sell(product, [.. Enumerable.Range(0, OfferRules.MultiPackets).Select(ExtrasAt)]);
        catalogues.Products.AddRange(Catalogues.Priced(ProductType.Easter, "season", 5, 20));
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        var buyer = account.Peek<MultiBuyer>();
        state.PurchaseMultiSpecial = buyer?.Purchases ?? 0;
        state.LastPurchaseMultiSpecial = buyer?.LastProduct;
    }

    public override void Deliver(Purchase purchase)
    {
        var (account, product) = purchase;
        var total = world.Get<Till>().ValuesOf(account, product).FinalValue;
        if (product.Type == ProductType.Easter) purchase.Reward = new() { Chips = total };
        if (product.Type != ProductType.Multi) return;

        var buyer = account.State<MultiBuyer>();
        // Uses the count from before the increase, so the first purchase is packet 0, and the
        // ladder starts over after its last packet.
        var packet = buyer.Purchases++ % OfferRules.MultiPackets;
        buyer.LastProduct = product.Id;
        purchase.Reward = new() { Chips = OfferRules.MultiChips(world.Settings.Config.Ratios, total, packet) };
        purchase.Extras = world.Catalogues.RewardOf(product.Id, packet);
    }

    public override void Purchased(Purchase purchase) => purchase.Result.LastMultiPurchase = purchase.Buyer.Peek<MultiBuyer>()?.LastProduct;

    /// <summary>
    /// Packet 0 brings just 5 gold; packet 3 brings 20 gold, 75 turns, three hours of boost and a
    /// pack of size 2.
    /// </summary>
    static Reward ExtrasAt(int packet) => new()
    {
        Gold = 5 * (packet + 1),
        ChipBoxTurns = packet >= 2 ? 25 * packet : 0,
        Boosters = packet % 2 == 1 ? [new() { Type = BoostType.Xp, Second = packet * 3600 }] : [],
        AlbumPacks = packet > 0 ? [CardPacks.OfSize(packet - 1, AlbumPackWinType.Purchase)] : [],
    };
}
