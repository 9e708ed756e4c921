/*
 * Puts the packets of offers on the market and hands out what they hold. Configure adds their
 * products to the catalogue, and a purchase is later traced back by Find from its product to offer
 * and packet, then by the calendar to the run it belongs to. Free packets take a path of their own
 * through CollectFree, with no purchase. The daily parts of the club and of the weekly series are
 * left to those offers.
 */
namespace Vell.Server;

/// <summary>Shows, sells and gives away the packets of all offers that have some.</summary>
sealed class OfferCounter(World world) : Feature
{
    public override IEnumerable<Offer> Offers => HouseOffers.All;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /product/DynamicOffers/*/*", Describe),
        Operation.Refusable("GET /product/CollectFreeOffer/*/*/*", CollectFree, _ => new OfferFreeResult()),
        Operation.Refusable("GET /bonus/SeriesOfferCollect/*/*/*", CollectDay, call => new SeriesCollectResult { OfferId = call[0] }),
        Operation.Noting("GET /product/Purchases/*/*", call => HouseOffers.Club.PayDueDays(world, call.Account)),
    ];

    OfferCalendar Calendar => world.Get<OfferCalendar>();

    /// <summary>
    /// Drawn from the whole calendar, so packet offers of other features are sold here too.
    /// </summary>
    IEnumerable<PacketOffer> WithPackets => Calendar.All.OfType<PacketOffer>();

    public override void Configure(GameSettings settings, Catalogues catalogues) =>
        catalogues.Products.AddRange(WithPackets.SelectMany(offer => offer.Packets).Select(packet => packet.Product));

    /// <summary>A running subscription is reported by the client. One that has ended is not, and may still owe days.</summary>
    public override void Greet(Session session)
    {
        // For an account that was never a member the comparison with null is false, and nothing is
        // paid.
        if (session.Account.Peek<ClubMember>()?.LastDay <= world.Today) HouseOffers.Club.PayDueDays(world, session.Account);
    }

    /// <summary>
    /// The pattern matches only when Find has a result, so a product that belongs to no packet is
    /// not refused here.
    /// </summary>
    public override bool Refuses(Purchase purchase) =>
        Find(purchase) is var (offer, packet) && offer.Refuses(Calendar.Visit(purchase, offer), packet);

    public override void Deliver(Purchase purchase)
    {
        if (Find(purchase) is not var (offer, packet)) return;
        var visit = Calendar.Visit(purchase, offer);
        // Must be asked before Deliver, which can change the answer: a new club member gets a
        // LastDay after today, and the offer then counts as locked. A packet already locked is
        // still delivered, but not recorded in the run.
        var isOfThisRun = !offer.IsLocked(visit, packet);
        purchase.Reward = offer.Deliver(visit, packet);
        if (isOfThisRun) visit.Take(packet.Product.Id);

        purchase.OfferId = offer.Id;
        purchase.ScheduleId = visit.Run.ScheduleId;
        // Asked after Take, so that this purchase counts; a run with no time left never sets it.
        purchase.IsLastOfOffer = visit.SecondsLeft > 0 && offer.IsUsedUp(visit);
    }

    (PacketOffer Offer, OfferPacket Packet)? Find(Purchase purchase)
    {
        foreach (var offer in WithPackets)
        {
            if (offer.Packets.FirstOrDefault(packet => packet.Product == purchase.Product) is { } packet) return (offer, packet);
        }

        return null;
    }

    DynamicOfferResponse Describe(WebCall call) =>
        Calendar.Visit(call.Account, call[0], call[1]) is { Run.Offer: PacketOffer offer } visit ? offer.Describe(visit) : new();

    OfferFreeResult CollectFree(WebCall call)
    {
        if (Calendar.Visit(call.Account, call[0], call[1]) is not { Run.Offer: PacketOffer { Sale: not Sale.Endless } offer } visit) return new();
        var packet = offer.Packets.FirstOrDefault(packet => packet.Product.Id == call[2]);
        // A missing packet fails the first test as well, so an unknown id, a packet with a price,
        // a locked one and a past run all get the same empty answer, and nothing is granted.
        if (packet is not { Dollars: 0 } || offer.IsLocked(visit, packet) || visit.IsPast) return new();

        visit.Take(packet.Product.Id);
        var granted = world.Cashier.Grant(call.Account, packet.Extras);
        world.Sessions.TellGold(call.Account);
        return new() { Model = granted.ToSideProducts(packet.Product.Id) };
    }

    /// <summary>
    /// Where the id is not that of the weekly series, or Collect returns null, the answer carries
    /// only the offer id.
    /// </summary>
    SeriesCollectResult CollectDay(WebCall call) =>
        HouseOffers.Weekly.Id == call[0] && HouseOffers.Weekly.Collect(world, call.Account, call[2]) is { } result ? result : new() { OfferId = call[0] };
}
