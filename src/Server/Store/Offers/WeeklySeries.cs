/*
 * Sells packs whose chips are paid out in daily parts. Deliver enters a DailySeries in the
 * player's SeriesBook under the product id, and Collect later pays one day of it. Running leaves
 * out the packs that are over and Find goes through it, so a product is refused only while its
 * pack still runs; a later purchase replaces the old entry.
 */
namespace Vell.Server;

/// <summary>Packs that pay a seventh of their chips each day. A day that is not collected is lost.</summary>
sealed class WeeklySeries(string id, OfferPacket[] packets) : PacketOffer(id, Sale.Endless, packets)
{
    public override bool IsCollectable(OfferVisit visit) => Running(visit.World, visit.Account).Values.Any(pack => pack.IsDue(visit.World.Today));

    public override long? Unfinished(World world, Account account) => Running(world, account).Values.FirstOrDefault()?.RunStart;

    public override bool Refuses(OfferVisit visit, OfferPacket packet) => Find(visit.World, visit.Account, packet.Product.Id) is not null;

    public override Reward Deliver(OfferVisit visit, OfferPacket packet)
    {
        // The chips are worked out once, for the buyer as he is now, and every later part is a
        // share of this number. Only the extras are returned, so the chips are not paid at once as
        // well.
        var pack = new DailySeries { RunStart = visit.Run.Start, FirstDay = visit.World.Today, Chips = ChipsOf(visit, packet) };
        visit.Account.State<SeriesBook>().Packs[packet.Product.Id] = pack;
        return packet.Extras;
    }

    public override DynamicOfferResponse Describe(OfferVisit visit)
    {
        var content = base.Describe(visit);
        content.OfferType = OfferType.Series;
        content.DayCount = DailySeries.Days;
        return content;
    }

    /// <summary>None when today's part of this pack is not to be had.</summary>
    public SeriesCollectResult? Collect(World world, Account account, string productId)
    {
        // This also covers a pack that is unknown or over, as null is not true. After it, the
        // entry is sure to be in the book.
        if (Find(world, account, productId)?.IsDue(world.Today) != true) return null;

        var pack = account.State<SeriesBook>().Packs[productId];
        // Days count from the purchase: a pack bought on day 100 and collected on day 102 notes 2.
        // The reply below is made from the pack after this entry.
        pack.Collected.Add(world.Today - pack.FirstDay);
        // Whole chips only, the remainder is dropped: a seventh of 1000 pays 142.
        world.Cashier.Pay(account, pack.Chips / DailySeries.Days);

        var days = new SeriesOffer
        {
            ProductId = productId,
            ChipAmount = pack.Chips,
            Days = pack.States(world.Today),
            CollectableTime = world.SecondsToEndOfDay,
        };
        return new() { OfferId = Id, IsLast = pack.IsOver(world.Today), SeriesOffers = [days] };
    }

    protected override DynamicProduct Describe(OfferVisit visit, OfferPacket packet)
    {
        var (product, world) = (base.Describe(visit, packet), visit.World);
        if (Find(world, visit.Account, product.Id) is not { } pack) return product;

        // Zero seconds means that today's part can be had now; otherwise the player waits for the
        // day to end.
        product.SeriesOffer = new()
        {
            Days = pack.States(world.Today),
            CollectableTime = pack.IsDue(world.Today) ? 0 : world.SecondsToEndOfDay,
            Payout = pack.Chips,
        };
        return product;
    }

    /// <summary>By product.</summary>
    static Dictionary<string, DailySeries> Running(World world, Account account) =>
        (account.Peek<SeriesBook>()?.Packs ?? []).Where(pack => !pack.Value.IsOver(world.Today)).ToDictionary();

    static DailySeries? Find(World world, Account account, string productId) => Running(world, account).GetValueOrDefault(productId);
}
